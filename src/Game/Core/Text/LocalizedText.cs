namespace Velmora.Core;

/// <summary>On an object with a text: shows the text of a key, or what code has bound, in the player's language.</summary>
public sealed class LocalizedText : Component
{
    /// <summary>Key of the text that it shows until code binds another one.</summary>
    [Authored] public string key = "";

    /// <summary>Leaves the text alone: something else fills it.</summary>
    [Authored] public bool editorOnly;

    /// <summary>The palette's colour that the text was given last.</summary>
    public string colorKey = "";

    static readonly List<LocalizedText> enabledLocalizedText = [];

    LocalizedKeyArgs? keyArgs;
    int shownEdition = -1;

    public void SetKeyArgs(LocalizedKeyArgs keyArgs_)
    {
        keyArgs = keyArgs_;
        Show();
    }

    public void Format(string key_, params object?[] args_) => SetKeyArgs(new(key_, args_));

    /// <summary>All texts that are switched on are written anew.</summary>
    public static void OnLanguageChange()
    {
        foreach (var text in enabledLocalizedText) text.Show();
    }

    protected override void OnCreated() => SetKeyArgs(keyArgs ?? new(key));

    protected override void OnEnabled()
    {
        enabledLocalizedText.Add(this);
        // The language may have changed behind a closed window.
        if (shownEdition != StringManager.Edition) Show();
    }

    protected override void OnDisabled() => enabledLocalizedText.Remove(this);

    void Show()
    {
        if (editorOnly || keyArgs is null || Object.Get<Text>() is not { } text) return;
        text.Content = keyArgs.ToString();
        shownEdition = StringManager.Edition;
    }
}
