namespace Velmora.Ui;

/// <summary>A question. The back key leaves it without an answer.</summary>
public sealed class UIMessageBox_YesNo : UIMessageBox
{
    [Authored] public Button? btnYes;

    /// <summary>May be missing: then there is only one way on.</summary>
    [Authored] public Button? btnNo;

    /// <summary>The question.</summary>
    [Authored] public Text? textDesc;

    public void SetData(LocalizedKeyArgs arg, Action? onYes_, Action? onNo_ = null)
    {
        textDesc!.SetKeyArgs(arg);
        btnYes!.Click.Listen(() => Answer(onYes_));
        btnNo.OrNone()?.Click.Listen(() => Answer(onNo_));
        RebuildLayout();
    }

    /// <summary>With answers of its own in place of yes and no.</summary>
    public void SetData(LocalizedKeyArgs arg, LocalizedKeyArgs YesText, LocalizedKeyArgs noText, Action? onYes_, Action? onNo_ = null)
    {
        btnYes!.Object.GetBelow<Text>()?.SetKeyArgs(YesText);
        btnNo.OrNone()?.Object.GetBelow<Text>()?.SetKeyArgs(noText);
        SetData(arg, onYes_, onNo_);
    }
}
