namespace Velmora.Data;

/// <summary>A part of a reward: an item, a random item with a tag, or another reward.</summary>
public sealed class RewardSubInfo : GameInfoBase
{
    public long RewardID;
    public long Give_ItemID;

    /// <summary>The key of another reward that is drawn in place of an item; empty = this part gives an item.</summary>
    public string Give_RewardKey = "";

    /// <summary>How many items are given: the sum of a random number from each of the three ranges.</summary>
    public long Amount_Cash_Min, Amount_Cash_Max, Amount_Bonus_Min, Amount_Bonus_Max, Amount_Free_Min, Amount_Free_Max;

    /// <summary>The weight of this part when the reward picks one of them; 0 = it is never picked.</summary>
    public long RandomPick_Ratio;

    /// <summary>The chance of this part, 0 to 1, when the reward rolls every part.</summary>
    public float Drop_Rate;

    public EItemGrade Grade;

    /// <summary>Tags like "weapon_t1, armor_t1": a random item that has one of them is given.</summary>
    public string RuleBaseTag = "";

    public override long OwnerID() => RewardID;

    public bool HaveTags => RuleBaseTag != "";
    public List<string>? listRuleBaseTag => field ??= BuildRuleBaseTag(RuleBaseTag);

    /// <summary>
    /// The items that have one of the tags. An item with two of them is listed twice, so it is twice as likely.
    /// </summary>
    public List<ItemInfo>? listRuleRewardItem => field ??= FindFamily();

    List<ItemInfo>? FindFamily()
    {
        if (listRuleBaseTag is not { } tags) return null;
        List<ItemInfo> family = [];
        foreach (var item in GameInfoManager.Instance.item.table.GetCurrent().Values)
            foreach (string tag in tags)
                if (item.HaveTags && item.listRuleBaseTag!.Contains(tag)) family.Add(item);
        return family;
    }

    /// <summary>How many items are given, drawn anew at each reading.</summary>
    public long TotalAmount
    {
        get
        {
            var random = ZManagedRandom.currentRandom;
            return (long)random.Range((int)Amount_Cash_Min, (int)Amount_Cash_Max)
                + random.Range((int)Amount_Bonus_Min, (int)Amount_Bonus_Max)
                + random.Range((int)Amount_Free_Min, (int)Amount_Free_Max);
        }
    }

    /// <summary>Gives this part once, whatever its chance.</summary>
    public void GetRewardItemData(List<DB_Item>? listOut_) => GetRewardItemData(listOut_, 0);

    internal void GetRewardItemData(List<DB_Item>? items, int nesting)
    {
        if (items is null) return;
        if (Give_RewardKey != "")
        {
            if (GameInfoManager.Instance.reward.GetRewardInfo(Give_RewardKey) is not { } other) return;
            for (long n = TotalAmount; n > 0; n--) other.Draw(items, nesting + 1);
        }
        else if (!HaveTags) items.Add(MakeItem(Give_ItemID, TotalAmount, Grade));
        else if (listRuleRewardItem is { Count: > 0 } family)
        {
            var item = family[ZManagedRandom.currentRandom.Range(0, family.Count - 1)];
            items.Add(MakeItem(item.ID, TotalAmount, Grade));
        }
        else Debug.LogError($"rewardsub.json: row {ID}: no item has the tag \"{RuleBaseTag}\"");
    }

    /// <summary>Every item that has one of the tags, as a select box shows them.</summary>
    public List<DB_Item> ToRuleRewardItemData() =>
        listRuleRewardItem?.ConvertAll(item => MakeItem(item.ID, TotalAmount, Grade)) ?? [];

    /// <summary>Rolls <see cref="Drop_Rate"/> for each item that has one of the tags.</summary>
    public List<DB_Item> ToItemDataList() =>
        [.. (listRuleRewardItem ?? [])
            .Where(_ => Chance.Of(Drop_Rate))
            .Select(item => MakeItem(item.ID, TotalAmount, Grade))];

    /// <summary>Makes an item that is not stored yet.</summary>
    internal static DB_Item MakeItem(long id, long count, EItemGrade grade)
    {
        var item = BlankItems.Take();
        item.ItemUID = -1;
        item.ItemID = id;
        item.ItemCount = count;
        item.ItemGrade = grade;
        return item;
    }
}
