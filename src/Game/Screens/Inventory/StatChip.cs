using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One of the hero's numbers. It counts to a new value, while the difference floats up from it.</summary>
public sealed class StatChip : UiComponent
{
    [Authored] public CountedText number = null!;

    /// <summary>The text with the difference. It plays when it is switched on, and switches itself off.</summary>
    [Authored] public Text difference = null!;

    long shown;

    /// <param name="tellsChange">
    /// The difference floats up. If not, only the number changes, as for another hero.
    /// </param>
    public void Show(long value, bool tellsChange)
    {
        long gain = value - shown;
        shown = value;
        number.Show(value);
        if (!tellsChange || gain == 0) return;
        difference.ShowNumber(gain, before: gain > 0 ? "+" : "", grouped: true);
        difference.Colour = gain > 0 ? TextColours.GainOnNight : TextColours.LackOnNight;
        difference.Object.Reactivate();
    }
}
