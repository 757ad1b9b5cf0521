using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A blueprint: the materials of a recipe, and what they make.</summary>
public sealed class UIComponent_MakeItem : UiComponent
{
    [Authored] public UIComponent_ItemSlot slotGiveItem = null!;
    [Authored] public Text textName = null!;

    /// <summary>The layout that holds a copy of the template for each material.</summary>
    [Authored] public LayoutGroup body = null!;
    [Authored] public SceneObject materialTemplate = null!;

    /// <summary>The light that is shown while the account holds enough of every material.</summary>
    [Authored] public SceneObject ready = null!;

    /// <summary>The frame of the blueprint whose drawer is open.</summary>
    [Authored] public SceneObject chosen = null!;

    public Action<UIComponent_MakeItem>? onClick;

    public CraftInfo info { get; private set; } = new();

    /// <summary>Whether the account holds enough of every material.</summary>
    public bool IsEnableMake { get; private set; }

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    public void SetData(CraftInfo recipe)
    {
        info = recipe;
        if (recipe.giveItemInfo is { } result)
        {
            slotGiveItem.SetData(result, 0, EItemGrade.eNormal);
            textName.SetKey(result.nameKey);
        }
        UpdateUI();
    }

    /// <summary>Draws the materials, and darkens those of which the account holds too few.</summary>
    public void UpdateUI()
    {
        var materials = info.listMaterial ?? [];
        body.Rebuild(materialTemplate, materials, DrawMaterial);
        ready.Active = IsEnableMake = materials.TrueForAll(IsHeld);
    }

    static void DrawMaterial(SceneObject cell, CraftSubInfo material)
    {
        if (material.mat_ItemInfo is not { } item) return;
        var slot = cell.Get<UIComponent_ItemSlot>()!;
        slot.showAmount = slot.isNeed = true;
        slot.SetData(item, material.Material_ItemCount, material.Material_ItemGrade);
        slot.ShowDisableMask(!IsHeld(material));
    }

    static bool IsHeld(CraftSubInfo material) => material.IsCoveredBy(Inventory.items);

    public bool IsEnoughMaterials(List<DB_Item> picked) => IsEnableMake && info.IsEnable(picked, Inventory, out _);

    [Bindable] public void OnClick() => onClick?.Invoke(this);
}
