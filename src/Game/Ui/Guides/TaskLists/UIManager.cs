namespace Velmora.Ui;

/// <summary>Shows what the guides that are written as lists mean.</summary>
public sealed class UIManager : MonoSingleton<UIManager>
{
    ZBeginnerGuidePopUp? compGuidePopUp;

    /// <summary>A touch on the dark part of the screen.</summary>
    public event Action? OnClickAny;

    public void SetGuideTarget(RectPlacement widget)
    {
        if (!compGuidePopUp && ResourceManager.LoadOrCache<ZBeginnerGuidePopUp>("Resources/UI/GuidePopUp", true) is { } template)
            (compGuidePopUp = template.Copy(ZBeginnerGuideManager.GetGUIRoot())).Clicked = () => OnClickAny?.Invoke();
        if (!compGuidePopUp) return;
        compGuidePopUp.rectTarget = widget;
        compGuidePopUp.Object.Active = true;
        compGuidePopUp.Object.MoveToLast();
    }

    public void HideGuideUI()
    {
        compGuidePopUp.SetVisible(false);
    }
}
