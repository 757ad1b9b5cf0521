namespace Velmora.Ui;

/// <summary>On a text: shows a number, and counts up or down to the next one.</summary>
public sealed class CountedText : Component
{
    /// <summary>Seconds that the text takes to count to a new number.</summary>
    [Authored] public float time = 0.6f;

    /// <summary>Turns a number into the text that shows it.</summary>
    public Func<double, string> format = number => number.ToString("N0");

    double? goal;
    double from, shown;
    float passed;

    /// <summary>Counts to a number. The first one is shown at once.</summary>
    public void Show(double number)
    {
        if (number == goal) return;
        (from, passed) = goal is null ? (number, time) : (shown, 0f);
        goal = number;
        Write(passed < time ? from : number);
    }

    /// <summary>Shows the number without counting.</summary>
    public void Jump(double number)
    {
        goal = null;
        Show(number);
    }

    protected override void OnFrame()
    {
        if (goal is not { } number || shown == number) return;
        passed += Clock.UnscaledFrameTime;
        Write(passed < time ? from + (number - from) * Ease.CubicOut.At(passed / time) : number);
    }

    /// <summary>Skips the rest of the count, since the text is hidden.</summary>
    protected override void OnDisabled()
    {
        if (goal is { } number) Write(number);
    }

    void Write(double number)
    {
        shown = number;
        Object.Get<Text>()!.Content = format(number);
    }
}
