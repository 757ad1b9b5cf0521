using Velmora.ContentBuilder.Tables;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Checks all content by reading it as the game will.</summary>
static class Checker
{
    public static void Check(Library library)
    {
        Mistakes.Found += BuildErrors.Tell;
        using var tables = new TableCheck(library, BuildErrors.Tell);
        // Without them hardly anything could be judged, and each skill would complain.
        if (BuildErrors.Any) return;

        // The game shows the package before any bundle is open, so the package must do without them.
        ContentCheck.Run(Package.OpenFolder(library.Package.Folders));
        foreach (var bundle in Open(library.Bundles)) ContentCheck.Run(bundle);
        FixedContent.Check(library, BuildErrors.Tell);
        tables.Run();
    }

    /// <summary>Checks another program's content, which may refer to all of the game's.</summary>
    public static void CheckAddition(Library library, Library game)
    {
        Mistakes.Found += BuildErrors.Tell;
        using var tables = new TableCheck(game, BuildErrors.Tell);
        var package = Package.OpenFolder(library.Package.Folders);
        Open(game.Bundles);
        foreach (var bundle in Open(library.Bundles).Append(package)) ContentCheck.Run(bundle);
    }

    static Bundle[] Open(IEnumerable<Part> parts) =>
        [.. parts.Select(part => Bundle.OpenFolder(part.Name, part.Folders))];
}
