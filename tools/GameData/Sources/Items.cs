namespace Velmora.GameData;

/// <summary>What all items have in common.</summary>
static class Items
{
    /// <summary>An item that nobody can wear, with all else left at its default.</summary>
    public static ItemInfo Plain(long id, EItemType type, string icon) =>
        new() { ID = id, ItemType = type, EquipType = EEquipType.eNone, Icon = icon };

    /// <summary>Adds an item. Players are told when they get one.</summary>
    public static ItemInfo Add(Tables to, ItemInfo item, Localized name, Localized about)
    {
        item.Display = true;
        return AddHidden(to, item, name, about);
    }

    /// <summary>Adds an item that is only counted: players never see themselves getting it.</summary>
    public static ItemInfo AddHidden(Tables to, ItemInfo item, Localized name, Localized about)
    {
        to.Say($"{item.ID}_Name", name);
        to.Say($"{item.ID}_Desc", about);
        return to.Item.Add(item);
    }
}
