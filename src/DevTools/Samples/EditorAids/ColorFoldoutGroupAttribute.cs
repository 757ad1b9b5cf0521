namespace Velmora.DevTools;

/// <summary>A hint for tools: the fields with the same path are shown together.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public abstract class InspectorGroupAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>A coloured group that can be folded away. It is enough that one of its fields states the colour.</summary>
public sealed class ColorFoldoutGroupAttribute(string path) : InspectorGroupAttribute(path)
{
    public float R, G, B, A;

    public ColorFoldoutGroupAttribute(string path, float r, float g, float b, float a) : this(path) =>
        (R, G, B, A) = (r, g, b, a);

    /// <summary>Joins another declaration of the same group to this one.</summary>
    public void CombineValuesWith(ColorFoldoutGroupAttribute other)
    {
        R = Math.Max(R, other.R);
        G = Math.Max(G, other.G);
        B = Math.Max(B, other.B);
        A = Math.Max(A, other.A);
    }
}
