using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Raises a piece of equipment by one grade.</summary>
public sealed class Velmora_EquipGradeUp : UIPopup
{
    public DB_Item? itemData { get; private set; }

    public void SetData(DB_Item item) => itemData = item;
}
