using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// Opens the common message boxes. The back key and a click beside a box close it without an answer: then only
/// "onDismissed" runs. The result is null only if the window table lacks the box.
/// </summary>
public static class MessageBoxes
{
    /// <summary>Whether any box is open. Those that are closing don't count.</summary>
    public static bool IsAnyOpen => UISystem.Instance.GetChildCount(UISystem.UIDef.EType.MessageBox) > 0;

    public static UIMessageBox_OK? Tell(LocalizedKeyArgs text, Action? onOK = null, Action? onDismissed = null)
    {
        var box = UISystem.Instance.ShowMsgBox<UIMessageBox_OK>();
        box?.SetData(text, onOK);
        box?.onDismissed = onDismissed;
        return box;
    }

    /// <summary>
    /// Shows a notice that the player doesn't expect, so that it waits for a pause even right after a click. What has to
    /// follow does so however he closes it.
    /// </summary>
    public static void Announce(LocalizedKeyArgs text, Action? then = null) =>
        Tell(text, then, then)?.Object.Get<HasteGuard>()!.Raise();

    public static UIMessageBox_YesNo? Ask(
        LocalizedKeyArgs question, Action? onYes, Action? onNo = null, Action? onDismissed = null)
    {
        var box = UISystem.Instance.ShowMsgBox<UIMessageBox_YesNo>();
        box?.SetData(question, onYes, onNo);
        box?.onDismissed = onDismissed;
        return box;
    }

    /// <summary>Asks before something is paid. Enter says yes to a price in gems only while "Yes" is framed.</summary>
    public static void AskToPay(Cost price, LocalizedKeyArgs question, Action onYes)
    {
        if (Ask(question, onYes) is { } box) box.btnYes.Object.GetOrAdd<PriceTag>().Cost = price;
    }

    /// <summary>Shows a notice above some items. Its action follows however the player closes it.</summary>
    public static UIMessageBox_ItemSlotGrid_YesNo? WithItems(string text, IReadOnlyList<DB_Item> items, Action? then)
    {
        var box = UISystem.Instance.ShowMsgBox<UIMessageBox_ItemSlotGrid_YesNo>();
        box?.SetNotice(text, items, then);
        return box;
    }
}
