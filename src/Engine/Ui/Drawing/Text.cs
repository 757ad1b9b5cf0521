using System.Numerics;

namespace Velmora.Engine;

public enum FontStyle { Normal, Bold }

/// <summary>
/// A text in the widget's rectangle, on the screen or in the world. Round outlines and hard shadows come from <see cref="TextOutline"/>
/// and <see cref="TextShadow"/> on the same object.
/// </summary>
public class Text : Graphic, ISized
{
    /// <summary>What it says.</summary>
    [field: Authored("text")] public string Content { get; set => Change(ref field, value ?? ""); } = "";

    /// <summary>Height of the letters' line in canvas units.</summary>
    [field: Authored("size")] public float FontSize { get; set => Change(ref field, value); } = 28;

    /// <summary>Bold for nearly everything, normal for long descriptions.</summary>
    [field: Authored("style")] public FontStyle Style { get; set => Change(ref field, value); } = FontStyle.Bold;

    /// <summary>Place of the lines in the rectangle.</summary>
    [field: Authored("alignment")] public Alignment Alignment { get; set => Change(ref field, value); } = Alignment.MiddleCentre;

    /// <summary>Begins a new line where the rectangle ends.</summary>
    [field: Authored("wraps")] public bool Wraps { get; set => Change(ref field, value); } = true;

    /// <summary>From line to line, in sizes.</summary>
    [field: Authored("lineHeight")] public float LineHeight { get; set => Change(ref field, value); } = 1.2f;

    /// <summary>Takes the largest size between the two limits at which everything fits.</summary>
    [field: Authored("bestFit")] public bool BestFit { get; set => Change(ref field, value); }

    /// <summary>Lower limit of the best fit.</summary>
    [field: Authored("minSize")] public float MinSize { get; set => Change(ref field, value); } = 20;

    /// <summary>Upper limit of the best fit.</summary>
    [field: Authored("maxSize")] public float MaxSize { get; set => Change(ref field, value); } = 40;

    /// <summary>Reads colour marks: &lt;color=#RRGGBB&gt;…&lt;/color&gt;. Off for what players write.</summary>
    [field: Authored("rich")] public bool IsRich { get; set => Change(ref field, value); } = true;

    /// <summary>The size that the text wants: its longest line without wrapping, and its height in the present width.</summary>
    public Vector2 PreferredSize => new(Preferred(Axis.Horizontal), Preferred(Axis.Vertical));

    public float Preferred(Axis axis) => 0;
}
