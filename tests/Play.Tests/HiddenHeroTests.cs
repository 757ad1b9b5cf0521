/*
 * Measures how visible a hero is by painting him magenta and counting magenta pixels in the
 * rendered picture. Both tests take a count, change the scene and compare a second count with the
 * first, so ratios matter and not the size of the picture.
 */
using Velmora.Battle.Tests;

namespace Velmora.Play.Tests;

public sealed class HiddenHeroTests : IDisposable
{
    readonly Arena arena = new(window: new Window("Hidden hero"));

    public void Dispose() => arena.Dispose();

    [WindowFact]
    public void A_hero_shows_through_the_tree_that_hides_him()
    {
        var figure = Paint(arena.Hero(EHeroType.eQuessa, x: 5.5f, z: -2));
        int shown = CountPainted();
        figure.showsThrough = false;
        Expect.Above(1.3f * CountPainted(), shown);
    }

    [WindowFact]
    public void The_clouds_of_her_storm_leave_the_mage_in_sight()
    {
        var mage = arena.Hero(EHeroType.eOluma);
        Paint(mage);
        Unit[] foes = [arena.Dummy(-0.8f, -3.4f), arena.Dummy(0.6f, -2.6f)];
        int shown = CountPainted();

        var storm = mage.skillManager.skills.Find(skill => skill.Name == "skill_oluma_storm")!;
        mage.Use(storm, aim: foes[0]);
        arena.Play(0.9f);
        Expect.Above(0.5f * shown, CountPainted());
    }

    /// <summary>Paints the hero magenta, which nothing else is.</summary>
    static ModelRenderer Paint(Unit hero)
    {
        var figure = hero.Passive().Object.GetBelow<ModelRenderer>()!;
        figure.Set("_Overlay", new Colour(1, 0, 1));
        return figure;
    }

    int CountPainted()
    {
        arena.Play(0.1f);
        var pixels = Picture.Target.Read().Bytes.Chunk(4);
        // Works whichever of red and blue comes first: (200, 40, 180) counts, as 180 is above 90,
        // while the pale (200, 160, 200) does not, as 200 is below 210.
        return pixels.Count(pixel => Math.Min(pixel[0], pixel[2]) > pixel[1] + 50);
    }
}
