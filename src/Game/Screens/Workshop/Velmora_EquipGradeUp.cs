using PacketDef;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>
/// The forge: raises a piece of equipment by one grade, for the materials of its recipe and perhaps an assist item.
/// </summary>
public sealed partial class Velmora_EquipGradeUp : WorkshopPopup
{
    [Authored] public Button btnGradeUp = null!, btnUseAssistGradeUp = null!, btnNormalGradeUp = null!;

    /// <summary>The panel with the choice between an assisted and a normal grade-up.</summary>
    [Authored] public SceneObject subPopup = null!;

    /// <summary>The grid with the other pieces that can rise.</summary>
    [Authored] public ItemGrid grid = null!;

    /// <summary>The effect that is shown when the piece comes back from the reveal. It switches itself off.</summary>
    [Authored] public SceneObject fxEnchant = null!;

    [Authored] public AudioInstance? audioEquipLevelUp;

    public DB_Item? itemData { get; private set; }

    /// <summary>The recipe for the next grade; none at the highest grade.</summary>
    public CraftInfo? craftInfo { get; private set; }

    /// <summary>The assist item that the step can take; none for a piece that takes none.</summary>
    Cost? assist;

    public bool IsEnableGradeUp => craftInfo?.IsEnableGradeUp(Inventory) == true;
    public bool IsEnableUseAssistItem => assist is { IsShort: false };

    protected override void OnCreated()
    {
        base.OnCreated();
        grid.mark = Mark;
        grid.onClick = (item, _) => Choose(item);
    }

    public void SetData(DB_Item item)
    {
        Choose(item);
        if (grid.Items.Contains(item)) grid.ScrollTo(item);
    }

    void Choose(DB_Item item)
    {
        itemData = item;
        craftInfo = RecipeOf(item);
        assist = craftInfo is not null && Items.GetGradeUpAssist(item) is var (id, count) ? new(id, count) : null;
        btnGradeUp.SetVisible(craftInfo is not null);
        Draw(item);
        grid.Show(Equipment.Where(IsListed).OrderByDescending(Rank));
    }

    protected override void OnItemsChanged()
    {
        if (itemData is null) return;
        if (Inventory.GetItem(itemData.ItemUID) is { } item) Choose(item); else Close();
    }

    static CraftInfo? RecipeOf(DB_Item item) => Items.IsEnableGradeUp(item) ? Items.GetCraftInfo(item) : null;

    // ---- the list ----

    static bool IsListed(DB_Item item) =>
        item is { ItemGrade: not (EItemGrade.eNormal or EItemGrade.eLegend), info.EquipType: not EEquipType.eAvatar }
        && Items.IsEnableGradeUp(item);

    static (bool, EItemGrade, int?) Rank(DB_Item item) => (item.IsEquiped(), item.ItemGrade, item.info?.EquipTier);

    void Mark(DB_Item item, UIComponent_ItemSlot slot)
    {
        slot.ShowCheck(item.IsSameAs(itemData));
        slot.reddot.SetVisible(RecipeOf(item)?.IsEnableGradeUp(Inventory) == true);
    }

    // ---- raising ----

    [Bindable]
    public void OnClickGradeUp()
    {
        if (IsEnableGradeUp) subPopup.Active = true;
        else MessageBoxes.Tell(new([new("UI_승급재료부족"), new(craftInfo?.sourceKey)]));
    }

    [Bindable]
    public void OnClickUseAssistItem()
    {
        if (IsEnableUseAssistItem) Send_GradeUp(useAssistItem: true);
        else MessageBoxes.Tell(new("UI_아이템특수_보조제부족"));
    }

    [Bindable] public void OnClickNormal() => Send_GradeUp(useAssistItem: false);

    [Bindable]
    public override void OnESC()
    {
        if (subPopup.Active) subPopup.Active = false; else base.OnESC();
    }

    void Send_GradeUp(bool useAssistItem)
    {
        subPopup.Active = false;
        if (itemData is not { ItemUID: var uid } || craftInfo is not { ID: var recipe }) return;
        request.Send<ITEM_GRADE_UP_ACK>(
            (ok, fail) => Session.Send_ITEM_GRADE_UP_REQ(uid, recipe, useAssistItem, ok, fail),
            _ => Reveal(uid), onFail: null, btnGradeUp);
    }

    void Reveal(long uid)
    {
        if (Inventory.GetItem(uid) is not { } raised) return;
        AudioSystem.PlayAudio(audioEquipLevelUp);
        Rewards.Reveal([raised], then: () =>
        {
            if (IsOpen) fxEnchant.Active = true;
        });
    }
}
