using System.Collections.Concurrent;

namespace Velmora.ContentBuilder;

/// <summary>
/// Makes the files that the game reads from those that authors
/// draw and model, and deletes the ones whose source is gone.
/// </summary>
static class Workshop
{
    static readonly ConcurrentBag<string> sources = [];

    /// <summary>The authors' files of which others were made.</summary>
    public static IEnumerable<string> Sources => sources;

    /// <summary>
    /// Makes a file from others when they have changed. If one can't be read, that is reported as its author's mistake.
    /// </summary>
    /// <param name="version">
    /// The version of the work: another one when the same files would now give another result.
    /// </param>
    public static void Make(string made, IReadOnlyList<string> from, int version, Action work)
    {
        foreach (var source in from) sources.Add(source);
        try { Stamp.Update(made, from, version, work); }
        catch (Exception e) { BuildErrors.Tell(new(from[0], 1, 1, e.Message)); }
    }

    public static void Work(Library library)
    {
        var made = new ConcurrentBag<string>();
        void Keep(IEnumerable<string> files)
        {
            foreach (var file in files) made.Add(file);
        }

        ProgramIcon.Draw(library);
        Keep(Fonts.Bring(library));
        Parallel.ForEach(library.Parts, part =>
        {
            Keep(SpriteBook.Draw(part));
            Keep(Models.Pack(part));
            Keep(Sounds.Gather(part));
        });
        RemoveAllBut(made.ToHashSet(), library);
    }

    static void RemoveAllBut(HashSet<string> made, Library library)
    {
        var old =
            from part in library.Parts
            where Directory.Exists(part.Made)
            from file in Directory.GetFiles(part.Made, "*", SearchOption.AllDirectories)
            where !made.Contains(file) && !Path.GetFileName(file).StartsWith('.')
            select file;
        foreach (var file in old) Stamp.Remove(file);
    }
}
