using Velmora.Battle.Tests;
using Velmora.Practice;
using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>The strips that nobody has to write: one for each pet, and for each skill of a hero, foe or boss.</summary>
static class FoundStrips
{
    /// <summary>The most units between the two. Else they stand as far apart as the skill reaches.</summary>
    const float FarthestApart = 5.5f;

    const float FoeZ = 2.5f;

    public static IEnumerable<Strip> In(Arena arena) =>
    [
        .. RangeContent.Heroes().SelectMany(hero => OfHero(hero, arena.Hero(hero))),
        .. RangeContent.Pets().Select(RangeContent.NameOf).Select(OfPet),
        .. RangeContent.Foes().SelectMany(name => OfFoe(name, arena.Foe(name))),
    ];

    static IEnumerable<Strip> OfHero(EHeroType type, Unit hero) =>
        from skill in RangeContent.SkillsOf(hero)
        let z = Math.Min(Apart(skill), Apart(hero.skillManager.baseAttack ?? skill) + 1) - 2
        select new Strip($"hero {skill.Name}")
        {
            Hero = type,
            Skill = skill.Name,
            Foes = [Dummy(0, z), Dummy(-1.6f, z + 1), Dummy(1.5f, z + 1.8f)],
        };

    static Strip OfPet(string name) => new($"pet {name}")
    {
        Pet = name,
        HeroRests = true,
        HeroAt = (-2.5f, -1.5f),
        Foes = [Dummy(2, 0.5f), Dummy(3.2f, 1.5f), Dummy(1.2f, 2.4f)],
        From = 0.4f,
        Until = 1.6f,
    };

    static IEnumerable<Strip> OfFoe(string name, Unit foe) =>
        from skill in RangeContent.SkillsOf(foe)
        let user = Foe(name, 0, FoeZ)
        let kind = foe.monsterGrade == MonsterGrade.eBoss ? "boss" : "foe"
        select new Strip($"{kind} {name} {skill.skill.animationName}")
        {
            Skill = skill.Name,
            HeroAt = Opposite(Apart(skill)),
            Foes = IsForAllies(skill) ? [user, Foe("monster_goblin", 1.5f, 1.5f, health: 0.3f)] : [user],
        };

    /// <summary>The place of the hero. He stands to the side of a near foe, whom he would hide otherwise.</summary>
    static (float X, float Z) Opposite(float distance)
    {
        float aside = Math.Min(0.9f * distance, 1.8f);
        return (-aside, FoeZ - MathF.Sqrt(distance * distance - aside * aside));
    }

    static float Apart(BattleSkillAsset asset) =>
        asset.skill.input.range > 0 ? Math.Min(0.9f * asset.skill.input.range, FarthestApart) : FarthestApart;

    static bool IsForAllies(BattleSkillAsset asset) => asset.skill.target.targetTeam.HasFlag(TargetTeam.eAlly);
}
