namespace Velmora.Data;

/// <summary>What an item is. Every kind of thing that an account can own is a row here.</summary>
public sealed class ItemInfo : GameInfoBase
{
    public EItemType ItemType;
    public EEquipType EquipType;

    /// <summary>The hero to whom the item belongs.</summary>
    public EHeroType EquipCharacter;

    public EItemGrade ItemMinGrade;
    public float Price, SellPrice;
    public bool CanSell, CanEnchant;

    /// <summary>The reward that a select box offers, or that a random box holds.</summary>
    public long RewardID;

    public string Icon = "";

    /// <summary>The item's tier, which tells how strong and how dear it is; 0 = it has none.</summary>
    public int EquipTier;

    /// <summary>The item's tags, as in "weapon_t1, rare". A reward can give a random item with a tag.</summary>
    public string RuleBaseTag = "";

    /// <summary>Whether reward windows show the item.</summary>
    public bool Display;

    public bool HaveTags => RuleBaseTag != "";
    public List<string>? listRuleBaseTag => field ??= BuildRuleBaseTag(RuleBaseTag);

    /// <summary>The most pieces that one stack holds.</summary>
    public int stackCount =>
        ItemType is EItemType.eEquip or EItemType.eSelectBox or EItemType.eRune or EItemType.eTimeRewardBox
            ? 1
            : int.MaxValue;

    public string IconPath => Icon;
    public string nameKey => field ??= $"{ID}_Name";
    public string descKey => field ??= $"{ID}_Desc";

    /// <summary>The text that says where the item comes from, for what is needed but never sold.</summary>
    public string sourceKey => field ??= $"{ID}_Source";

    /// <summary>The stats of an item of normal grade at level 1.</summary>
    public StatInfo? stat => field ??= GameInfoManager.Instance.stat.FindByStringKey($"Item:{ID}");

    /// <summary>The stats that each further level adds.</summary>
    public StatInfo? lvStat => field ??= GameInfoManager.Instance.stat.FindByStringKey($"Item:{ID} Lv");

    /// <summary>The stats that each grade above normal adds.</summary>
    public StatInfo? gradeStat => field ??= GameInfoManager.Instance.stat.FindByStringKey($"Item:{ID} Grade");

    /// <summary>The items among which a select box lets the player choose; null for everything else.</summary>
    public List<DB_Item>? listSelectBoxItems => field ??= MakeChoices();

    List<DB_Item>? MakeChoices()
    {
        if (ItemType != EItemType.eSelectBox || RewardID <= 0) return null;
        var box = GameInfoManager.Instance.reward.GetRewardInfo(RewardID);
        if (box is not { Type: ERewardType.eSelectBox } || box.GetSubInfos() is not { } choices) return null;
        var items = new List<DB_Item>();
        foreach (var choice in choices)
            if (choice.HaveTags) items.AddRange(choice.ToRuleRewardItemData());
            else choice.GetRewardItemData(items);
        return items;
    }

    /// <summary>Whether the item is a ticket that is spent by taking a short break. Its icon tells.</summary>
    public bool IsBreakTicket => Icon.Contains("Movie", StringComparison.Ordinal);
}
