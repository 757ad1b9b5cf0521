namespace Velmora.Ui;

/// <summary>The colours in which code writes gains and shortages. Each ground has its own.</summary>
public static class TextColours
{
    public static readonly Colour
        Ink = Colour.FromBytes(34, 28, 68),
        NoteOnPaper = Colour.FromBytes(122, 106, 140),
        GainOnPaper = Colour.FromBytes(31, 128, 56),
        LackOnPaper = Colour.FromBytes(194, 52, 76),
        GainOnNight = Colour.FromBytes(124, 240, 142),
        HintOnNight = Colour.FromBytes(198, 203, 255),
        LackOnNight = Colour.FromBytes(255, 122, 138);

    /// <summary>The colour of a difference on paper: green above zero, red below.</summary>
    public static Colour OfDifference(float difference) =>
        difference > 0 ? GainOnPaper : difference < 0 ? LackOnPaper : NoteOnPaper;
}
