/*
 * Checks which parts of the screen DirtyTiles wants repainted between two frames. Changes shows
 * both frames to one instance, since the second is compared with what the first left behind, and
 * returns only the second result. The footprints overlap on purpose, so that order and covering
 * matter.
 */
namespace Velmora.Engine.Tests;

public class DirtyTilesTests
{
    static readonly Footprint Sky = new(new(0, 0, 320, 320), new(0, 0, 320, 320), 1);
    static readonly Footprint Hero = new(new(70, 70, 50, 50), default, 2);
    static readonly Footprint Hat = new(new(70, 100, 20, 20), default, 3);
    static readonly Footprint Panel = new(new(20, 20, 200, 200), new(30, 30, 180, 180), 4);

    static DirtyArea[] Changes(Footprint[] before, Footprint[] after)
    {
        var tiles = new DirtyTiles();
        Frame(before);
        return Frame(after);

        DirtyArea[] Frame(Footprint[] shown)
        {
            tiles.Begin(320, 320);
            foreach (var footprint in shown) tiles.Add(footprint);
            return tiles.End().ToArray();
        }
    }

    /// <summary>
    /// Areas grow to whole tiles of 32: the hero spans 70 to 120 and so gives 64 to 128. Swapping
    /// hat and hero matters only where they overlap. Behind the panel a change of the hero is not
    /// seen, and for a hat above it painting can start at index 2, the panel.
    /// </summary>
    [Fact]
    public void Only_what_is_seen_to_change_is_repainted()
    {
        var moved = Hero with { Hash = 5 };
        DirtyArea aroundHero = new(new(64, 64, 64, 64), 0), aroundHat = new(new(64, 96, 32, 32), 0);

        Assert.Empty(Changes([Sky, Hero], [Sky, Hero]));
        Assert.Equal([aroundHero], Changes([Sky, Hero], [Sky, moved]));
        Assert.Equal([aroundHero], Changes([Sky, Hero], [Sky]));
        Assert.Equal([aroundHat], Changes([Sky, Hero, Hat], [Sky, Hat, Hero]));
        Assert.Empty(Changes([Sky, Hero, Panel], [Sky, moved, Panel]));
        Assert.Equal([aroundHat with { FirstSeen = 2 }], Changes([Sky, Hero, Panel], [Sky, Hero, Panel, Hat]));
    }
}
