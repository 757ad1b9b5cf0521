namespace Velmora.Ui;

/// <summary>
/// A typewriter effect, line by line. A click completes the line, the next one starts another. The text must not hold
/// colour tags.
/// </summary>
public sealed class TextTyper : Component, IClicked
{
    const string Hidden = "<color=#00000000>";

    /// <summary>How many letters are typed in a second.</summary>
    [Authored] public float typePerSecond = 10;

    /// <summary>Seconds of rest at the end of each line within a text.</summary>
    [Authored] public float newLineSleep = 0.5f;

    /// <summary>The text that is typed; none = the one on the same object.</summary>
    [Authored] public Text? targetTextUI;

    /// <summary>The sound of each touch.</summary>
    [Authored] public AudioInstance? clickAudioTemplate;

    /// <summary>Called when all lines have been typed.</summary>
    public Action? onComplete;

    /// <summary>Called for a click after the last line.</summary>
    public Action? onCompleteClick;

    string? currentString;
    string[] inputLines = [];
    int cursor, lineCursor;
    float fAccTime;

    Text Target => targetTextUI ?? Object.Get<Text>()!;

    bool IsLineComplete => currentString is null || cursor > currentString.Length;
    bool IsComplete => lineCursor >= inputLines.Length && IsLineComplete;

    public void SetString(string input_)
    {
        inputLines = input_.Replace("\n\n", "\n").Split('\n');
        lineCursor = 0;
        NextLine();
    }

    void NextLine()
    {
        if (lineCursor < inputLines.Length) SetLineString(inputLines[lineCursor++]);
    }

    public void SetLineString(string line_)
    {
        currentString = line_;
        cursor = 0;
        fAccTime = 0;
        Show();
    }

    /// <summary>Shows the text so far. The rest is laid out too, but clear, so that no letter ever moves.</summary>
    void Show()
    {
        string line = currentString ?? "";
        Target.Content = cursor >= line.Length ? line : $"{line[..cursor]}{Hidden}{line[cursor..]}</color>";
    }

    protected override void OnFrame() => Type(Clock.UnscaledFrameTime);

    void Type(float seconds)
    {
        if (IsLineComplete) return;
        fAccTime += seconds;
        for (float fGap = 1 / typePerSecond; fAccTime >= fGap && !IsLineComplete; fAccTime -= fGap) Step();
    }

    void Step()
    {
        Show();
        if (cursor < currentString!.Length && currentString[cursor] == '\n') fAccTime -= newLineSleep;
        cursor++;
        if (IsComplete) onComplete?.Invoke();
    }

    public void OnClicked(PointerData data) => Click();

    public void Click()
    {
        AudioSystem.PlayAudio(clickAudioTemplate);
        if (IsComplete) onCompleteClick?.Invoke();
        else if (IsLineComplete) NextLine();
        else Type(1000);
    }
}
