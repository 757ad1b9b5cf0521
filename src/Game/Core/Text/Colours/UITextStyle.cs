namespace Velmora.Core;

/// <summary>Copies the style of a shared text to the text on its object.</summary>
public sealed class UITextStyle : Component
{
    /// <summary>The object below which the shared texts stand.</summary>
    [Authored] public SceneObject? styleRoot;

    /// <summary>The path of the text whose style is copied, as in "Window/Title".</summary>
    [Authored] public string path = "";

    protected override void OnCreated() => Apply();

    public void Apply()
    {
        if (!styleRoot) return;
        if (styleRoot.Find(path) is not { } found)
        {
            Debug.LogError($"{styleRoot.Name}에서 {path}를 찾을 수 없음");
            return;
        }
        if (found.Get<Text>() is not { } style || Object.Get<Text>() is not { } text) return;
        text.Colour = style.Colour;
        text.Font = style.Font;
        text.Style = style.Style;
        text.FontSize = style.FontSize;

        TextShadow? shadow = null;
        TextOutline? outline = null;
        style.GetShadowOulineComponent(ref shadow, ref outline);
        text.SetEffect<TextOutline>(outline is null ? null : (outline.Colour, outline.Distance));
        text.SetEffect<TextShadow>(shadow is null ? null : (shadow.Colour, shadow.Distance));
    }
}
