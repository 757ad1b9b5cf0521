using System.Text.Json.Serialization;

namespace Velmora.Data;

/// <summary>An item of an account: a stack, or one piece of what does not stack.</summary>
[Table("GdItem")]
public class DB_Item : IToolTipData, IRecord<DB_Item>
{
    public const string SP_SelectAll = "P_GdItem_SEL_200101";
    public const string SP_Insert = "P_GdItem_INS_200101";
    public const string SP_Update = "P_GdItem_UPD_200101";
    public const string SP_Delete = "P_GdItem_DEL_200101";

    /// <summary>The range of <see cref="EquipSlot"/> values that each hero has.</summary>
    public const int SlotsOfHero = 10000;

    [Key] public long ItemUID { get; set; }
    [DBImmutable] public long AccountUID { get; set; }
    [DBImmutable] public long ItemID { get; set; }
    public long ItemCount { get; set; }
    public long ItemCountCash { get; set; }

    /// <summary>Where the item is worn, as hero × 10000 + number of the slot; -1 = it is not worn.</summary>
    public int EquipSlot { get; set; } = -1;

    public int ItemLevel { get; set; } = 1;
    public EItemGrade ItemGrade { get; set; }

    /// <summary>The abilities that the item has rolled, as text like "eRare:eStat:12,eUnique:eAbility:301".</summary>
    public string ItemGradeAbility
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            parsedAbility = null;
        }
    } = "";

    [DBReadOnly] public DateTime RegDate { get; set; } = DateTime.UtcNow;
    public DateTime ServerUpdateDate { get; set; } = new(1900, 1, 1);

    /// <summary>Which drop of a run brought the item, as in "boss_equip".</summary>
    [JsonIgnore] public string? dropTag;

    List<ItemGradeAbilityData>? parsedAbility;

    // ---- its table rows ----

    public ItemInfo? info => field ??= ItemID > 0 ? GameInfoManager.Instance.item.table.Find(ItemID) : null;
    public RuneInfo? runeInfo => field ??= ItemID > 0 ? GameInfoManager.Instance.item.table_Rune.Find(ItemID) : null;
    public ItemConsumeInfo? consumeInfo =>
        field ??= ItemID > 0 ? GameInfoManager.Instance.item.table_Consume.Find(ItemID) : null;

    public ERuneType RuneType => runeInfo?.RuneType ?? ERuneType.eNone;
    public string nameKey => info?.nameKey ?? "";
    public string descKey => info?.descKey ?? "";

    public int maxLevel => info?.ItemType switch
    {
        EItemType.eRune => GameInfoManager.Instance.item.HighestRuneLevel,
        EItemType.eRelic => 15,
        _ => 50,
    };

    /// <summary>A rune's level comes from its table row; other items store theirs.</summary>
    public int GetLevel() => info?.ItemType == EItemType.eRune && runeInfo is { } rune ? rune.Level : ItemLevel;

    /// <summary>The stats that the item gives at its grade and level, without its rolled abilities.</summary>
    public StatInfo GetStats() => GetStats(ItemGrade, GetLevel());

    /// <summary>The stats that the item would give at this grade and level.</summary>
    public StatInfo GetStats(EItemGrade grade, int level)
    {
        var stats = new StatInfo();
        AddStats(stats, grade, level);
        return stats;
    }

    /// <summary>Writes the stats of <see cref="GetStats()"/> into a record that is reused.</summary>
    public void ReadStats(StatInfo into)
    {
        into.Reset();
        AddStats(into, ItemGrade, GetLevel());
    }

    /// <summary>Equipment grows with grade and level, a relic with its level, and nothing else grows.</summary>
    void AddStats(StatInfo sum, EItemGrade grade, int level)
    {
        sum.Add(info?.stat, 1);
        if (info is { ItemType: EItemType.eEquip }) sum.Add(info.gradeStat, (int)grade);
        if (info is { ItemType: EItemType.eEquip or EItemType.eRelic }) sum.Add(info.lvStat, level - 1);
    }

    /// <summary>Whether the other is the same item, perhaps in another state.</summary>
    public bool IsSameAs(DB_Item? other) => other?.ItemUID == ItemUID && other.ItemID == ItemID;

    /// <summary>A rating for comparing equipment; 0 for other items.</summary>
    public int GetEquipRating() =>
        info is { ItemType: EItemType.eEquip } i ? (i.EquipTier + (int)ItemGrade) * 10 - 1 : 0;

    /// <summary>The duplicates that a relic's next level costs.</summary>
    public long GetReicLevelupExtraCount() => 1L << GetLevel();
    public long GetReicLevelupGolds() => GetReicLevelupExtraCount() * 100;

    // ---- where it is worn ----

    public bool IsEquiped() => EquipSlot >= 0;
    public EHeroType EquipHero => IsEquiped() ? (EHeroType)(EquipSlot / SlotsOfHero) : 0;
    public int HeroEquipSlot => IsEquiped() ? EquipSlot % SlotsOfHero : -1;

    // ---- the abilities of its grades ----

    /// <summary>The abilities that the item has rolled, the lowest grade first.</summary>
    public List<ItemGradeAbilityData> gradeAbility => parsedAbility ??=
        [.. ItemGradeAbility.Split(',')
            .Select(ItemGradeAbilityData.Parse_String)
            .OfType<ItemGradeAbilityData>()
            .OrderBy(a => a.Grade)];

    public ItemGradeAbilityData? GetGradeAbility(EItemGrade grade) => gradeAbility.Find(a => a.Grade == grade);

    /// <summary>Gives the item an ability, in place of that of the same grade.</summary>
    public void ApplyGradeAbility(ItemGradeAbilityData? newGradeAbility_)
    {
        if (newGradeAbility_ is null) return;
        int old = gradeAbility.FindIndex(a => a.Grade == newGradeAbility_.Grade);
        if (old >= 0) gradeAbility.RemoveAt(old);
        gradeAbility.Add(newGradeAbility_);
        ItemGradeAbility = string.Join(',', gradeAbility.Select(a => a.DB_String));
    }

    public void ResetGradeAbility() => ItemGradeAbility = "";

    /// <summary>Whether the item is valuable enough to ask before dismantling it.</summary>
    public bool showDecomposeAlert => info switch
    {
        null => false,
        { EquipType: EEquipType.eAvatar } or { EquipType: EEquipType.ePet, EquipTier: > 2 } => true,
        { ItemType: EItemType.eEquip } when ItemGrade == EItemGrade.eLegend => true,
        _ => gradeAbility.Exists(a => a.abilityInfo?.Tier >= 5),
    };

    /// <summary>A copy of the item as it is now: the account's own row changes with every server answer.</summary>
    public DB_Item Copy()
    {
        var copy = new DB_Item { ItemUID = ItemUID };
        copy.CopyFrom(this);
        return copy;
    }

    /// <summary>Takes over a newer state of the same item.</summary>
    public void CopyFrom(DB_Item other)
    {
        ItemID = other.ItemID;
        ItemCount = other.ItemCount;
        EquipSlot = other.EquipSlot;
        ItemLevel = other.ItemLevel;
        ItemGrade = other.ItemGrade;
        RegDate = other.RegDate;
        ServerUpdateDate = other.ServerUpdateDate;
        ItemGradeAbility = other.ItemGradeAbility;
    }

    // ---- as a tooltip ----

    public LocalizedKeyArgs GetName() => new(nameKey);
    public LocalizedKeyArgs GetDesc() => new(descKey);
    public Sprite? GetIcon() => null;

    /// <summary>The description, and below it where the item comes from, if a text says so.</summary>
    public LocalizedKeyArgs GetDescAndSource() =>
        info?.sourceKey is { } source && source.FromTable() != "" ? new([GetDesc(), new(source)]) : GetDesc();

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdItem` (
            `ItemUID` INTEGER PRIMARY KEY AUTOINCREMENT,
            `AccountUID` INTEGER NOT NULL,
            `ItemID` INTEGER NOT NULL,
            `ItemCount` INTEGER NOT NULL,
            `ItemCountCash` INTEGER NOT NULL,
            `EquipSlot` INTEGER NOT NULL,
            `ItemLevel` INTEGER NOT NULL,
            `ItemGrade` INTEGER NOT NULL,
            `ItemGradeAbility` TEXT NOT NULL,
            `RegDate` DATETIME NOT NULL,
            `ServerUpdateDate` DATETIME NOT NULL);
        CREATE INDEX IF NOT EXISTS `GdItem_AccountUID` ON `GdItem` (`AccountUID`)
        """;
}
