namespace Velmora.Screens;

/// <summary>A stat, and what becomes of it.</summary>
public sealed class UIComponent_StatUpgrade : UiComponent
{
    [Authored] public Text textStatName = null!, textOld = null!, textNew = null!;

    /// <summary>Between the old value and the new one.</summary>
    [Authored] public SceneObject imageArrow = null!;

    public void SetData(string nameKey, string oldText, string newText)
    {
        textStatName.SetKey(nameKey);
        (textOld.Content, textNew.Content) = (oldText, newText);
    }

    /// <summary>It stays as it is.</summary>
    public void SetData(string nameKey, string text)
    {
        SetData(nameKey, text, "");
        textNew.Object.Active = imageArrow.Active = false;
    }
}
