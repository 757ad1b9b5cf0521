namespace Velmora.Engine;

/// <summary>The names of the layers in a game. The package keeps its own at "Resources/Layers".</summary>
public sealed class LayerNames : DataAsset, IChecked
{
    /// <summary>The names of the layers on which objects can be; "Default" need not be among them.</summary>
    [Authored] public List<string> layers = [];

    /// <summary>The layers that each layer reports contacts with. An entry counts in both directions.</summary>
    [Authored] public Dictionary<string, List<string>> contacts = [];

    /// <summary>
    /// The sorting layers of canvases and renderers, in the order in which they are drawn, from back to front.
    /// </summary>
    [Authored] public List<string> drawing = [];

    internal void Apply()
    {
        foreach (var layer in layers) Layers.Define(layer);
        foreach (var (layer, others) in contacts)
            foreach (var other in others) Layers.LetMeet(Layers.Define(layer), Layers.Define(other));
        SortingLayers.Define(drawing.ToArray());
    }

    public IEnumerable<string> FindMistakes() =>
        from name in contacts.Keys.Concat(contacts.Values.SelectMany(others => others)).Except(layers)
        select $"contacts name \"{name}\", which is no layer{Mistakes.Hint(name, layers)}";
}
