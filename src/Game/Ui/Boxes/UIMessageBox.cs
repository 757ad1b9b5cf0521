namespace Velmora.Ui;

/// <summary>A modal question or notice. Each box is a new copy, is filled once, and closes itself.</summary>
public abstract class UIMessageBox : UIBase
{
    /// <summary>The rectangle that is laid out again when the text is set; none = the box itself.</summary>
    [Authored] public RectPlacement? layoutGroup;

    /// <summary>Called when the player closes the box without an answer: by the back key or a click beside.</summary>
    public Action? onDismissed;

    protected override UISystem.UIDef.EType Kind => UISystem.UIDef.EType.MessageBox;

    /// <summary>The buttons that answer the box.</summary>
    protected abstract IEnumerable<Button?> Answers { get; }

    public override void OnESC() => Answer(onDismissed);

    /// <summary>
    /// Fits the box to its new text at once, and moves it to where its answers cover no button that spends.
    /// </summary>
    protected void RebuildLayout()
    {
        Canvases.RebuildNow(layoutGroup ?? Placement);
        List<Button> answers = [.. Answers.OfType<Button>().Where(static answer => answer.IsOn)];
        ClearHeight.Seek(PanelOf(answers[0]), answers, PriceTag.ButtonsIn(UISystem.Instance.WindowBelowBoxes));
    }

    /// <summary>The part of the box that holds the answer and all else but the dimmed screen.</summary>
    RectPlacement PanelOf(Button answer)
    {
        var part = answer.Object;
        while (part.Parent != Object) part = part.Parent!;
        return (RectPlacement)part.Placement;
    }

    /// <summary>Closes the box and runs the chosen action. A second answer while it closes is ignored.</summary>
    protected void Answer(Action? then)
    {
        if (nowClose) return;
        Close();
        then?.Invoke();
    }
}
