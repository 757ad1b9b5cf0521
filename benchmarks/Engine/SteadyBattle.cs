/*
 * Sets up a repeatable battle and keeps it moving: OnStarted scans the stage and scatters the
 * copies, then OnFrame drives the hero and the health bars. Hero and IsFree read static fields
 * that OnStarted fills, so they need a started battle.
 */
namespace Velmora.Benchmarks;

/// <summary>Fills the stage, and keeps its hero running in circles so that the battle never rests.</summary>
public sealed class SteadyBattle : Component
{
    [Authored] public Collider moveArea = null!;
    [Authored] public SceneObject unit = null!, volume = null!;
    [Authored] public int units = 40, volumes = 100;
    [Authored] public SceneObject hero = null!;
    [Authored] public Canvas hud = null!;

    static SteadyBattle current = null!;
    static int walls;
    readonly List<Bar> bars = [];

    public static Placement Hero => current.hero.Placement;

    /// <summary>
    /// A point is free if a ray from 5 above it meets the move area and no wall or water.
    /// </summary>
    public static bool IsFree(Vector3 p)
    {
        var down = new Ray(p + new Vector3(0, 5, 0), -Vector3.UnitY);
        return current.moveArea.RayHit(down, out _, startInside: true)
            && !Physics.RayHit(down, walls, out _, startInside: true);
    }

    protected override void OnStarted()
    {
        // Must come before Somewhere draws its numbers, so that each run gets the same places.
        Chance.Seed(1);
        current = this;
        walls = Layers.Mask("Wall", "Water");
        Navigation.Scan(moveArea, walls);
        for (int i = 0; i < units; i++) unit.Copy().Placement.Position = Navigation.NearestFree(Somewhere());
        for (int i = 0; i < volumes; i++) volume.Copy().Placement.Position = Somewhere() + Vector3.UnitY;
        // At least one bar must be there, since OnFrame divides by their count.
        hud.Object.GetAllBelow(bars);
    }

    static Vector3 Somewhere() => new(Chance.Between(-8f, 8f), 0, Chance.Between(-12f, 12f));

    protected override void OnFrame()
    {
        float turn = (float)Clock.GameTime * 0.5f;
        Hero.Position = new(6 * MathF.Cos(turn), 0, 9 * MathF.Sin(turn));

        // The health of some unit always changes.
        if (Clock.Frame % 6 == 0) bars[Clock.Frame / 6 % bars.Count].Value = Chance.Part;
    }
}
