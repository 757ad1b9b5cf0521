namespace Velmora.Engine;

/// <summary>Easing curves from 0 to 1: linear, with a soft start or end, or with an overshoot.</summary>
public enum Ease { Linear, QuadIn, CubicIn, CubicOut, CubicInOut, BackIn, BackOut }

public static class Easing
{
    /// <summary>How far BackIn and BackOut swing beyond the end: this number gives about a tenth of the way.</summary>
    const float Overshoot = 1.70158f;

    /// <param name="part">The part of the time that has passed, 0 to 1.</param>
    public static float At(this Ease ease, float part) => ease switch
    {
        Ease.QuadIn => part * part,
        Ease.CubicIn => part * part * part,
        Ease.CubicOut => 1 - Ease.CubicIn.At(1 - part),
        Ease.CubicInOut => part < 0.5f ? Ease.CubicIn.At(2 * part) / 2 : 1 - Ease.CubicIn.At(2 - 2 * part) / 2,
        Ease.BackIn => part * part * ((Overshoot + 1) * part - Overshoot),
        Ease.BackOut => 1 - Ease.BackIn.At(1 - part),
        _ => part,
    };
}
