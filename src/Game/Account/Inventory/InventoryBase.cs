using System.Text.Json.Serialization;
using Velmora.Data;

namespace Velmora.Account;

/// <summary>
/// Everything that an account owns: items, and the <see cref="RechargeCounters"/>, which count as items too.
/// </summary>
public sealed partial class InventoryBase : AccountPart, IInventory
{
    /// <summary>The first slot for runes, and how many there are. All heroes share them.</summary>
    public const int RUNE_SLOT_INDEX_START = 100, MAX_RUNE_EQUIP_COUNT = 5;

    public const int MAX_TIME_REWARD_BOX_COUNT = ItemInfoManager.TIME_REWARD_BOX_MAX_COUNT;

    /// <summary>The change flag for screens that show items.</summary>
    [JsonIgnore] public readonly ZDataFlag dfItem = new();

    public List<DB_Item> items = [];

    readonly RechargeCounters counters = new();

    public List<DB_AutoRechargeItem> autoRechargeItems { get => counters.Rows; set => counters.Rows = value; }

    /// <inheritdoc cref="RechargeCounters.UtcOffset"/>
    public int utcOffset { get => counters.UtcOffset; set => counters.UtcOffset = value; }

    public InventoryBase() { }

    // ---- amounts ----

    public long Cash => GetItemCount(ItemInfoManager.ITEMID_CASH);
    public long Gold => GetItemCount(ItemInfoManager.ITEMID_GOLD);
    public long Ticket => GetItemCount(ItemInfoManager.ITEMID_TICKET);
    public long BattlePassTicket => GetItemCount(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET);

    /// <summary>
    /// How many the account has of an item: the stack plus the
    /// recharge counter. For items that don't stack, only 0 or 1.
    /// </summary>
    public long GetItemCount(long itemID)
    {
        if (GameInfoManager.Instance.item.table.Find(itemID) is null) return 0;
        return (FindItemByID(itemID)?.ItemCount ?? 0) + counters.CountOf(itemID);
    }

    /// <summary>Whether the hero's own tickets pay for a run. If not, the account's do; the two are not added up.</summary>
    public bool HasTicketsOf(EHeroType hero) =>
        GetItemCount(GameInfoManager.Instance.item.GetHeroPlayTicketID(hero)) >= ItemInfoManager.PLAY_TICKET_USE_COUNT;

    // ---- look-ups ----

    public DB_Item? GetItem(long uid) => items.Find(i => i.ItemUID == uid);

    public DB_Item? FindItemByID(long itemID)
    {
        // Called in every frame: a lambda would make garbage.
        foreach (var item in items) if (item.ItemID == itemID) return item;
        return null;
    }

    public DB_Item? FindItemByID(long itemID, EItemGrade grade) =>
        items.Find(i => i.ItemID == itemID && i.ItemGrade == grade);

    /// <param name="grade">The grade that the items must have; <see cref="EItemGrade.eEnd"/> = any.</param>
    public List<DB_Item> FindItemsByID(long itemID, EItemGrade grade) =>
        items.FindAll(i => i.ItemID == itemID && (grade == EItemGrade.eEnd || i.ItemGrade == grade));

    public List<DB_Item> FindItemsByItemType(EItemType type) => items.FindAll(i => i.info?.ItemType == type);
    public List<DB_Item> FindItems(List<long> uids) => items.FindAll(i => uids.Contains(i.ItemUID));

    public List<DB_Item> FindItems(List<long> ofHero, List<long> ofAccount, EItemType type) =>
        items.FindAll(i => i.info?.ItemType == type && (ofHero.Contains(i.ItemUID) || ofAccount.Contains(i.ItemUID)));

    public DB_AutoRechargeItem? FindAutoRechargeItem(long rechargeID) => counters.Find(rechargeID);
    public DB_AutoRechargeItem? FindAutoRechargeItem_ByItemID(long itemID) => counters.FindByItem(itemID);

    /// <summary>Boxes whose timer is running or queued.</summary>
    public List<DB_Item> FindOpening_TimeRewardBox() =>
        FindItemsByItemType(EItemType.eTimeRewardBox)
            .FindAll(box => !TimeRewardBoxInfo.IsSealed(box) && FindBoxInfo(box)?.IsComplete(box) == false);

    static TimeRewardBoxInfo? FindBoxInfo(DB_Item box)
    {
        var info = GameInfoManager.Instance.timeRewardBox.GetInfoByItemID(box.ItemID);
        if (info is null) Debug.LogError($"TimeRewardBoxInfo 정보 찾을 수 없음. ItemID : {box.ItemID}");
        return info;
    }

    // ---- what a hero wears ----

    public List<DB_Item> GetEquipItems(EHeroType hero) => items.FindAll(i => i.IsEquiped() && i.EquipHero == hero);
    public DB_Item? GetEquipItem(EHeroType hero, EEquipType slot) => FindWorn(PlaceOf(hero, slot));

    /// <summary>The item that is worn at a place, as in <see cref="DB_Item.EquipSlot"/>.</summary>
    public DB_Item? FindWorn(int place)
    {
        // The bag asks for every piece that scrolls into sight: a lambda would make garbage.
        foreach (var item in items) if (item.IsEquiped() && item.EquipSlot == place) return item;
        return null;
    }

    static int PlaceOf(EHeroType hero, EEquipType slot) => (int)hero * DB_Item.SlotsOfHero + (int)slot;

    /// <summary>The avatar that the hero wears, or else his default one.</summary>
    public long GetAvatarID(DB_Character hero) =>
        GetEquipItem(hero.characterType, EEquipType.eAvatar)?.info?.ID ?? hero.unitInfo?.DefaultAvatar ?? 0;

    public AvatarInfo? GetAvatar(DB_Character hero) =>
        GameInfoManager.Instance.unit.table_Avatar.Find(GetAvatarID(hero));

    /// <summary>The slot into which an item goes by itself: always -1, since the player chooses.</summary>
    public int FindEquipMatchSlot(DB_Item item) => -1;

    // ---- rows that changed ----

    public void UpsertItemData(DB_Item row)
    {
        Upsert(items, GetItem(row.ItemUID), row);
        dfItem.Dirty();
    }

    public void UpsertAutoRechargeItemData(AutoRechargeItemChangeData change)
    {
        counters.Upsert(change.autoRechargeItemData);
        dfItem.Dirty();
    }

    /// <summary>Deletes an item; null when there is none with this number.</summary>
    public DB_Item? DeleteItemByUID(long uid)
    {
        if (GetItem(uid) is not { } item) return null;
        database?.DeleteItem(item, -item.ItemCount);
        items.Remove(item);
        dfItem.Dirty();
        return item;
    }

    /// <summary>Stores an item that was changed in place.</summary>
    public void UpdateItemData(DB_Item item)
    {
        if (database is null) Debug.LogError("처리되지 않은 아이템이 있음");
        database?.UpdateItem(item, 0);
        dfItem.Dirty();
    }
}
