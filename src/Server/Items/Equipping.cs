/*
 * Puts equipment and runes on or takes them off through the inventory. EquipItem derives the slot
 * from the item's data and uses the request's slot only to recognise taking off, whereas EquipRune
 * takes the rune slot from the request and checks its range.
 */
namespace Velmora.Server;

/// <summary>Equips and unequips items. The item's type decides the slot, not the request.</summary>
static class Equipping
{
    /// <summary>
    /// Sent in place of a slot number by both requests.
    /// </summary>
    const int TakeOff = -1;

    public static void EquipItem(RequestScope my, EQUIP_CHAR_ITEM_REQ ask, EQUIP_CHAR_ITEM_ACK answer)
    {
        var item = my.Item(ask.uidItem, EItemType.eEquip);
        answer.uidChar = ask.uidChar;
        if (ask.slot == TakeOff)
        {
            my.Inventory.UnequipItem(item.ItemUID);
            return;
        }
        var info = item.info!;
        Refusal.Unless(info.EquipType != EEquipType.eNone);
        // A locked hero can be equipped too: a bought avatar is put on automatically.
        if (info.EquipCharacter == EHeroType.eCommon) my.Inventory.EquipItem((int)info.EquipType, item.ItemUID);
        else
        {
            my.Inventory.EquipItem(info.EquipCharacter, info.EquipType, item.ItemUID);
            // The answer names the hero who wears the item, which may differ from the one in the
            // request.
            answer.uidChar = my.Heroes.FindByHeroType(info.EquipCharacter).OrRefuse().CharacterUID;
        }
    }

    public static void EquipRune(RequestScope my, EQUIP_ITEM_REQ ask, EQUIP_ITEM_ACK answer)
    {
        var rune = my.Item(ask.uidItem, EItemType.eRune);
        // Relative to the first rune slot, for the range check alone; the inventory gets the
        // unshifted index.
        int slot = ask.slotIndex - InventoryBase.RUNE_SLOT_INDEX_START;
        Refusal.Unless(ask.slotIndex == TakeOff || slot is >= 0 and < InventoryBase.MAX_RUNE_EQUIP_COUNT);
        if (ask.slotIndex == TakeOff) my.Inventory.UnequipItem(rune.ItemUID);
        else my.Inventory.EquipItem(ask.slotIndex, rune.ItemUID);
    }
}
