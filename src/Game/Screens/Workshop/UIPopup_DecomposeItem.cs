using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Takes equipment apart.</summary>
public sealed class UIPopup_DecomposeItem : UIPopup
{
    readonly List<DB_Item> listTargetItems = [];

    public void ShowDecomposeGroup() => listTargetItems.Clear();

    public void SetConfirmData(DB_Item item, Action? onRun) => listTargetItems.Add(item);
}
