using Velmora.Data;

namespace Velmora.Account;

/// <summary>
/// A view of the equipped items. It reads the slots of the inventory's rows, and has no state of its own.
/// </summary>
public sealed class AccountEquips
{
    const int LastCommonSlot = 99;

    InventoryBase inventory = new();

    public AccountEquips() { }
    public AccountEquips(InventoryBase inventory) => this.inventory = inventory;

    public void SetInventory(InventoryBase inventory) => this.inventory = inventory;

    /// <summary>The equipment that all heroes share, without the runes.</summary>
    public List<long> lstEquipItemUIDs =>
        [.. inventory.items.Where(i => i.EquipSlot is >= 0 and <= LastCommonSlot).Select(i => i.ItemUID)];

    public DB_Item? FindByEquipPosition(int equipPosition) => inventory.FindWorn(equipPosition);
    public bool IsEquipItem(long uidItem) => inventory.GetItem(uidItem)?.IsEquiped() == true;

    /// <inheritdoc cref="InventoryBase.EquipItem(int, long)"/>
    public void EquipItem(int equipPosition, long uidItem) => inventory.EquipItem(equipPosition, uidItem);

    public void UnequipItem(long uidItem) => inventory.UnequipItem(uidItem);
}
