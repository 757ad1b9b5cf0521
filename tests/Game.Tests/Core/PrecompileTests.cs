/*
 * Checks that compiling methods ahead of use leaves out those that have no code to compile.
 */
namespace Velmora.Core.Tests;

public class PrecompileTests
{
    [Fact]
    public void Methods_without_a_body_are_passed_over()
    {
        var warnings = new List<string>();
        void Note(LogEntry entry) { if (entry.Message.Contains("precompiled")) warnings.Add(entry.Message); }
        Log.Written += Note;
        // The runtime itself supplies a delegate's constructor and Invoke, so they have no body.
        ZPrecomplie.Pre_JIT(typeof(Action));
        ZPrecomplie.Pre_JIT_By_Namespace("Velmora.Core");
        // Log.Written would otherwise go on calling this handler after the test.
        Log.Written -= Note;
        Assert.Empty(warnings);
    }
}
