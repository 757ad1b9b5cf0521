using Velmora.Battle.Tests;
using Velmora.Bots;

namespace Velmora.Play.Tests;

/// <summary>Tests the bots' eyes and feet: the balance figures are only as good as those.</summary>
public sealed class BotTests
{
    const float FrameTime = 0.02f;

    // One foe for each thing that the bot must see: a wind-up, a circle, a lane, a slow shot, a pool.
    [Theory]
    [InlineData("monster_goblin")]
    [InlineData("monster_slime")]
    [InlineData("monster_archer")]
    [InlineData("monster_moth")]
    [InlineData("monster_lobber")]
    public void Who_overlooks_nothing_finds_his_foe_and_stays_unhurt(string foe)
    {
        var standing = Duel(new StandingFighter(seed: 1), foe);
        var dodging = Duel(new DodgingFighter(seed: 1, overlooks: 0), foe);
        Expect.Above(0, standing.Taken);
        Expect.Above(0, standing.Dealt);
        Assert.Equal(0, dodging.Taken, 0.1f);
        Expect.Above(standing.Dealt / 2, dodging.Dealt);
    }

    /// <returns>The damage that the hero took and dealt in some seconds, against a foe who outlasts it.</returns>
    static (float Taken, float Dealt) Duel(Fighter bot, string foeName)
    {
        using var arena = new Arena(stage: "forest_middle_b");
        var hero = arena.Hero(EHeroType.eQuessa, z: -9).With(stat => stat.hp = 1_000_000);
        var foe = arena.Foe(foeName, z: 5).With(stat => stat.hp = 1_000_000);
        for (float time = 0; time < 12; time += FrameTime)
        {
            bot.Fight(hero);
            Runtime.Step(FrameTime);
        }
        return (-hero.battleRecord.damage, foe.statManager.MaxHP - foe.statManager.hp);
    }
}
