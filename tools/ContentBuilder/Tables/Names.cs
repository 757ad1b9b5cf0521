using System.Runtime.CompilerServices;
using Velmora.Data;

namespace Velmora.ContentBuilder.Tables;

/// <summary>What rows can name. Each method answers null when all is well, else what is wrong with the field.</summary>
sealed class Names(GameInfoManager tables, TextTables texts, Library library)
{
    readonly HashSet<string> stats = [.. tables.stat.table.GetCurrent().Values.Concat(tables.unitStat.table.GetCurrent().Values).Select(s => s.stringID)];

    readonly HashSet<string> pictures = new(
        from part in library.Parts
        from file in part.Sources("*.svg").Concat(part.Sources("*.png"))
        select $"{part.Name}/{Path.ChangeExtension(Path.GetRelativePath(part.Source, file), null).Replace('\\', '/')}", StringComparer.OrdinalIgnoreCase);

    readonly HashSet<string> families = [.. tables.item.table.GetCurrent().Values.SelectMany(i => i.listRuleBaseTag ?? [])];

    /// <summary>0 and below name none.</summary>
    public string? Item(long id, [CallerArgumentExpression(nameof(id))] string field = "") => Say(id > 0 && tables.item.table.Find(id) is null, field, $"there is no item {id}");

    public string? Refilled(long item, [CallerArgumentExpression(nameof(item))] string field = "") =>
        Item(item, field) ?? Say(item > 0 && tables.autoRechargeItem.FindByItemID(item) is null, field, $"item {item} never refills");

    public string? Ability(long id, [CallerArgumentExpression(nameof(id))] string field = "") => Say(tables.ability.Get(id) is null, field, $"there is no ability {id}");

    /// <summary>No text names none.</summary>
    public string? Reward(string key, [CallerArgumentExpression(nameof(key))] string field = "") => Say(key != "" && tables.reward.GetRewardInfo(key) is null, field, $"there is no reward \"{key}\"");

    public string? Families(string tags, [CallerArgumentExpression(nameof(tags))] string field = "") =>
        GameInfoBase.BuildRuleBaseTag(tags)?.Find(tag => !families.Contains(tag)) is { } unknown ? Say(true, field, $"no item belongs to \"{unknown}\"") : null;

    public string? Picture(string path, [CallerArgumentExpression(nameof(path))] string field = "") => Say(path != "" && !pictures.Contains(path), field, $"there is no picture \"{path}\"");

    public string? Stat(string key) => stats.Contains(key) ? null : $"there are no stats \"{key}\"";

    /// <param name="most">Latin letters that its place has room for.</param>
    public string? Text(string key, int most = int.MaxValue)
    {
        foreach (var language in texts.Without(key)) return $"there is no text \"{key}\" in {language}";
        return texts.WidthOf(key) is var width && width > most ? $"the text \"{key}\" is {width} letters wide, its place only {most}" : null;
    }

    static string? Say(bool isWrong, string field, string mistake) => isWrong ? $"{field[(field.LastIndexOf('.') + 1)..]}: {mistake}" : null;
}
