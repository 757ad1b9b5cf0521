/*
 * Brings the workshop's windows into chosen states by changing the live bag of the signed-in
 * account and then calling the windows' own handlers. Stocked signs in to a rich account, sets the
 * stock of materials and only then runs the visit, which adds its gear, opens the window and fills
 * it. Visits that do not go through Stocked use whatever account is current. The object returned
 * is the one to look at, which can be a popup within the window or a message box instead of the
 * window itself.
 */
using static Velmora.Data.EEquipType;
using static Velmora.Data.EItemGrade;

namespace Velmora.Play.Tests;

/// <summary>Forge, locks, cauldron, grinder and workbench: full and empty, rich and poor.</summary>
static class WorkshopVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Workshop forge ready", () => Forge(eWeapon, eRare, stock: 236).Object),
        ("Workshop forge choice", () => Choice(Forge(eWeapon, eRare, stock: 236))),
        ("Workshop forge for a pet", () => Choice(Forge(EEquipType.ePet, eMagic, stock: 236))),
        ("Workshop forge poor", () => Forge(eBoots, eUnique, stock: 12).Object),
        ("Workshop forge refuses", () => Refusal(Forge(eWeapon, eRare, stock: 12))),
        ("Workshop forge legend", () => Forge(eWeapon, eLegend, stock: 12).Object),
        ("Workshop lock chosen", () => Release(eLegend, stock: 1_200, choose: true)),
        ("Workshop lock short", () => Release(eUnique, stock: 2, choose: true)),
        ("Workshop lock for a normal piece", () => Release(eNormal, stock: 12, choose: false)),
        ("Workshop cauldron ready", () => Cauldron(eUnique)),
        ("Workshop grinder filled", () => Filled(7).Object),
        ("Workshop grinder question", () => Question(Filled(12))),
        ("Workshop grinder one worn piece", OneWornPiece),
        ("Workshop grinder without gear", () => Emptied(() => Grinder().Object)),
        ("Workshop drawer ready", () => Drawer(stock: 74, row: 1)),
        ("Workshop drawer of the last blueprint", () => Drawer(stock: 30, row: ^1)),
        ("Workshop drawer empty", () => Emptied(() => Drawer(stock: 0, row: 0))),
        ("Workshop cauldron of legends", () => Cauldron(eLegend)),
    ];

    /// <summary>
    /// Looked up at each use, so that no helper holds on to a bag from before a sign-in.
    /// </summary>
    static InventoryBase Bag => GameDataManager.Instance.data.inventory;

    // ---- accounts ----

    static T Stocked<T>(long stock, Func<T> open)
    {
        // Signing in has to come first, since the stock is written into the bag of the account
        // that is current afterwards. A stock of 0 leaves the stacks in the bag with a count of 0;
        // it does not remove them.
        RichAccount.SignIn();
        foreach (var item in Bag.items)
            if (item.info!.ItemType == EItemType.eMaterial) item.ItemCount = stock;
        return open();
    }

    /// <summary>
    /// The window is opened while the bag is still full and loses its contents afterwards.
    /// Everything that is not worn goes, materials included. As the list is cut directly, dfItem
    /// has to be marked dirty by hand.
    /// </summary>
    static SceneObject Emptied(Func<SceneObject> open)
    {
        var window = open();
        Bag.items.RemoveAll(item => !item.IsEquiped());
        Bag.dfItem.Dirty();
        return window;
    }

    /// <summary>Adds a piece to the bag, with the abilities of its grade.</summary>
    static DB_Item Add(EEquipType slot, EItemGrade grade, int level = 14, int tier = 3)
    {
        // Of all gear of this slot and tier, the piece with the longest displayed name is taken,
        // which is the hardest one to fit into a label. There must be at least one such piece, or
        // reading its ID fails.
        var info = GameInfoManager.Instance.item.table.GetCurrent().Values
            .Where(info => info.ItemType == EItemType.eEquip && info.EquipType == slot && info.EquipTier == tier)
            .MaxBy(info => $"{new Core.LocalizedKeyArgs(info.nameKey)}".Length)!;
        // One above the highest number in use, so the new piece cannot replace another. The bag
        // must not be empty, because Max would throw.
        long uid = Bag.items.Max(item => item.ItemUID) + 1;
        var piece = new DB_Item
        {
            ItemUID = uid, ItemID = info.ID, ItemCount = 1, ItemGrade = grade, ItemLevel = level,
        };
        // The abilities are rolled before the piece enters the bag, so the bag receives it
        // complete.
        InventoryBase.AllNewItemGradeAbility(piece);
        Bag.UpsertItemData(piece);
        return piece;
    }

    /// <summary>
    /// Five slots in two grades make ten further pieces beside the one that is being forged.
    /// </summary>
    static void AddColouredGear()
    {
        foreach (var slot in new[] { eArmor, eHelmet, eBoots, eGloves, eSubWeapon })
            foreach (var grade in new[] { eMagic, eRare }) Add(slot, grade, level: 9, tier: 2);
    }

    static T Open<T>() where T : UIBase => UISystem.Instance.Show<T>()!;

    /// <summary>
    /// The window's name is given because it differs from the name of its class.
    /// </summary>
    static Velmora_EquipGradeUp OpenForge() => UISystem.Instance.Show<Velmora_EquipGradeUp>("UIPopup_GradeUp")!;

    /// <summary>
    /// The last weapon in the bag; there has to be one.
    /// </summary>
    static DB_Item AnyGear => Bag.items.FindLast(item => item.info?.EquipType == eWeapon)!;

    // ---- windows ----

    public static SceneObject TypicalGradeUp()
    {
        var forge = OpenForge();
        forge.SetData(AnyGear);
        return forge.Object;
    }

    static Velmora_EquipGradeUp Forge(EEquipType slot, EItemGrade grade, long stock) => Stocked(stock, () =>
    {
        AddColouredGear();
        var piece = Add(slot, grade);
        var forge = OpenForge();
        forge.SetData(piece);
        return forge;
    });

    /// <summary>
    /// Needs a forge with enough stock, as the visits with 236 have: the click then leads to the
    /// choice, which is returned in place of the forge.
    /// </summary>
    static SceneObject Choice(Velmora_EquipGradeUp forge)
    {
        forge.OnClickGradeUp();
        return forge.subPopup;
    }

    /// <summary>
    /// The same click as in Choice, but with a stock of 12 it is answered by a message box. If none
    /// came up, this fails here.
    /// </summary>
    static SceneObject Refusal(Velmora_EquipGradeUp forge)
    {
        forge.OnClickGradeUp();
        return Scenes.Find<UIMessageBox_OK>()!.Object;
    }

    public static SceneObject TypicalRelease()
    {
        var window = Open<UIPopup_NewItemAbility>();
        window.SetEquipData(Add(eWeapon, eRare));
        return window.Object;
    }

    static SceneObject Release(EItemGrade grade, long stock, bool choose) => Stocked(stock, () =>
    {
        var window = Open<UIPopup_NewItemAbility>();
        window.SetEquipData(Add(eWeapon, grade, level: 50, tier: 5));
        // The grid offers materials only for a piece that is set, so this has to follow
        // SetEquipData. The material of the highest grade is chosen.
        if (choose) window.SetMaterialData(window.grid.Items.MaxBy(material => material.ItemGrade)!);
        return window.Object;
    });

    static SceneObject Cauldron(EItemGrade grade) => Stocked(12, () =>
    {
        // Four alike boots, of levels 10, 1, 1 and 1. The first is marked as worn; the first three
        // go into the cauldron and the fourth stays behind as a spare.
        DB_Item[] boots = [.. new[] { 10, 1, 1, 1 }.Select(level => Add(eBoots, grade, level, tier: 5))];
        boots[0].EquipSlot = (int)eBoots;
        var window = Open<UIPopup_Craft>();
        // Gives the window a moment of game time between opening and the first use of its picker.
        Runtime.Step(0.02f);
        foreach (var piece in boots[..3]) window.picker.Toggle(piece);
        return window.Object;
    });

    /// <summary>The result is handed to the window, since the server does not know this account's pieces.</summary>
    public static SceneObject FusionResult()
    {
        var window = Open<UIPopup_CraftDirection>();
        var before = Add(eBoots, eRare, level: 50);
        var after = Add(eBoots, eUnique, level: 50);
        // The refund is reckoned for two pieces like the one before, both of level 50.
        window.ShowResult(before, after, GameInfoManager.Instance.item.GetLevelRefund([before, before]));
        return window.Object;
    }

    public static UIPopup_DecomposeItem Grinder()
    {
        var grinder = Open<UIPopup_DecomposeItem>();
        grinder.ShowDecomposeGroup();
        return grinder;
    }

    static UIPopup_DecomposeItem Filled(int count) => Stocked(12, () =>
    {
        var last = Add(eWeapon, eUnique, level: 50);
        var grinder = Grinder();
        // Every fourth place of the grid is considered, without pieces that would raise an alert
        // and without the last one, which is added at the end. Filled(7) thus clicks up to six
        // spare pieces and then the weapon. The list is completed before the first click, since a
        // click may change the grid that is being read.
        var spare = grinder.gridInventory.Items
            .Where((item, place) => place % 4 == 0 && !item.showDecomposeAlert && item != last);
        foreach (var piece in spare.Take(count - 1).Append(last).ToList()) grinder.gridInventory.onClick!(piece, null!);
        return grinder;
    });

    static SceneObject Question(UIPopup_DecomposeItem grinder)
    {
        grinder.OnClickDecomposeGroup();
        return grinder.decomposeConfirm;
    }

    static SceneObject OneWornPiece()
    {
        // Marked as worn before the window gets it, so the question is asked about a worn piece.
        var piece = Add(eArmor, eLegend, level: 50, tier: 5);
        piece.EquipSlot = (int)eArmor;
        var grinder = Open<UIPopup_DecomposeItem>();
        grinder.SetConfirmData(piece, null);
        return grinder.Object;
    }

    /// <summary>
    /// The row is an Index, so ^1 means the last blueprint however many there are. Each stack in
    /// the grid is then selected once.
    /// </summary>
    static SceneObject Drawer(long stock, Index row) => Stocked(stock, () =>
    {
        var bench = Open<UIPopup_MakeItem>();
        Runtime.Step(0.02f);
        bench.OpenInventory(bench.listMakeItems[row]);
        foreach (var stack in bench.grid.Items) bench.OnSelectMaterial(stack);
        return bench.Object;
    });
}
