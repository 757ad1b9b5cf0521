using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>
/// Decides when a spot serves the hero: during the fight only if he stands still at the figure, so that nobody stumbles
/// into an offer. Once the fight is over, the spot reaches farther, and also serves a hero who stands there already.
/// </summary>
public sealed class SpotRing : Component
{
    /// <summary>The distance from which a hero stands at the figure.</summary>
    const float AtFigure = 1.2f;

    [Authored] public Velmora_Stage_Bounus_Collider spot = null!;

    /// <summary>The trigger that the spot has after the fight.</summary>
    [Authored] public SphereCollider reach = null!;

    /// <summary>The mark that shows the ring on the ground; none = the ring can't be seen.</summary>
    [Authored] public SceneObject? mark;

    /// <summary>Seconds for which the hero must stand still at the figure during the fight.</summary>
    [Authored] public float patience = 1;

    Vector3 lastPlace;
    float stood;

    protected override void OnStarted() => reach.Enabled = false;

    protected override void OnFrame()
    {
        if (Velmora_BattleScene.Instance is not { myUnit: { } hero } scene) return;
        if (scene.IsWinSettled) Open();
        else if (scene.battleState == Velmora_BattleScene.BattleState.ePlayGame) ServeWhoStands(hero);
    }

    void ServeWhoStands(Unit hero)
    {
        bool stands = !hero.IsDead && hero.Position == lastPlace && Vector3.Distance(lastPlace, Position) < AtFigure;
        stood = stands ? stood + Clock.FrameTime : 0;
        lastPlace = hero.Position;
        if (stood < patience) return;
        stood = 0;
        spot.Visit();
    }

    void Open()
    {
        reach.Enabled = true;
        mark.SetVisible(true);
        Enabled = false;
    }
}
