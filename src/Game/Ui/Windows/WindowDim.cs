namespace Velmora.Ui;

/// <summary>On the dimmed screen behind a window: a click there does what the back key does.</summary>
public sealed class WindowDim : Component, IPressed, IClicked
{
    /// <summary>The press has only hidden a tooltip.</summary>
    bool hadTooltip;

    public void OnPressed(PointerData data) => hadTooltip = UISystem.HasInstance() && UISystem.Instance.HasTooltip();

    public void OnCancelled(PointerData data) { }

    public void OnClicked(PointerData data)
    {
        // The frame also serves panels that are no windows, such as the terms: those can't be dismissed.
        if (hadTooltip || Object.Parent?.Get<UIBase>() is not { } window) return;
        if (UISystem.HasInstance()) AudioSystem.PlayAudio(UISystem.Instance.backSound);
        window.OnESC();
    }
}
