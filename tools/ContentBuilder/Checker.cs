using Velmora.ContentBuilder.Tables;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Checks all content by reading it as the game will.</summary>
static class Checker
{
    public static void Check(Library library)
    {
        Problems.Found += Mistakes.Tell;
        // The game shows the package before any bundle is open, so that must do without them.
        ContentCheck.Run(Package.OpenFolder(library.Package.Source, library.Package.Made));
        var bundles = library.Bundles.Select(part => Bundle.OpenFolder(part.Name, part.Source, part.Made)).ToArray();
        foreach (var bundle in bundles) ContentCheck.Run(bundle);
        FixedContent.Check(library, Mistakes.Tell);
        TableCheck.Run(library, Mistakes.Tell);
    }
}
