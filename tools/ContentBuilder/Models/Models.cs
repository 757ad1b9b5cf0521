using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Turns the modelling kit's files into the form that the game loads at once.</summary>
static class Models
{
    public static IEnumerable<string> Pack(Part part) => part.Sources("*.glb").AsParallel().Select(source =>
    {
        var (notes, made) = (Notes(source), Path.ChangeExtension(part.MadeFrom(source), "model"));
        Workshop.Make(made, File.Exists(notes) ? [source, notes] : [source], ModelFile.Format, () =>
            File.WriteAllBytes(made, ModelFile.Write(GlbReader.Read(File.ReadAllBytes(source), File.Exists(notes) ? File.ReadAllBytes(notes) : null, source))));
        return made;
    }).ToArray();

    /// <summary>What the animator noted about the model's clips.</summary>
    public static string Notes(string model) => Path.ChangeExtension(model, "json");
}
