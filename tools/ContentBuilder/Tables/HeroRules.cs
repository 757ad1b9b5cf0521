/*
 * Goes through the costumes in the avatar table, loads the hero's prefab and the costume's
 * animator, and hands both to ContentCheck.Ask together with the skills that hero can use.
 * SkillsOf gathers these from the ability table, both his own and those open to all heroes.
 */
using Velmora.Battle;
using Velmora.Data;
using Velmora.Engine;

namespace Velmora.ContentBuilder.Tables;

/// <summary>Checks that each skill of a hero fits each of his costumes. Only the tables tell which he has.</summary>
static class HeroRules
{
    public static void Run(GameInfoManager tables)
    {
        foreach (var avatar in tables.unit.table_Avatar.GetCurrent().Values)
        {
            // A costume whose hero has no row is passed over without a message, as is one whose
            // prefabs do not load.
            if (tables.unit.table.Find((long)avatar.HeroType) is not { } row) continue;
            var hero = Assets.Load<SceneObject>(row.HeroPath + row.PrefabName)?.Get<Entity>();
            var costume = Assets.Load<SceneObject>(row.HeroPath + avatar.AvatarPath)?.Get<Animator>();
            if (hero && costume) ContentCheck.Ask(new UnitCheck(hero, costume, SkillsOf(row.HeroType, tables)), hero);
        }
    }

    static IEnumerable<BattleSkillAsset> SkillsOf(EHeroType hero, GameInfoManager tables) =>
        from ability in tables.ability.table.GetCurrent().Values
        where ability.HeroType == hero || IsForAllHeroes(ability, tables)
        let skill = SkillOf(Assets.Load<SkillAssetRoot>(ability.AssetPath))
        where skill is not null
        select skill;

    /// <summary>
    /// A hero type that is neither monster nor pet and has no row of its own stands for all heroes.
    /// </summary>
    static bool IsForAllHeroes(AbilityInfo ability, GameInfoManager tables) =>
        ability.HeroType is not (EHeroType.eMonster or EHeroType.ePet)
        && tables.unit.table.Find((long)ability.HeroType) is null;

    /// <summary>
    /// Some passives wrap a battle skill, which is taken out here. Other passives give null, and
    /// SkillsOf drops them.
    /// </summary>
    static BattleSkillAsset? SkillOf(SkillAssetRoot? asset) => asset switch
    {
        PassiveSkillAsset_UseSkill passive => passive.skillAsset,
        PassiveSkillAsset_ChangeSkill passive => passive.changeSkillInfo.newSkillAsset,
        _ => asset as BattleSkillAsset,
    };
}
