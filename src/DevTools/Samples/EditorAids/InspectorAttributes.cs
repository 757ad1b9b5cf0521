namespace Velmora.DevTools;

/// <summary>A hint for tools on how to show a field. The game does not read it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class InspectorAttribute : Attribute;

/// <summary>A hint for tools: the number is shown as the flags of an enumeration.</summary>
public sealed class BitMaskAttribute(Type type) : InspectorAttribute
{
    public Type propType { get; } = type;
}

/// <summary>A hint for tools: the text names a folder for things of that type.</summary>
public sealed class FolderStringAttribute(Type type) : InspectorAttribute
{
    public Type propType { get; } = type;
}

/// <summary>A hint for tools: labels for the values of an enumeration.</summary>
public sealed class DisplayEnumAttribute(string[] names) : InspectorAttribute
{
    public string[] Names { get; } = names;
}

/// <summary>A hint for tools: labels for the two axes of a vector.</summary>
public sealed class ColorPaletteTextEffectAttribute(string nameX, string nameY) : InspectorAttribute
{
    public ColorPaletteTextEffectAttribute() : this("X", "Y") { }

    public string nameX { get; } = nameX;
    public string nameY { get; } = nameY;
}
