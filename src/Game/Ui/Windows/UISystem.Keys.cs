namespace Velmora.Ui;

public sealed partial class UISystem
{
    static readonly UIDef.EType[] fromTop = [UIDef.EType.Tooltip, UIDef.EType.MessageBox, UIDef.EType.Popup, UIDef.EType.Scene];

    /// <summary>What the back key sounds like.</summary>
    [Authored] public AudioInstance? backSound;

    /// <summary>A hidden tooltip is none to the player.</summary>
    SceneObject? TopTooltip
    {
        get
        {
            if (m_uiTooltipRoot) foreach (var tooltip in m_uiTooltipRoot) if (tooltip.Active && !IsLeaving(tooltip)) return tooltip;
            return null;
        }
    }

    protected override void OnFrame()
    {
        SleepWhileEmpty(m_uiPopupRoot);
        SleepWhileEmpty(m_uiMsgBoxRoot);
        if (Input.IsPressed(Key.Escape)) OnESC();
        if (Input.IsPressed(Key.Tab)) SelectNext(back: Input.IsHeld(Key.LeftShift));
    }

    static void SleepWhileEmpty(SceneObject? root)
    {
        if (root is { ChildCount: 0 }) root.Active = false;
    }

    static void SelectNext(bool back)
    {
        if (Selection.Current?.Get<Widget>() is { } widget && (back ? widget.Above : widget.Below) is { } next) Selection.Select(next.Object);
    }

    /// <summary>The back key: it goes to the top window of the highest layer that has one. Without any window it asks whether to quit.</summary>
    public void OnESC()
    {
        foreach (var type in fromTop)
        {
            if ((type == UIDef.EType.Tooltip ? TopTooltip : GetRootTransform(type)?.LastChild) is not { } window) continue;
            AudioSystem.PlayAudio(backSound);
            window.Get<UIBase>()?.OnESC();
            return;
        }
        ShowQuitMsgBox();
    }

    public void ShowQuitMsgBox() => ShowMsgBox<UIMessageBox_YesNo>("UIMessageBox_YesNo")?.SetData(new("MsgBox:AppQuit"), Runtime.Quit, null);
}
