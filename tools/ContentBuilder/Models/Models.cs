using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Turns the modelling kit's files into the form that the game loads at once.</summary>
static class Models
{
    public static IEnumerable<string> Pack(Part part) =>
        part.Sources("*.glb").AsParallel().SelectMany(source => Pack(part, source)).ToArray();

    static string[] Pack(Part part, string source)
    {
        var made = Path.ChangeExtension(part.MadeFrom(source), "model");
        var meshes = Path.ChangeExtension(made, ModelFile.MeshExtension);
        // What the animator noted about the model's clips.
        var notes = Path.ChangeExtension(source, "json");
        bool hasNotes = File.Exists(notes);
        Workshop.Make(made, hasNotes ? [source, notes] : [source], ModelFile.Format, () =>
        {
            var model = GlbReader.Read(File.ReadAllBytes(source), hasNotes ? File.ReadAllBytes(notes) : null, source);
            var packed = ModelFile.Write(model);
            File.WriteAllBytes(meshes, packed.Meshes);
            File.WriteAllBytes(made, packed.Model);
        });
        return [made, meshes];
    }
}
