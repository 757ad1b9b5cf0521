using Velmora.ContentBuilder.Tables;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Checks all content, and tells what is wrong in the form that a build shows.</summary>
static class Checker
{
    public static int CountMistakes(Library library)
    {
        int mistakes = 0;
        void Tell(ContentProblem problem)
        {
            mistakes++;
            Console.WriteLine($"{problem.File}({problem.Line},{problem.Column}): error : {problem.Text}");
        }
        Problems.Found += Tell;
        // The game shows the package before any bundle is open, so that must do without them.
        ContentCheck.Run(Package.OpenFolder(library.Package.Source, library.Package.Made));
        var bundles = library.Bundles.Select(part => Bundle.OpenFolder(part.Name, part.Source, part.Made)).ToArray();
        foreach (var bundle in bundles) ContentCheck.Run(bundle);
        TableCheck.Run(library, Tell);
        return mistakes;
    }
}
