using Velmora.Practice;

namespace Velmora.Battle.Tests;

/// <summary>Tests what single moves of bosses promise the player: where it is safe, and who ends up where.</summary>
public sealed class BossMoveTests : IDisposable
{
    readonly Arena arena = new(stage: "ruins_small");

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData("boss_sphinx", "Stare", 3.6f, 0)]               // a column stands between them
    [InlineData("boss_sphinx", "RiddleLeft", -3.6f, 0)]
    [InlineData("boss_sphinx", "RiddleMiddle", 0, 3.6f)]
    [InlineData("boss_sphinx", "RiddleRight", 3.6f, -3.6f)]
    public void A_move_spares_one_side_of_the_room(string name, string move, float safeX, float struckX)
    {
        // One step back, since every move heats the ground under the hero's feet.
        Assert.Equal(0, Play(name, move, safeX, bossZ: 4, stepBack: 1.2f).Hero.Lost());
        Expect.Above(0, Play(name, move, struckX, bossZ: 4, stepBack: 1.2f).Hero.Lost());
    }

    [Theory]
    [InlineData("boss_frogqueen", "Tongue", 6, 3.5f, 5)]
    [InlineData("captain_summoner", "NextPage", 2.4f, 4, 8)]
    [InlineData("captain_burrower", "Molehills", 6, 0, 2.5f)]
    public void A_move_changes_the_distance(string name, string move, float before, float least, float most)
    {
        var (hero, boss) = Play(name, move, x: 0, bossZ: before - 2);

        Assert.InRange(Vector3.Distance(hero.Position, boss.Position), least, most);
    }

    /// <summary>Lets the boss use the move on a hero who stands at z -2, straight below it.</summary>
    (Unit Hero, Unit Boss) Play(string name, string move, float x, float bossZ, float stepBack = 0)
    {
        arena.Range.Begin("ruins_small", seed: 1);
        var hero = arena.Hero(x: x, z: -2).Passive().With(stat => stat.hp = 1_000_000);
        var boss = arena.Foe(name, x, bossZ).Passive();
        arena.Play(0.1f);
        boss.target = hero;
        boss.Use(RangeContent.SkillsOf(boss).Single(asset => asset.skill.animationName == move), hero);
        hero.moveBehaviour.MoveTo(EMoveType.eForceMove, hero.Position - stepBack * Vector3.UnitZ);
        arena.Play(6);
        return (hero, boss);
    }
}
