namespace Velmora.Ui;

/// <summary>A stat line with its value before and after an upgrade.</summary>
public sealed class UIComponent_StatUpgrade : UiComponent
{
    [Authored] public Text textStatName = null!, textOld = null!, textNew = null!;

    /// <summary>The arrow between the old value and the new one.</summary>
    [Authored] public SceneObject imageArrow = null!;

    public void SetData(string nameKey, string oldText, string newText)
    {
        textStatName.SetKey(nameKey);
        textOld.Content = oldText;
        textNew.Content = newText;
    }

    /// <summary>Shows a stat that does not change: one value, no arrow.</summary>
    public void SetData(string nameKey, string text)
    {
        SetData(nameKey, text, "");
        textNew.Object.Active = imageArrow.Active = false;
    }
}
