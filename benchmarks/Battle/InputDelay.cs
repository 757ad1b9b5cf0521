using Velmora.Battle.Tests;
using Velmora.Practice;

namespace Velmora.Benchmarks;

/// <summary>
/// Measures the frames from a key or a pull until the hero has moved; 1 = in the frame that brings the input.
/// </summary>
static class InputDelay
{
    const int Patience = 60;

    static readonly Vector2 finger = new(500, 900), pull = new(-80, 0);

    /// <summary>The longest delay, tried while the hero stands and at every moment of his blows at a foe.</summary>
    public static int Longest(BattleRange range, EHeroType hero) =>
        Enumerable.Range(3, 70)
            .Max(wait => Math.Max(Try(range, hero, wait, byKey: true), Try(range, hero, wait, byKey: false)));

    static int Try(BattleRange range, EHeroType heroType, int wait, bool byKey)
    {
        range.Begin("forest_small", seed: 1);
        var hero = range.AddHero(heroType, Vector3.Zero);
        var foe = range.AddFoe("monster_goblin", new(0, 0, 1.8f));
        SteadyFight.MakeEndless(foe);
        foe.Object.Get<Battle.EnityController_SimpleAI>()!.Enabled = false;
        for (int i = 0; i < wait; i++)
        {
            if (!byKey && i == wait - 1) InputFeed.Press(0, finger);
            Runtime.Step(SteadyFight.FrameTime);
        }

        if (byKey) InputFeed.Press(Key.A);
        else InputFeed.Move(0, finger + pull);
        int frames = 0;
        for (float start = hero.Position.X; hero.Position.X > start - 0.01f && frames < Patience; frames++)
            Runtime.Step(SteadyFight.FrameTime);

        if (byKey) InputFeed.Release(Key.A);
        else InputFeed.Release(0);
        Runtime.Step(SteadyFight.FrameTime);
        return frames;
    }
}
