namespace Velmora.Data;

/// <summary>What an item is. Every kind of thing that an account can own is a row here.</summary>
public sealed class ItemInfo : GameInfoBase
{
    public EItemType ItemType;
    public EEquipType EquipType;

    /// <summary>The hero it belongs to.</summary>
    public EHeroType EquipCharacter;

    public EItemGrade ItemMinGrade;
    public float Price, SellPrice;
    public bool CanSell, CanEnchant;

    /// <summary>What a select box offers, or a random box holds.</summary>
    public long RewardID;

    public string Icon = "";

    /// <summary>0 = has none.</summary>
    public int EquipTier;

    /// <summary>Its tags, as in "weapon_t1, rare". A reward can give a random item with a tag.</summary>
    public string RuleBaseTag = "";

    /// <summary>It is shown in reward windows.</summary>
    public bool Display;

    public bool HaveTags => RuleBaseTag != "";
    public List<string>? listRuleBaseTag => field ??= BuildRuleBaseTag(RuleBaseTag);

    /// <summary>The largest stack.</summary>
    public int stackCount =>
        ItemType is EItemType.eEquip or EItemType.eSelectBox or EItemType.eRune or EItemType.eTimeRewardBox
            ? 1
            : int.MaxValue;

    public string IconPath => Icon;
    public string nameKey => field ??= $"{ID}_Name";
    public string descKey => field ??= $"{ID}_Desc";

    /// <summary>The stats of a normal one at level 1.</summary>
    public StatInfo? stat => field ??= GameInfoManager.Instance.stat.FindByStringKey($"Item:{ID}");

    /// <summary>What each further level adds.</summary>
    public StatInfo? lvStat => field ??= GameInfoManager.Instance.stat.FindByStringKey($"Item:{ID} Lv");

    /// <summary>What each grade above normal adds.</summary>
    public StatInfo? gradeStat => field ??= GameInfoManager.Instance.stat.FindByStringKey($"Item:{ID} Grade");

    /// <summary>What a select box lets the player choose from; null for everything else.</summary>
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

    /// <summary>A ticket that is spent by taking a short break. Its icon tells.</summary>
    public bool IsBreakTicket => Icon.Contains("Movie", StringComparison.Ordinal);
}
