using PacketDef;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>
/// The workbench: a blueprint for each item that can be made. Below the chosen one a drawer opens, in which the
/// player picks the stacks to spend.
/// </summary>
public sealed class UIPopup_MakeItem : WorkshopPopup
{
    [Authored] public ScrollView scroll = null!;

    /// <summary>The object that holds the blueprints and, among them, the drawer.</summary>
    [Authored] public SceneObject mainBody = null!;
    [Authored] public UIComponent_MakeItem recipeTemplate = null!;

    /// <summary>The drawer with the stacks to choose from.</summary>
    [Authored] public RectPlacement inventoryBody = null!;

    /// <summary>The account's stacks of the recipe's materials.</summary>
    [Authored] public ItemGrid grid = null!;

    [Authored] public Button btnOK = null!;

    /// <summary>The text that says what is still to do. It stands in the place of the button.</summary>
    [Authored] public Text textComment = null!;

    public readonly List<UIComponent_MakeItem> listMakeItems = [];

    /// <summary>The stacks in the order in which they were picked.</summary>
    readonly List<DB_Item> selectedMaterials = [];

    /// <summary>The blueprint whose drawer is open.</summary>
    UIComponent_MakeItem? selectedMakeItem;

    protected override void OnStarted()
    {
        grid.mark = (item, slot) => slot.ShowCheck(selectedMaterials.Contains(item));
        grid.onClick = (item, _) => OnSelectMaterial(item);
        _BuildMakeItemList();
    }

    void _BuildMakeItemList()
    {
        foreach (var recipe in Items.table_Craft.GetCurrent().Values.Where(recipe => recipe.MakesNewItem))
        {
            var row = recipeTemplate.Copy(mainBody);
            row.SetData(recipe);
            row.onClick = OpenInventory;
            listMakeItems.Add(row);
        }
    }

    protected override void OnItemsChanged()
    {
        listMakeItems.ForEach(row => row.UpdateUI());
        if (selectedMakeItem is { } row) _UpdateInventory(row);
    }

    // ---- the drawer ----

    /// <summary>Opens the drawer below a blueprint, or shuts it if it is open there.</summary>
    public void OpenInventory(UIComponent_MakeItem row)
    {
        bool wasOpen = row == selectedMakeItem;
        CloseInventory();
        if (wasOpen) return;

        selectedMakeItem = row;
        row.chosen.Active = true;
        inventoryBody.Object.MoveToLast();
        inventoryBody.Object.Index = row.Object.Index + 1;
        inventoryBody.Object.Active = true;
        _UpdateInventory(row);
        ScrollToDrawer();
    }

    [Bindable] public void OnCancel() => CloseInventory();

    void CloseInventory()
    {
        selectedMakeItem?.chosen.Active = false;
        selectedMakeItem = null;
        inventoryBody.Object.Active = false;
    }

    void _UpdateInventory(UIComponent_MakeItem row)
    {
        selectedMaterials.Clear();
        grid.Show((row.info.listMaterial ?? []).SelectMany(material => Inventory.items.Where(material.Takes)));
        DrawPicks(row);
    }

    /// <summary>Scrolls down as far as needed to show the whole drawer.</summary>
    void ScrollToDrawer()
    {
        Canvases.UpdateAllNow();
        var drawer = inventoryBody.PlaceInParent;
        var content = (RectPlacement)mainBody.Placement;
        float least = drawer.Y + drawer.Height - scroll.View.Size.Y;
        content.AnchoredPosition = content.AnchoredPosition with { Y = MathF.Max(content.AnchoredPosition.Y, least) };
    }

    // ---- picking ----

    public void OnSelectMaterial(DB_Item stack)
    {
        if (selectedMakeItem is not { } row) return;
        if (!selectedMaterials.Remove(stack)) Pick(stack, row.info);
        DrawPicks(row);
    }

    /// <summary>Picks a stack. If its material is covered already, it replaces the first one picked.</summary>
    void Pick(DB_Item stack, CraftInfo recipe)
    {
        if (recipe.GetCraftSubByItemID(stack.ItemID) is { } material && material.IsCoveredBy(selectedMaterials))
            selectedMaterials.Remove(selectedMaterials.First(material.Takes));
        selectedMaterials.Add(stack);
    }

    void DrawPicks(UIComponent_MakeItem row)
    {
        bool isEnough = row.IsEnoughMaterials(selectedMaterials);
        btnOK.SetVisible(isEnough);
        textComment.SetVisible(!isEnough);
        textComment.SetKey(row.IsEnableMake ? "UI_MAKE_PICK" : row.info.sourceKey);
        grid.Redraw();
    }

    // ---- making ----

    [Bindable]
    public void OnOK()
    {
        if (selectedMakeItem is not { info.ID: var recipe }) return;
        request.Send<MAKE_ITEM_ACK>(
            (ok, fail) => Session.Send_MAKE_ITEM_REQ(recipe, selectedMaterials, ok, fail),
            ShowAnswer, onFail: null, btnOK);
    }

    static void ShowAnswer(MAKE_ITEM_ACK answer)
    {
        var missing = new LocalizedKeyArgs(Items.table.Find(answer.errorItemID)?.nameKey ?? "알수 없는 아이템");
        if (answer.success) Rewards.Reveal(answer);
        else MessageBoxes.Tell(new("제작_에러", missing));
    }
}
