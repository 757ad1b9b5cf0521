using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Reads all content as the game will, and tells what is wrong in the form that a build shows.</summary>
static class Checker
{
    public static int CountMistakes(Library library)
    {
        int mistakes = 0;
        Problems.Found += problem =>
        {
            mistakes++;
            Console.WriteLine($"{problem.File}({problem.Line},{problem.Column}): error : {problem.Text}");
        };
        // The game shows the package before any bundle is open, so that must do without them.
        Check(library.Package);
        foreach (var part in library.Bundles) Open(part);
        foreach (var part in library.Bundles) Check(part);
        return mistakes;
    }

    static Bundle Open(Part part) => Bundle.OpenFolder(part.Name, part.Source, part.Made);

    static void Check(Part part)
    {
        var bundle = Open(part);
        foreach (var scene in bundle.Scenes) Assets.MakeScene(scene);
        foreach (var path in bundle.Texts) Assets.Load<EngineObject>(path);
    }
}
