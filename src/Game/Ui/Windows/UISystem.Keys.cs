namespace Velmora.Ui;

// What Esc and Tab do, and which window has the keyboard focus.
public sealed partial class UISystem
{
    static readonly UIDef.EType[] fromTop = [UIDef.EType.MessageBox, UIDef.EType.Popup, UIDef.EType.Scene];
    static readonly UIDef.EType[] belowBoxes = [UIDef.EType.Popup, UIDef.EType.Scene];

    /// <summary>The sound of the back key.</summary>
    [Authored] public AudioInstance? backSound;

    /// <summary>The window that has the keyboard focus; kept to notice when another one comes to the top.</summary>
    UIBase? focusedWindow;

    /// <summary>The tooltip that is visible; none if there is none.</summary>
    SceneObject? TopTooltip
    {
        get
        {
            if (!m_uiTooltipRoot) return null;
            foreach (var tooltip in m_uiTooltipRoot)
                if (tooltip.Active && !IsLeaving(tooltip)) return tooltip;
            return null;
        }
    }

    /// <summary>The top window of the highest layer that has one, without tooltips and closing windows.</summary>
    UIBase? TopWindow => TopOf(fromTop);

    /// <summary>The window over which message boxes appear; none = they lie over the page.</summary>
    public UIBase? WindowBelowBoxes => TopOf(belowBoxes);

    UIBase? TopOf(UIDef.EType[] layers)
    {
        foreach (var type in layers)
            if (GetRootTransform(type) is { } root && Top(root) is { } window) return window.Get<UIBase>();
        return null;
    }

    /// <summary>Whether no window lies over that object.</summary>
    public bool IsUncovered(SceneObject part) => TopWindow is not { } top || part.IsBelow(top.Object);

    protected override void OnFrame()
    {
        DeactivateIfEmpty(m_uiPopupRoot);
        DeactivateIfEmpty(m_uiMsgBoxRoot);
        if (Input.IsPressed(Key.Escape) && !UIScene_RewardAds.IsRunning) OnESC();
        if (Input.IsPressed(Key.Tab)) KeyNavigation.SelectNext(back: IsShiftHeld);
    }

    static bool IsShiftHeld => Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift);

    static void DeactivateIfEmpty(SceneObject? root)
    {
        if (root is { ChildCount: 0 }) root.Active = false;
    }

    /// <summary>Gives the focus to the top window, late in the frame: a new window has been filled by then.</summary>
    protected override void OnLate()
    {
        var top = TopWindow;
        if (!ReferenceEquals(top, focusedWindow))
        {
            focusedWindow = top;
            KeyNavigation.Enter(top?.Object, resumeAt: top?.LastFocus);
        }
        if (top is not null && Selection.Current is { } focus && focus.IsBelow(top.Object)) top.LastFocus = focus;
    }

    /// <summary>The back key: closes an open list, else a guide or the top window, else asks whether to quit.</summary>
    public void OnESC()
    {
        if (DropDown.Opened is { } dropDown && KeyNavigation.IsInScope(dropDown.Object))
        {
            dropDown.Close();
        }
        else if (UIGuideFocus.Instance is { HasKeys: true } guide)
        {
            // Closing the window below would leave the guide waiting for a control that has gone.
            if (InputLock.Above(guide.Object) is null) guide.ForceEnd();
        }
        else if (BackKeyTarget() is { } window)
        {
            if (InputLock.Above(window) is not null) return;
            AudioSystem.PlayAudio(backSound);
            window.Get<UIBase>()?.OnESC();
        }
        else ShowQuitMsgBox();
    }

    /// <summary>
    /// The window that the back key closes. One that is closing counts
    /// too, so that a hasty second Esc does not close the one below.
    /// </summary>
    SceneObject? BackKeyTarget()
    {
        if (TopTooltip is { } tooltip) return tooltip;
        foreach (var type in fromTop)
            if (GetRootTransform(type)?.LastChild is { } window) return window;
        return null;
    }

    public void ShowQuitMsgBox() =>
        ShowMsgBox<UIMessageBox_YesNo>()?.SetData(new("MsgBox:AppQuit"), Runtime.Quit, null);
}
