namespace Velmora.Ui;

/// <summary>Opens the two common message boxes. The result is null only if the window table lacks the box.</summary>
public static class MessageBoxes
{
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
}
