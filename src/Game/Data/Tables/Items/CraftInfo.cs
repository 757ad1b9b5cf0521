namespace Velmora.Data;

/// <summary>
/// A recipe. One whose result has a higher grade than the player's item is used to raise that item's grade.
/// </summary>
public sealed class CraftInfo : GameInfoBase
{
    public long Give_ItemID;
    public EItemGrade Give_ItemGrade;
    public int Give_ItemCount;

    public ItemInfo? giveItemInfo => field ??= GameInfoManager.Instance.item.table.Find(Give_ItemID);

    /// <summary>Whether the recipe needs materials alone. All others need a piece of the grade below.</summary>
    public bool MakesNewItem => Give_ItemGrade == giveItemInfo?.ItemMinGrade;

    public List<CraftSubInfo>? listMaterial => GameInfoManager.Instance.item.table_CraftSub.FindByOwner(ID);

    /// <summary>The text that says where the materials come from. Those of one recipe have the same sources.</summary>
    public string sourceKey => listMaterial?[0].mat_ItemInfo?.sourceKey ?? "";

    public CraftSubInfo? GetCraftSubByItemID(long id) => listMaterial?.Find(m => m.Material_ItemID == id);

    /// <summary>Whether the account holds enough of every material, whatever its grade.</summary>
    public bool IsEnableGradeUp(IInventory inventory_) =>
        listMaterial?.TrueForAll(m => inventory_.GetItemCount(m.Material_ItemID) >= m.Material_ItemCount) != false;

    /// <summary>
    /// Whether the chosen items cover every material. Counts come from the inventory, as the list may be stale.
    /// </summary>
    /// <param name="errorItemID_">The material that is missing, if one is.</param>
    public bool IsEnable(List<DB_Item> dB_Items, IInventory inven_, out long errorItemID_)
    {
        errorItemID_ = -1;
        foreach (var material in listMaterial ?? [])
        {
            errorItemID_ = material.Material_ItemID;
            long total = 0;
            // A stack counts once, however often it is listed.
            foreach (long uid in dB_Items.Where(material.Takes).Select(chosen => chosen.ItemUID).Distinct())
            {
                if (inven_.GetItem(uid) is not { } held || !material.Takes(held)) return false;
                total += held.ItemCount;
            }
            if (total == 0 || total < material.Material_ItemCount) return false;
        }
        return true;
    }
}

/// <summary>A material of a recipe.</summary>
public sealed class CraftSubInfo : GameInfoBase
{
    public long CraftID;
    public long Material_ItemID;
    public EItemGrade Material_ItemGrade;
    public int Material_ItemCount;

    public override long OwnerID() => CraftID;

    public ItemInfo? mat_ItemInfo => field ??= GameInfoManager.Instance.item.table.Find(Material_ItemID);

    /// <summary>Whether the item can be this material. The grade <see cref="EItemGrade.eEnd"/> takes any.</summary>
    public bool Takes(DB_Item item) =>
        item.ItemID == Material_ItemID
        && (Material_ItemGrade == EItemGrade.eEnd || item.ItemGrade == Material_ItemGrade);

    public bool IsCoveredBy(List<DB_Item> items) => items.Where(Takes).Sum(i => i.ItemCount) >= Material_ItemCount;
}

/// <summary>
/// The materials that dismantling gives, by tier and grade: two kinds each for weapons, armour and pets.
/// </summary>
public sealed class CraftMaterialInfo : GameInfoBase
{
    public int EquipTier;
    public EItemGrade ItemGrade;
    public long
        WeaponItemID0 = -1, WeaponItemID1 = -1, ArmorItemID0 = -1, ArmorItemID1 = -1, PetItemID0 = -1, PetItemID1 = -1;
    public long WeaponItemCount0, WeaponItemCount1, ArmorItemCount0, ArmorItemCount1, PetItemCount0, PetItemCount1;

    public (long ID, long Count)[] Of(EEquipType slot) =>
        slot.IsWeapon() ? [(WeaponItemID0, WeaponItemCount0), (WeaponItemID1, WeaponItemCount1)]
        : slot.IsArmor() ? [(ArmorItemID0, ArmorItemCount0), (ArmorItemID1, ArmorItemCount1)]
        : slot == EEquipType.ePet ? [(PetItemID0, PetItemCount0), (PetItemID1, PetItemCount1)]
        : [];
}

/// <summary>The assist item that can be spent on raising the grade, by tier and grade.</summary>
public sealed class CraftAssistInfo : GameInfoBase
{
    public int EquipTier;
    public EItemGrade ItemGrade;
    public long WeaponAssistID = -1, WeaponAssistCount, ArmorAssistID = -1, ArmorAssistCount;
}
