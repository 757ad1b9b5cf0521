namespace Velmora.Core;

/// <summary>
/// On an object with a text: shows the text of a key, or what code has bound, in the player's language.
/// </summary>
public sealed class LocalizedText : Component
{
    /// <summary>
    /// The key of the text that is shown until code sets another. With an unknown key the authored text stays.
    /// </summary>
    [Authored] public string key = "";

    /// <summary>This component leaves the text alone, since something else fills it.</summary>
    [Authored] public bool editorOnly;

    /// <summary>The name of the palette's colour that the text was given last.</summary>
    public string colorKey = "";

    static readonly List<LocalizedText> enabledLocalizedText = [];

    int shownEdition = -1;

    /// <summary>The text that code has set; null = the text of "key" is shown.</summary>
    public LocalizedKeyArgs? keyArgs { get; private set; }

    public void SetKeyArgs(LocalizedKeyArgs keyArgs_)
    {
        keyArgs = keyArgs_;
        Show();
    }

    public void Format(string key_, params object?[] args_) => SetKeyArgs(new(key_, args_));

    /// <summary>Refreshes all enabled texts.</summary>
    public static void OnLanguageChange()
    {
        foreach (var text in enabledLocalizedText) text.Show();
    }

    protected override void OnEnabled()
    {
        enabledLocalizedText.Add(this);
        // The language may have changed behind a closed window.
        if (shownEdition != StringManager.Edition) Show();
    }

    protected override void OnDisabled() => enabledLocalizedText.Remove(this);

    void Show()
    {
        if (editorOnly || Object.Get<Text>() is not { } text) return;
        shownEdition = StringManager.Edition;
        if (keyArgs is not null) text.Content = keyArgs.ToString();
        else if (StringManager.Instance.GetString(key) is { Length: > 0 } known) text.Content = known;
    }
}
