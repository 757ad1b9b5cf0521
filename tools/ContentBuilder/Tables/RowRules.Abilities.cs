/*
 * Checks the rows of abilities, of the abilities that item grades give, and of stats. A rule gives
 * null when the row is right, else the message to show. OfGradeAbility picks its rules by the kind
 * of ability, and IsOfItem tells by the key whether stats belong to an item.
 */
using Velmora.Data;
using static Velmora.Data.ItemGradeAbilityInfo;

namespace Velmora.ContentBuilder.Tables;

sealed partial class RowRules
{
    void CheckAbilities()
    {
        // The text for taking an ability again is needed only if its level can pass 1. A tier of
        // -1 frees it from having a chance to be picked.
        Each("Ability", tables.ability.table, ability =>
        [
            names.Text(ability.prefixKey, CardTitle),
            names.Text(ability.descriptionKey, CardNote),
            ability is { IsAbility: true, maxLevel: > 1 } ? names.Text(ability.againKey, CardNote) : null,
            names.Text(ability.suffixKey),
            names.Item(ability.LevelUpItemID),
            Unless(ability.AssetPath != "", "AssetPath: there is none"),
            Unless(!ability.IsActiveSkill || ability.LevelUpItemID > 0, "LevelUpItemID: nothing raises the skill"),
            Unless(ability.Tier == -1 || ability.randomPickRatio > 0, "randomPickRatio: it is never offered"),
        ]);
        Each("ItemGradeAbility", tables.ability.table_gradeAbility, OfGradeAbility);
        Each("stat", tables.stat.table, stats =>
        [
            Unless(stats is { dungeonGoldRatio: 0, dungeonExpRatio: 0 } || IsOfItem(stats.stringID),
                "dungeonGoldRatio, dungeonExpRatio: only items give them, the server knows no others"),
        ]);
    }

    /// <summary>
    /// For stats, Param0 and Param1 are the first and last number of a range, both included: 3 and
    /// 5 ask for the keys ending in 3, 4 and 5.
    /// </summary>
    string?[] OfGradeAbility(ItemGradeAbilityInfo ability) => ability.AbilityType switch
    {
        EItemGradeAbilityType.eAbility =>
            [names.Ability(ability.Param0), Unless(ability.Param1 > 0, "Param1: it is never drawn")],
        EItemGradeAbilityType.eStat =>
        [
            .. from no in Enumerable.Range((int)ability.Param0, (int)(ability.Param1 - ability.Param0 + 1))
               select names.Stat($"{ability.Grade}:{ability.AbilityType}:{no}"),
        ],
        _ => [],
    };

    /// <summary>
    /// The second form matches the keys that OfGradeAbility builds from grade, type and number.
    /// </summary>
    static bool IsOfItem(string stats) => stats.StartsWith("Item:") || stats.Contains(":eStat:");
}
