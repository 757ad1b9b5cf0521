using Velmora.Data;

namespace Velmora.Account;

// Server side: giving items. Every change is written to the store at once.
public sealed partial class InventoryBase
{
    readonly Action<DB_Character>? onNewCharacter;

    /// <param name="accountLevel">The account's level. The recharge counters that it unlocks are added.</param>
    /// <param name="onNewCharacter">Called when a given item is a hero.</param>
    public InventoryBase(
        long accountUID, IDatabase database, long accountLevel, int utcOffset, Action<DB_Character>? onNewCharacter)
        : base(accountUID, database)
    {
        this.onNewCharacter = onNewCharacter;
        items = Load<DB_Item>(DB_Item.SP_SelectAll);
        counters = new(accountUID, database, utcOffset);
        InsertAutoRechargeItem(accountLevel);
    }

    // ---- counters ----

    /// <summary>Adds the recharge counters that this account level unlocks.</summary>
    public void InsertAutoRechargeItem(long accountLevel) => counters.Unlock(info => info.AccountLv <= accountLevel);

    /// <summary>Adds the recharge counters that clearing this world unlocks.</summary>
    public void InsertAutoRechargeItem(EDifficulty difficulty, EWorld world)
    {
        if (difficulty != EDifficulty.eEnd && world != EWorld.eEnd)
            counters.Unlock(info => info.Difficulty == difficulty && info.World == world);
    }

    // ---- items ----

    /// <summary>
    /// Gives an item as its type demands: to a counter, a stack, single rows, as a hero, or by rolling a box.
    /// </summary>
    /// <param name="grade">The grade of the item, which is raised to the lowest that the item can have.</param>
    public void IncreaseItem(long itemID, long amount, EItemGrade grade = EItemGrade.eNormal)
    {
        var store = Store;
        if (amount < 1 || GameInfoManager.Instance.item.table.Find(itemID) is not { } info) return;
        if (grade < info.ItemMinGrade) grade = info.ItemMinGrade;

        if (info.ItemType == EItemType.eHero) OpenHero(store, info.EquipCharacter);
        else if (info.ItemType == EItemType.eRandomPick) _GiveRandomPickReward(info, amount);
        else if (info.stackCount == 1) AddPieces(store, info, amount, grade);
        else if (GameInfoManager.Instance.autoRechargeItem.FindByItemID(itemID) is { IsEnergyType: true } energy)
            counters.Charge(energy, amount);
        else AddToStack(store, itemID, amount, grade);
        dfItem.Dirty();
    }

    /// <summary>Unlocks a hero. Accounts have all heroes from the start, most of them locked.</summary>
    void OpenHero(IDatabase store, EHeroType type)
    {
        var hero = Load<DB_Character>(DB_Character.SP_SelectAll).Find(c => c.characterType == type);
        if (hero is null)
        {
            using var connection = store.GetConnection(0);
            hero = store.CreateNewChar(connection, accountUID, type, true);
        }
        else if (!hero.IsOpen)
        {
            hero.IsOpen = true;
            store.UpdateCharacter(hero);
        }
        onNewCharacter?.Invoke(hero);
    }

    /// <summary>Gives what a random box holds. It rolls on the current random stream.</summary>
    void _GiveRandomPickReward(ItemInfo box, long amount)
    {
        if (GameInfoManager.Instance.reward.GetRewardInfo(box.RewardID) is not { } reward)
        {
            Debug.LogError($"Item {box.ID} holds reward {box.RewardID}, which does not exist");
            return;
        }
        for (long i = 0; i < amount; i++)
            foreach (var item in reward.GetRandomReward())
                if (item.info?.ItemType == EItemType.eRandomPick)
                    Debug.LogError($"RandomPick안에 또 RandomPick을 쌌어!!! ItemID{box.ID}");
                else IncreaseItem(item.ItemID, item.ItemCount, item.ItemGrade);
    }

    void AddToStack(IDatabase store, long itemID, long amount, EItemGrade grade)
    {
        if (FindItemByID(itemID) is { } stack)
        {
            stack.ItemCount += amount;
            stack.ServerUpdateDate = LocalDateTime.UtcNow;
            store.UpdateItem(stack, amount);
        }
        else items.Add(store.InsertItem(CreateNewItemData(itemID, amount, grade)));
    }

    DB_Item CreateNewItemData(long itemID, long amount, EItemGrade grade)
    {
        var now = LocalDateTime.UtcNow;
        return new()
        {
            AccountUID = accountUID, ItemID = itemID, ItemCount = amount, ItemGrade = grade, RegDate = now,
            ServerUpdateDate = now,
        };
    }

    // ---- what does not stack ----

    void AddPieces(IDatabase store, ItemInfo info, long amount, EItemGrade grade)
    {
        for (long i = 0; i < amount; i++)
        {
            var item = CreateNewItemData(info.ID, 1, grade);
            if (!_SetDataByItemType(item)) return;
            items.Add(store.InsertItem(item));
            if (info.ItemType == EItemType.eTimeRewardBox) StartClock(store, item);
        }
    }

    /// <summary>Initialises a new item for its type. False when the account has no room for it.</summary>
    public bool _SetDataByItemType(DB_Item item)
    {
        if (item.info?.ItemType == EItemType.eEquip) AllNewItemGradeAbility(item);
        return item.info?.ItemType != EItemType.eTimeRewardBox || FindEmptySlot_TimeRewardBox();
    }

    public bool FindEmptySlot_TimeRewardBox() =>
        FindItemsByItemType(EItemType.eTimeRewardBox).Count < MAX_TIME_REWARD_BOX_COUNT;

    /// <summary>Queues the box's timer after those of the other boxes.</summary>
    void StartClock(IDatabase store, DB_Item box)
    {
        // The start must differ from RegDate: equal dates mark a sealed box.
        var start = box.RegDate.AddSeconds(-1);
        foreach (var before in FindOpening_TimeRewardBox())
            if (FindBoxInfo(before)!.GetEndTime(before) is var end && end > start) start = end;
        box.ServerUpdateDate = start;
        store.UpdateItem(box, 0);
    }

    /// <summary>Rolls an ability for each grade up to the item's own.</summary>
    public static void AllNewItemGradeAbility(DB_Item item)
    {
        if (item.info is not { } info) return;
        item.ResetGradeAbility();
        var abilities = GameInfoManager.Instance.ability;
        for (var grade = ItemGradeAbilityInfo.eMinGrade; grade <= item.ItemGrade; grade++)
        {
            var rolled = abilities.RandomItemGradeAbility(
                item.ItemID, info.EquipCharacter, info.EquipType, grade, item.gradeAbility);
            item.ApplyGradeAbility(rolled);
        }
    }
}
