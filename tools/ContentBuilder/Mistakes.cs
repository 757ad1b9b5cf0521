using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Tells what is wrong in the form that a build shows. With a single mistake nothing is packed.</summary>
static class Mistakes
{
    static int count;

    public static bool Any => count > 0;

    public static void Tell(ContentProblem problem)
    {
        Interlocked.Increment(ref count);
        Console.WriteLine($"{problem.File}({problem.Line},{problem.Column}): error : {problem.Text}");
    }
}
