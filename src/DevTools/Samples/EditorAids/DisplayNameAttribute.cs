namespace Velmora.DevTools;

/// <summary>A hint for tools: a label for the field, in a colour of its own unless that is clear.</summary>
public sealed class DisplayNameAttribute(string name) : InspectorAttribute
{
    public DisplayNameAttribute(string name, float r, float g, float b) : this(name) => color = new(r, g, b);

    /// <param name="colorName">As in "Color.red", in exactly that case. Any other text gives no colour.</param>
    public DisplayNameAttribute(string name, string colorName) : this(name) => color = ColourNamed(colorName);

    public string Name { get; } = name;
    public Colour color { get; } = Colour.Clear;

    static Colour ColourNamed(string name) => name switch
    {
        "Color.red" => new(1, 0, 0),
        "Color.green" => new(0, 1, 0),
        "Color.blue" => new(0, 0, 1),
        "Color.white" => Colour.White,
        "Color.black" => Colour.Black,
        "Color.yellow" => Colour.FromBytes(255, 235, 4),
        "Color.cyan" => new(0, 1, 1),
        "Color.magenta" => new(1, 0, 1),
        "Color.gray" or "Color.grey" => new(0.5f, 0.5f, 0.5f),
        _ => Colour.Clear,
    };
}
