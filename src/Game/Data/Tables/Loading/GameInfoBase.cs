namespace Velmora.Data;

/// <summary>A row of a static game table. Rows are read once and never changed.</summary>
public abstract class GameInfoBase : IOpenTag
{
    public long ID { get; set; }

    /// <summary>The row counts only while this tag is open; without one, or with "Default", always.</summary>
    public string? OpenTag { get; set; }

    public string? GetOpenTag() => OpenTag;

    /// <summary>The key under which <see cref="GameInfoLoader{T}.FindByOwner"/> lists the row.</summary>
    public virtual long OwnerID() => 0;

    /// <summary>The parts of a text like "weapon_t1, rare"; null for none.</summary>
    public static List<string>? BuildRuleBaseTag(string? rule_) =>
        string.IsNullOrEmpty(rule_) ? null : [.. rule_.Split(',', StringSplitOptions.TrimEntries)];
}

/// <summary>The tables of one subject, with the indexes and rules over them.</summary>
public interface IGameInfoCollection
{
    /// <summary>Loads the files and builds the indexes.</summary>
    void InitCollection();
}
