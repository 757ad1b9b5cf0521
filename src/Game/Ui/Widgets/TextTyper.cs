namespace Velmora.Ui;

/// <summary>Types a text letter by letter, line by line. A touch shows the whole line, the next one begins another. The text holds no colours.</summary>
public sealed class TextTyper : Component, IClicked
{
    const string Hidden = "<color=#00000000>";

    [Authored] public float typePerSecond = 10;

    /// <summary>Seconds of rest at the end of each line inside a text.</summary>
    [Authored] public float newLineSleep = 0.5f;

    /// <summary>None: the text on the same object.</summary>
    [Authored] public Text? targetTextUI;

    /// <summary>Played by each touch.</summary>
    [Authored] public AudioInstance? clickAudioTemplate;

    /// <summary>All lines have been typed.</summary>
    public Action? onComplete;

    /// <summary>A touch after that.</summary>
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
        (inputLines, lineCursor) = (input_.Replace("\n\n", "\n").Split('\n'), 0);
        NextLine();
    }

    void NextLine()
    {
        if (lineCursor < inputLines.Length) SetLineString(inputLines[lineCursor++]);
    }

    public void SetLineString(string line_)
    {
        (currentString, cursor, fAccTime) = (line_, 0, 0);
        Show();
    }

    /// <summary>What is still to come takes its room already, so that no letter ever moves.</summary>
    void Show() => Target.Content = cursor >= currentString!.Length ? currentString : $"{currentString[..cursor]}{Hidden}{currentString[cursor..]}</color>";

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
