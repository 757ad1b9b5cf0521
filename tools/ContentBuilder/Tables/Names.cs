using System.Runtime.CompilerServices;
using Velmora.Data;

namespace Velmora.ContentBuilder.Tables;

/// <summary>
/// Checks what rows name. Each method answers null when all is well, else
/// what is wrong with the field. The field's name is that of the argument.
/// </summary>
sealed class Names(GameInfoManager tables, StringTables texts, Library library)
{
    readonly HashSet<string> stats =
    [
        .. tables.stat.table.GetCurrent().Values.Select(row => row.stringID),
        .. tables.unitStat.table.GetCurrent().Values.Select(row => row.stringID),
    ];

    readonly HashSet<string> families =
        [.. tables.item.table.GetCurrent().Values.SelectMany(item => item.listRuleBaseTag ?? [])];

    readonly HashSet<string> pictures = new(
        from part in library.Parts
        from file in part.Sources("*.svg").Concat(part.Sources("*.png"))
        let path = Path.ChangeExtension(Path.GetRelativePath(part.Source, file), null)
        select $"{part.Name}/{path.Replace('\\', '/')}", StringComparer.OrdinalIgnoreCase);

    /// <summary>Checks the id of an item. One of 0 or below names none.</summary>
    public string? Item(long id, [CallerArgumentExpression(nameof(id))] string field = "") =>
        Unless(id <= 0 || tables.item.table.Find(id) is not null, field, $"there is no item {id}");

    /// <summary>Checks the id of an item that a counter refills.</summary>
    public string? Refilled(long item, [CallerArgumentExpression(nameof(item))] string field = "")
    {
        bool isRefilled = item <= 0 || tables.autoRechargeItem.FindByItemID(item) is not null;
        return Item(item, field) ?? Unless(isRefilled, field, $"item {item} never refills");
    }

    public string? Ability(long id, [CallerArgumentExpression(nameof(id))] string field = "") =>
        Unless(tables.ability.Get(id) is not null, field, $"there is no ability {id}");

    /// <summary>Checks the key of a reward. An empty one names none.</summary>
    public string? Reward(string key, [CallerArgumentExpression(nameof(key))] string field = "") =>
        Unless(key == "" || tables.reward.GetRewardInfo(key) is not null, field, $"there is no reward \"{key}\"");

    public string? Families(string tags, [CallerArgumentExpression(nameof(tags))] string field = "")
    {
        var unknown = GameInfoBase.BuildRuleBaseTag(tags)?.Find(tag => !families.Contains(tag));
        return Unless(unknown is null, field, $"no item belongs to \"{unknown}\"");
    }

    /// <summary>Checks the path of a picture. An empty one names none.</summary>
    public string? Picture(string path, [CallerArgumentExpression(nameof(path))] string field = "") =>
        Unless(path == "" || pictures.Contains(path), field, $"there is no picture \"{path}\"");

    public string? Stat(string key) => stats.Contains(key) ? null : $"there are no stats \"{key}\"";

    /// <param name="most">The number of Latin letters for which the text's place has room.</param>
    public string? Text(string key, int most = int.MaxValue)
    {
        if (texts.Without(key).FirstOrDefault() is { } language) return $"there is no text \"{key}\" in {language}";
        int width = texts.WidthOf(key);
        return width <= most ? null : $"the text \"{key}\" is {width} letters wide, its place only {most}";
    }

    /// <param name="field">The field as the caller wrote it, as in "item.Icon".</param>
    static string? Unless(bool isRight, string field, string mistake) =>
        isRight ? null : $"{field[(field.LastIndexOf('.') + 1)..]}: {mistake}";
}
