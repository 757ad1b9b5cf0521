namespace Velmora.Engine;

/// <summary>The layers of a game. The package keeps its own at "Resources/Layers".</summary>
public sealed class LayerNames : DataAsset, IChecked
{
    /// <summary>Names of the layers that objects are on; "Default" need not be among them.</summary>
    [Authored] public List<string> layers = [];

    /// <summary>
    /// The collision matrix: each layer reports contacts with those listed for it, in both directions.
    /// </summary>
    [Authored] public Dictionary<string, List<string>> contacts = [];

    /// <summary>The order in which canvases and renderers are drawn, from back to front.</summary>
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
        select $"contacts name \"{name}\", which is no layer{Problems.Hint(name, layers)}";
}
