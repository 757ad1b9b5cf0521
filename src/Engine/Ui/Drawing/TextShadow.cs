using System.Numerics;

namespace Velmora.Engine;

/// <summary>A hard shadow of the text on the same object, its outline included.</summary>
public class TextShadow : UiComponent
{
    [field: Authored("colour")] public Colour Colour { get; set; } = new(0.133f, 0.11f, 0.267f);

    /// <summary>Way of the shadow in canvas units; for an outline its width.</summary>
    [field: Authored("distance")] public Vector2 Distance { get; set; } = new(0, -3);
}

/// <summary>A round outline about the text on the same object.</summary>
public class TextOutline : TextShadow
{
    public TextOutline() => Distance = new(3);
}
