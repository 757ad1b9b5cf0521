using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Rolls one ability of a piece of equipment anew.</summary>
public sealed class UIPopup_NewItemAbility : UIPopup
{
    public DB_Item? itemEquip { get; private set; }

    public void SetEquipData(DB_Item equip) => itemEquip = equip;
}
