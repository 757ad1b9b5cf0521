namespace Velmora.Ui;

/// <summary>A message box with a question. The back key leaves it without an answer.</summary>
public sealed class UIMessageBox_YesNo : UIMessageBox
{
    [Authored] public Button btnYes = null!;

    /// <summary>The button for No; none = Yes is the only answer.</summary>
    [Authored] public Button? btnNo;

    /// <summary>The text of the question.</summary>
    [Authored] public Text textDesc = null!;

    Action? onYes, onNo;

    protected override IEnumerable<Button?> Answers => [btnNo, btnYes];

    public void SetData(LocalizedKeyArgs arg, Action? onYes_, Action? onNo_ = null)
    {
        onYes = onYes_;
        onNo = onNo_;
        textDesc.SetKeyArgs(arg);
        btnYes.Click.Listen(OnYes);
        btnNo?.Click.Listen(OnNo);
        RebuildLayout();
    }

    /// <summary>Fills the box with other labels than "Yes" and "No".</summary>
    public void SetData(
        LocalizedKeyArgs arg, LocalizedKeyArgs YesText, LocalizedKeyArgs noText, Action? onYes_, Action? onNo_ = null)
    {
        btnYes.Object.GetBelow<Text>()?.SetKeyArgs(YesText);
        btnNo?.Object.GetBelow<Text>()?.SetKeyArgs(noText);
        SetData(arg, onYes_, onNo_);
    }

    public void OnYes() => Answer(onYes);
    public void OnNo() => Answer(onNo);
}
