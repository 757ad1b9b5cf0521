namespace Velmora.Ui;

/// <summary>A question or a notice that the player answers before anything else. Each is made anew, filled once, and closes itself.</summary>
public abstract class UIMessageBox : UIBase
{
    /// <summary>What is laid out anew when the text is set; none: the box itself.</summary>
    [Authored] public RectPlacement? layoutGroup;

    protected override UISystem.UIDef.EType Kind => UISystem.UIDef.EType.MessageBox;

    /// <summary>The sizes follow the new text at once.</summary>
    protected void RebuildLayout() => Canvases.RebuildNow(layoutGroup ?? Placement);

    /// <summary>Closes the box, then does what the player has chosen. A second press while it goes does nothing.</summary>
    protected void Answer(Action? then)
    {
        if (nowClose) return;
        Close();
        then?.Invoke();
    }
}
