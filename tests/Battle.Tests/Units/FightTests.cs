/*
 * Plays one fight from approach to clean-up: the passive hero takes a first blow at arm's length,
 * then his AI is enabled to finish the goblin, and two seconds later no foe, battle object or
 * effect may remain.
 */
namespace Velmora.Battle.Tests;

public class FightTests
{
    [Fact]
    public void A_goblin_walks_up_and_strikes_and_the_hero_beats_it()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        var goblin = arena.Foe(z: 5);

        arena.PlayUntil(() => hero.Lost() > 0);
        Assert.InRange(Vector3.Distance(hero.Position, goblin.Position), 0.8f, 1.6f);

        hero.Object.Get<EnityController_SimpleAI>()!.Enabled = true;
        arena.PlayUntil(() => !goblin);
        arena.Play(2);
        Assert.Equal([hero], Entity.activeEntities);
        Assert.Empty(BattleObject.activeObject);
        Assert.Empty(FXHandler.activeFX);
    }
}
