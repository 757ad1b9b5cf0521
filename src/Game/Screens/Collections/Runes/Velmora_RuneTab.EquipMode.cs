using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// The mode in which a rune is held while the player picks its slot. The screen picks the slot by itself, so nothing
// turns the mode on, and the template hides its widgets.
public sealed partial class Velmora_RuneTab
{
    [Authored] public UIComponent_ItemSlot selectedRune = null!;

    public static bool IsEquipMode => selectedItemData is not null;
    public static DB_Item? selectedItemData => held.Value;
    static readonly PerRun<DB_Item?> held = new();

    [Bindable]
    public void OnCancelEquip()
    {
        held.Value = null;
        selectedRune.MakeEmpty();
    }
}
