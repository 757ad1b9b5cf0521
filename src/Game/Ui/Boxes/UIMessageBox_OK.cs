namespace Velmora.Ui;

/// <summary>A notice.</summary>
public sealed class UIMessageBox_OK : UIMessageBox
{
    [Authored] public Button? btnOK;

    /// <summary>The message.</summary>
    [Authored] public Text? textDesc;

    public void SetData(LocalizedKeyArgs arg, Action? onOK_ = null)
    {
        textDesc!.SetKeyArgs(arg);
        btnOK!.Click.Listen(() => Answer(onOK_));
        RebuildLayout();
    }
}
