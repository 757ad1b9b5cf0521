using Velmora.Battle.Tests;

namespace Velmora.Play.Tests;

public class HiddenHeroTests
{
    [WindowFact]
    public void A_hero_shows_through_the_tree_that_hides_him()
    {
        using var arena = new Arena(window: new Window("Hidden hero"));
        var hero = arena.Hero(EHeroType.eQuessa, x: 5.5f, z: -2).Passive();
        var figure = hero.Object.GetBelow<ModelRenderer>()!;
        figure.Set("_Overlay", new Colour(1, 0, 1));
        int shown = CountMagenta();
        figure.showsThrough = false;
        Expect.Above(1.3f * CountMagenta(), shown);

        int CountMagenta()
        {
            arena.Play(0.1f);
            var pixels = Picture.Target.Read().Bytes.Chunk(4);
            return pixels.Count(pixel => Math.Min(pixel[0], pixel[2]) > pixel[1] + 50);
        }
    }
}
