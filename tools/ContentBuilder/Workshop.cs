using System.Collections.Concurrent;

namespace Velmora.ContentBuilder;

/// <summary>Makes what the game reads of what authors draw and model. What nothing is left of to make it from goes.</summary>
static class Workshop
{
    public static void Work(Library library)
    {
        var wanted = new ConcurrentDictionary<string, bool>();
        void Keep(IEnumerable<string> made) { foreach (var file in made) wanted[file] = true; }

        Keep(Fonts.Bring(library.Package));
        Parallel.ForEach(library.Parts, part =>
        {
            Keep(SpriteBook.Draw(part));
            Keep(Models.Pack(part));
            Keep(Sounds.Gather(part));
        });
        foreach (var part in library.Parts)
            if (Directory.Exists(part.Made))
                foreach (var file in Directory.EnumerateFiles(part.Made, "*", SearchOption.AllDirectories))
                    if (!wanted.ContainsKey(file) && !Path.GetFileName(file).StartsWith('.')) Stamp.Remove(file);
    }
}
