namespace Velmora.Ui;

/// <summary>Shows the overlay that highlights the target widget of a task-list guide.</summary>
public sealed class UIManager : MonoSingleton<UIManager>
{
    ZBeginnerGuidePopUp? compGuidePopUp;

    /// <summary>Raised when the player touches the dark part of the screen.</summary>
    public event Action? OnClickAny;

    public void SetGuideTarget(RectPlacement widget)
    {
        if (!compGuidePopUp) CreatePopUp();
        if (!compGuidePopUp) return;
        compGuidePopUp.rectTarget = widget;
        compGuidePopUp.Object.Active = true;
        compGuidePopUp.Object.MoveToLast();
    }

    void CreatePopUp()
    {
        var template = ResourceManager.LoadOrCache<ZBeginnerGuidePopUp>("Resources/UI/GuidePopUp", true);
        if (template is null) return;
        compGuidePopUp = template.Copy(ZBeginnerGuideManager.GetGUIRoot());
        compGuidePopUp.Clicked = () => OnClickAny?.Invoke();
    }

    public void HideGuideUI() => compGuidePopUp.SetVisible(false);
}
