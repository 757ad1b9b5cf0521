using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One of the places beside the hero: what he wears there, or a faint picture of what belongs there.</summary>
public sealed class EquipItemSlot : UiComponent
{
    [Authored] public EEquipType type;
    [Authored] public UIComponent_ItemSlot itemSlot = null!;
    [Authored] public SceneObject emptyImage = null!;

    /// <summary>The tween that lets a piece that was just put on spring into its place.</summary>
    [Authored] public Tween arrival = null!;

    public DB_Item? Item { get; private set; }

    public void Show(DB_Item? item, Action<DB_Item, UIComponent_ItemSlot> onClick)
    {
        Item = item;
        emptyImage.Active = item is null;
        itemSlot.Object.Active = item is not null;
        itemSlot.showLevel = true;
        itemSlot.onClick = item is null ? null : (_, slot) => onClick(item, slot);
        itemSlot.SetData(item);
    }
}
