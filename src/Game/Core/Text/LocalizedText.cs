namespace Velmora.Core;

/// <summary>On an object with a text: shows the text of a key, or what code has bound, in the player's language.</summary>
public sealed class LocalizedText : Component
{
    /// <summary>Key of the text that it shows until code binds another one. What no table knows stays as it is written.</summary>
    [Authored] public string key = "";

    /// <summary>Leaves the text alone: something else fills it.</summary>
    [Authored] public bool editorOnly;

    /// <summary>The palette's colour that the text was given last.</summary>
    public string colorKey = "";

    static readonly List<LocalizedText> enabledLocalizedText = [];

    int shownEdition = -1;

    /// <summary>What code has bound; none: the text of its own key.</summary>
    public LocalizedKeyArgs? keyArgs { get; private set; }

    public void SetKeyArgs(LocalizedKeyArgs keyArgs_)
    {
        keyArgs = keyArgs_;
        Show();
    }

    /// <summary>For events in content.</summary>
    [Bindable]
    void ShowKey(string key_) => SetKeyArgs(new(key_));

    public void Format(string key_, params object?[] args_) => SetKeyArgs(new(key_, args_));

    /// <summary>All texts that are switched on are written anew.</summary>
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
