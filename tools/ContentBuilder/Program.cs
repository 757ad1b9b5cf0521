using System.Diagnostics;
using System.Reflection;
using Velmora.ContentBuilder;
using Velmora.Core;
using Velmora.Engine;

// Prepares, checks and packs all content of the game; or, once that is done, what another program adds to it.
// Without a folder for its output, such an addition is only checked.
if (args is not ([_, _] or [_, _, _, _] or [_, _, _, _, _]))
{
    Console.Error.WriteLine(
        "Usage: ContentBuilder <content folder> <output folder> [<program> <its content> [<its output folder>]]");
    return 2;
}

Kinds.Register(typeof(GameEventSystem).Assembly);
var watch = Stopwatch.StartNew();
var game = new Library(Path.GetFullPath(args[0]), Path.GetFullPath(args[1]));
var library = game;
if (args is [_, _, var program, var source, ..])
{
    Kinds.Register(Assembly.LoadFrom(program));
    library = new Library(Path.GetFullPath(source), Path.GetFullPath(args.ElementAtOrDefault(4) ?? args[1]), game);
    Checker.CheckAddition(library, game);
}
else
{
    Workshop.Work(library);
    if (!BuildErrors.Any) Checker.Check(library);
}
if (BuildErrors.Any) return 1;
if (args.Length == 4) return 0;
int packed = Packer.PackAll(library, library == game ? BuildVersion.Write(game) : null);
Console.WriteLine($"Content: {library.Parts.Count} bundles checked, {packed} packed in {watch.ElapsedMilliseconds} ms");
return 0;
