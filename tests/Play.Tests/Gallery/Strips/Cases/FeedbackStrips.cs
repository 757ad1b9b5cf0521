/*
 * Defines strips in which hits, deaths, damage numbers and the hero's emoticon can be seen. Each
 * strip places its foes and lists timed acts in Then; the fight is passed to an act when its time
 * comes. KillAsBoss and Volley supply the longer acts, and both pick foes by their index in the
 * strip's Foes.
 */
using Velmora.Battle.Tests;
using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>What tells the player how the fight goes: hits, numbers, deaths and rings.</summary>
sealed class FeedbackStrips : IStripFamily
{
    public IEnumerable<Strip> Strips =>
    [
        new("feedback hero is hit")
        {
            Skill = "monster_goblin.baseAttack", HeroAt = (-4, -4), Foes = [Foe("monster_goblin", -3.1f, -3.6f)],
            At = [0.1f, 0.4f, 0.67f, 0.72f, 0.8f, 0.9f, 1.05f, 1.25f],
        },
        new("feedback hit and death")
        {
            Foes = [Dummy(0.6f, 0, hp: 1), Dummy(-1.2f, -0.3f)],
            At = [0.37f, 0.43f, 0.55f, 0.75f, 1, 1.3f, 1.42f, 1.6f],
        },
        new("feedback boss death")
        {
            HeroRests = true, Foes = [Foe("monster_goblin", 0, 1)], Then = [(0, KillAsBoss)], Until = 1.7f,
        },
        new("feedback numbers")
        {
            HeroRests = true, HeroAt = (0, -3), HeroHealth = 0.5f, Until = 1.2f,
            Foes = [Dummy(0, 1), Dummy(-0.9f, 1.2f), Dummy(1, 0.6f), Dummy(3, 4.5f)],
            Then = [.. Enumerable.Range(0, 7).Select(i => (0.14f * i, Volley(i)))],
        },
        new("feedback reach and no mana")
        {
            HeroRests = true, Foes = [Dummy(2, 2.5f)], From = 1.4f, Until = 3,
            Then = [(2, fight => fight.Hero.compEmoticon!.Play("NotEnoughCost")), (2, fight => fight.Walk(-1, -2))],
        },
    ];

    /// <summary>
    /// The foe is an ordinary goblin, so grade and size have to be changed before the blow that
    /// kills it.
    /// </summary>
    static void KillAsBoss(StripFight fight)
    {
        fight.Foes[0].monsterGrade = MonsterGrade.eBoss;
        fight.Foes[0].ChangeScale(2, immediate: true);
        fight.Hero.Strike(fight.Foes[0], atk: 100);
    }

    /// <summary>
    /// Makes the act of one round. Victims go round the first three foes: rounds 0 to 6 hit 0, 1,
    /// 2, 0, 1, 2, 0. Rounds 1 and 5 are critical, 3 is a back attack, 2 heals the hero and 4 has
    /// him struck. The fourth foe is never chosen.
    /// </summary>
    static Action<StripFight> Volley(int round) => fight =>
    {
        if (round == 2) fight.Hero.ChangeHP(120, fight.Hero);
        if (round == 4) fight.Foes[0].Strike(fight.Hero);
        var victim = fight.Foes[round % 3];
        var hit = HitResult.Plain(-486, victim) with { bCritical = round % 4 == 1, backAttack = round == 3 };
        victim.ChangeHP(hit.fDamage, fight.Hero, hit);
        fight.Hero.Strike(fight.Foes[0]);
    };
}
