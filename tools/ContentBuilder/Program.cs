using System.Diagnostics;
using Velmora.ContentBuilder;
using Velmora.Core;
using Velmora.Engine;

// Prepares, checks and packs all content: ContentBuilder <content folder> <output folder>
if (args is not [var source, var target])
{
    Console.Error.WriteLine("Usage: ContentBuilder <content folder> <output folder>");
    return 2;
}

Kinds.Register(typeof(GameEventSystem).Assembly);
var watch = Stopwatch.StartNew();
var library = new Library(Path.GetFullPath(source), Path.GetFullPath(target));
Workshop.Work(library);
if (!Mistakes.Any) Checker.Check(library);
if (Mistakes.Any) return 1;
int packed = Packer.PackAll(library);
Console.WriteLine($"Content: {library.Parts.Count} bundles checked, {packed} packed in {watch.ElapsedMilliseconds} ms");
return 0;
