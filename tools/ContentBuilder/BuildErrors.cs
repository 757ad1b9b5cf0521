using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Reports mistakes in the form that a build shows. With a single one nothing is packed.</summary>
static class BuildErrors
{
    static int count;

    public static bool Any => count > 0;

    public static void Tell(Mistake mistake)
    {
        Interlocked.Increment(ref count);
        var file = DocOf(mistake.File) ?? mistake.File;
        Console.WriteLine($"{file}({mistake.Line},{mistake.Column}): error : {mistake.Text}");
    }

    /// <summary>An example of the docs names its doc in the first line, and has the same line numbers.</summary>
    static string? DocOf(string file)
    {
        const string Sign = "// from ";
        var start = File.Exists(file) ? File.ReadLines(file).FirstOrDefault() : null;
        return start?.StartsWith(Sign, StringComparison.Ordinal) == true ? start[Sign.Length..] : null;
    }
}
