namespace Velmora.Engine;

/// <summary>The data assets that one file writes right where a reference to them stands.</summary>
sealed class InlineAssets(string file)
{
    readonly List<(ContentNode Record, DataAsset Asset)> made = [];
    readonly Dictionary<string, int> countByField = [];

    /// <summary>
    /// One place gives one object, however often a repetition or a pattern hands it out unchanged:
    /// cooldowns and immunities are kept by the object.
    /// </summary>
    /// <param name="present">The field's value so far. If it is inline, only what is written changes.</param>
    public DataAsset Read(Type declared, ContentNode record, Context at, DataAsset? present)
    {
        bool startsElsewhere = record["use"] is not null || record.Usage == Usage.One;
        var changed = !startsElsewhere && present is { IsInline: true } ? present : null;
        var type = TypeOf(declared, record, changed);
        if (changed?.GetType() != type) changed = null;
        if (changed is null && Find(type, record) is { } known) return known;

        var asset = (DataAsset)Kind.Of(type).New();
        asset.ComesFrom(changed?.AssetPath ?? NewPath(at.Field), isInline: true);
        if (changed is not null) Kind.Of(type).CopyFields(changed, asset);
        AuthoredReader.Fill(asset, record, at.Scope);
        if (changed is null) made.Add((record, asset));
        return asset;
    }

    DataAsset? Find(Type type, ContentNode record) =>
        made.Find(m => m.Asset.GetType() == type && m.Record.IsSameAs(record)).Asset;

    static Type TypeOf(Type declared, ContentNode record, DataAsset? present)
    {
        var kind = record["kind"] ?? record["asset"];
        if (kind is null && record["use"] is { } use) kind = ParsedFiles.Find(use.Text, use)["asset"];
        return RecordReader.TypeOf(declared, kind, record, present);
    }

    /// <summary>
    /// The path of an asset that is written inside a file:
    /// "skills/Volley.projectile", then "skills/Volley.projectile2".
    /// </summary>
    string NewPath(string field)
    {
        int count = countByField[field] = countByField.GetValueOrDefault(field) + 1;
        return count == 1 ? $"{file}.{field}" : $"{file}.{field}{count}";
    }
}
