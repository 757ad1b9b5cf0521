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
    /// <param name="present">The field's present value. An inline asset that keeps its kind changes only what is written.</param>
    public DataAsset Read(Type declared, ContentNode record, Context at, DataAsset? present)
    {
        var changed = record["use"] is null && record.Usage != Usage.One && present is { IsInline: true } ? present : null;
        var type = TypeOf(declared, record, changed);
        if (changed?.GetType() != type) changed = null;
        if (changed is null && made.Find(m => m.Asset.GetType() == type && m.Record.IsSameAs(record)).Asset is { } known)
            return known;

        var asset = (DataAsset)Kind.Of(type).New();
        asset.ComesFrom(changed?.AssetPath ?? NewPath(at.Field), isInline: true);
        if (changed is not null) Kind.Of(type).CopyFields(changed, asset);
        AuthoredReader.Fill(asset, record, at.Scope);
        if (changed is null) made.Add((record, asset));
        return asset;
    }

    static Type TypeOf(Type declared, ContentNode record, DataAsset? present)
    {
        var kind = record["kind"] ?? record["asset"];
        if (kind is null && record["use"] is { } use) kind = Texts.Find(use.Text, use)["asset"];
        return RecordReader.TypeOf(declared, kind, record, present);
    }

    /// <summary>"skills/Volley.projectile", then "skills/Volley.projectile2".</summary>
    string NewPath(string field)
    {
        int count = countByField[field] = countByField.GetValueOrDefault(field) + 1;
        return count == 1 ? $"{file}.{field}" : $"{file}.{field}{count}";
    }
}
