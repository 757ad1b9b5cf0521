namespace Velmora.Ui;

/// <summary>On a text: shows a number, and counts up or down to the next one.</summary>
public sealed class CountedText : Component
{
    /// <summary>Seconds that it counts.</summary>
    [Authored] public float time = 0.6f;

    /// <summary>How a number is written.</summary>
    public Func<double, string> format = number => number.ToString("N0");

    double? goal;
    double from, shown;
    float passed;

    /// <summary>The first number is shown at once, without counting.</summary>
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

    /// <summary>Hiding it skips the rest of the count.</summary>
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
