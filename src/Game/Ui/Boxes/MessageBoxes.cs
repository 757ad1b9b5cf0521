using Velmora.Data;

namespace Velmora.Ui;

/// <summary>Opens the common message boxes. The result is null only if the window table lacks the box.</summary>
public static class MessageBoxes
{
    /// <summary>Also one that is closing. The back key closes a box without calling any of its actions.</summary>
    public static bool IsAnyOpen => UISystem.Instance.GetChildCount(UISystem.UIDef.EType.MessageBox) > 0;

    public static UIMessageBox_OK? Tell(LocalizedKeyArgs text, Action? onOK = null)
    {
        var box = UISystem.Instance.ShowMsgBox<UIMessageBox_OK>("UIMessageBox_OK");
        box?.SetData(text, onOK);
        return box;
    }

    public static UIMessageBox_YesNo? Ask(LocalizedKeyArgs question, Action? onYes, Action? onNo = null)
    {
        var box = UISystem.Instance.ShowMsgBox<UIMessageBox_YesNo>("UIMessageBox_YesNo");
        box?.SetData(question, onYes, onNo);
        return box;
    }

    /// <summary>A notice above some items. Unlike the other boxes, it runs its action on the back key too.</summary>
    public static UIMessageBox_ItemSlotGrid_YesNo? WithItems(string text, IReadOnlyList<DB_Item> items, Action? then)
    {
        var box = UISystem.Instance.ShowMsgBox<UIMessageBox_ItemSlotGrid_YesNo>("UIMessageBox_ItemSlotGrid_YesNo");
        box?.SetNotice(text, items, then);
        return box;
    }
}
