/*
 * Shows relics, runes and the pet book over inventories that are emptied, filled or set to exact
 * levels. Fresh signs in the rich account and hands its inventory to a visit, which edits the
 * items first and opens the window afterwards. SetRelic serves both the whole cabinet and the
 * popup of a single relic.
 */
using static Velmora.Data.ERuneType;

namespace Velmora.Play.Tests;

/// <summary>Relics, runes and the pet book: empty, half way, at their fullest, and too poor.</summary>
static class CollectionVisits
{
    const long Lamp = 25001, Doll = 25003, MoonBell = 25012, FreeEgg = 21;

    /// <summary>
    /// The last entry only signs in again and returns the lobby, so that what the visits before it
    /// deleted or changed does not reach whatever opens next.
    /// </summary>
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Relics none", () => Cabinet(_ => (0, 0))),
        ("Relics some", () => Cabinet(no => no % 4 == 0 ? (0, 0) : (no % 5 + 1, no * 2))),
        ("Relics highest", () => Cabinet(no => (14 + no % 2, 12_345))),
        ("Relic ready", () => Relic(MoonBell, level: 3, count: 10)),
        ("Relic too poor", () => Relic(Doll, level: 14, count: 12_345)),
        ("Relic highest", () => Relic(Lamp, level: 15, count: 1)),
        ("Relic missing", () => Relic(MoonBell, level: 0, count: 0)),
        ("Runes none", () => WithoutRunes("UIPopup_RuneTab")),
        ("Runes two sets", () => Circle((eEarth, 3), (eEarth, 2), (eEarth, 5), (eEarth, 1))),
        ("Runes five elements", () => Circle((eFire, 5), (eLightning, 5), (eWind, 5), (eWater, 5), (eMind, 1))),
        ("Join runes none", () => WithoutRunes("UIPopup_RuneCompose")),
        ("Join runes chosen", () => Joining(level: 1)),
        ("Join runes of one element", () => Joining(level: 2, isOneElement: true)),
        ("Pet book free egg", () => PetBook(freeEggs: 1, page: 0)),
        ("Pet book too poor", () => PetBook(freeEggs: 0, page: 6)),
        ("The rich account again", () => Fresh(_ => Velmora_Lobby.Instance!.goLobbyRoot)),
    ];

    /// <summary>
    /// Works on the account as it stands, without signing in, and needs the relic to be in it.
    /// </summary>
    public static SceneObject FirstRelic() => Open(Inventory.FindItemByID(Lamp)!);

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    /// <summary>Opens a visit with a rich account of its own, which it may change.</summary>
    static SceneObject? Fresh(Func<InventoryBase, SceneObject?> visit)
    {
        RichAccount.SignIn();
        return visit(Inventory);
    }

    /// <summary>Sets a relic's level and the number of its copies; level 0 = the account lacks it.</summary>
    static void SetRelic(long id, int level, long count)
    {
        // The relic must still be in the inventory. After a call with level 0 it is gone, so a
        // second call for the same ID needs a new sign-in.
        var relic = Inventory.FindItemByID(id)!;
        relic.ItemLevel = level;
        relic.ItemCount = count;
        if (level == 0) Inventory.DeleteItemByUID(relic.ItemUID);
    }

    static SceneObject? Cabinet(Func<int, (int Level, long Count)> stateOf) => Fresh(_ =>
    {
        // The state depends on the relic's place in the list. In the mixed cabinet, number 4 is
        // deleted, while number 7 gets level 3 (7 % 5 + 1) and 14 copies.
        foreach (var (no, kind) in GameInfoManager.Instance.item.GetAllRelics().Index())
            SetRelic(kind.ID, stateOf(no).Level, stateOf(no).Count);
        return UISystem.Instance.Show("UIPopup_RelicTab");
    });

    static SceneObject? Relic(long id, int level, long count) => Fresh(inventory =>
    {
        SetRelic(id, level, count);
        // A relic that SetRelic has deleted is replaced by a bare item that carries nothing but
        // the ID, so the popup still knows which relic to show.
        return Open(inventory.FindItemByID(id) ?? new() { ItemID = id });
    });

    static SceneObject Open(DB_Item relic)
    {
        var popup = UISystem.Instance.Show<UIPopup_ItemRelic>()!;
        popup.SetData(relic);
        return popup.Object;
    }

    static SceneObject? WithoutRunes(string window) => Fresh(inventory =>
    {
        // Deletes while walking the found runes, which works only as long as that list is not the
        // inventory's own.
        foreach (var rune in inventory.FindItemsByItemType(EItemType.eRune)) inventory.DeleteItemByUID(rune.ItemUID);
        return UISystem.Instance.Show(window);
    });

    static SceneObject? Circle(params (ERuneType, int)[] worn) => Fresh(inventory =>
    {
        // The order of the arguments decides the slot, counted from RUNE_SLOT_INDEX_START. Find
        // takes the first rune of that type and level, so naming one pair twice would move the
        // same rune instead of filling two slots.
        foreach (var (slot, kind) in worn.Index())
        {
            var rune = inventory.items.Find(item => (item.RuneType, item.GetLevel()) == kind)!;
            rune.EquipSlot = InventoryBase.RUNE_SLOT_INDEX_START + slot;
        }
        return UISystem.Instance.Show("UIPopup_RuneTab");
    });

    /// <summary>Chooses three runes. The tip of the last one stands open.</summary>
    static SceneObject? Joining(int level, bool isOneElement = false) => Fresh(inventory =>
    {
        // Takes the ItemID of the first rune at this level, whatever its element.
        long fire = inventory.FindItemsByItemType(EItemType.eRune).Find(rune => rune.GetLevel() == level)!.ItemID;
        // Three more entries of that ItemID make sure that three can be chosen even when all must
        // be alike. Their UIDs must be unused in the account.
        for (long uid = 900_001; uid <= 900_003; uid++)
            inventory.UpsertItemData(new() { ItemUID = uid, ItemID = fire, ItemCount = 1 });
        var popup = UISystem.Instance.Show<UIPopup_RuneCompose>()!;
        // Gives the popup two frames before its grid is read.
        for (int i = 0; i < 2; i++) Runtime.Step(0.1f);
        var choice = popup.grid.Items.Where(rune => rune.GetLevel() == level && (!isOneElement || rune.ItemID == fire));
        // ToList finishes the query before the first click, so a grid that changes under the
        // clicks cannot disturb the choice.
        foreach (var rune in choice.TakeLast(3).ToList()) popup.grid.onClick!(rune, popup.grid.SlotOf(rune)!);
        return popup.Object;
    });

    static SceneObject? PetBook(int freeEggs, int page) => Fresh(inventory =>
    {
        inventory.FindAutoRechargeItem(FreeEgg)!.LastCount = freeEggs;
        if (freeEggs == 0) inventory.FindItemByID(ItemInfoManager.ITEMID_CASH)!.ItemCount = 200;
        var book = UISystem.Instance.Show<UIPopup_PetBook>()!;
        book.SetData(null);
        // The page is the index of an egg slot below inventoryParents. SetData has to come first,
        // since the click passes on the data of that slot.
        var cell = book.inventoryParents.Object.GetAllBelow<UIComponent_ItemSlot>()[page];
        cell.onClick!(cell.data!, cell);
        return book.Object;
    });
}
