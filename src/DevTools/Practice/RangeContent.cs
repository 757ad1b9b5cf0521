using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Practice;

/// <summary>Finds the rows of the tables that have content to fight with.</summary>
public static class RangeContent
{
    static GameInfoManager Tables => GameInfoManager.Instance;

    public static List<EHeroType> Heroes() =>
        [.. Rows(Tables.unit.table).Where(row => IsUnit(row.HeroPath + row.PrefabName)).Select(row => row.HeroType)];

    public static List<PetInfo> Pets() =>
        [.. Rows(Tables.unit.table_Pet).Where(row => IsUnit(row.PetPath + row.UnitPrefab))];

    /// <summary>The stat names of foes and bosses.</summary>
    /// <param name="atMost">Each one is loaded to be checked, which takes its time.</param>
    public static List<string> Foes(int atMost = int.MaxValue) =>
        [.. Rows(Tables.unitStat.table).Select(row => row.stringID)
            .Where(name => IsUnit(UnitFactory.FoePath(name))).Take(atMost)];

    /// <summary>All abilities that this hero can be given; those of a run come first.</summary>
    public static List<AbilityInfo> Abilities(EHeroType hero) =>
    [
        .. from owner in new[] { hero, EHeroType.eCommon, EHeroType.eDevil, EHeroType.eAccount }
           from row in Tables.ability.FindAllAbilities(owner) ?? []
           where !row.IsActiveSkill && !row.IsCommandSkill
           where Assets.Load<SkillAssetRoot>(row.AssetPath) is PassiveSkillAsset or BattleSkillAsset
           orderby row.AssetType != "Ability"
           select row,
    ];

    /// <summary>All skills that a unit may use, its entrance included.</summary>
    public static IEnumerable<BattleSkillAsset> SkillsOf(Entity unit)
    {
        var own = unit.skillManager;
        var chosen = own.listSkillSelector.SelectMany(rule => rule.listSkillAsset).Select(entry => entry.skillAsset);
        BattleSkillAsset?[] all = [own.baseAttack, .. own.skills, .. chosen, own.bossDirectingSkill];
        return all.OfType<BattleSkillAsset>().Distinct();
    }

    /// <summary>A pet's name as in "Fox".</summary>
    public static string NameOf(PetInfo pet) => Path.GetFileName(pet.PetPath.TrimEnd('/'));

    static bool IsUnit(string path) => Assets.Load<Unit>(path) is not null;

    static IEnumerable<T> Rows<T>(GameInfoLoader<T> table) where T : GameInfoBase, new() =>
        table.GetCurrent().Values.OrderBy(row => row.ID);
}
