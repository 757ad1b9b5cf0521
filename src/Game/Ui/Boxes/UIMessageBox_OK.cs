namespace Velmora.Ui;

/// <summary>A message box with a notice.</summary>
public sealed class UIMessageBox_OK : UIMessageBox
{
    [Authored] public Button btnOK = null!;

    /// <summary>The text of the notice.</summary>
    [Authored] public Text textDesc = null!;

    Action? onOK;

    protected override IEnumerable<Button?> Answers => [btnOK];

    public void SetData(LocalizedKeyArgs arg, Action? onOK_ = null)
    {
        onOK = onOK_;
        textDesc.SetKeyArgs(arg);
        btnOK.Click.Listen(OnOK);
        RebuildLayout();
    }

    public void OnOK() => Answer(onOK);
}
