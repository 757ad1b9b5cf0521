/*
 * Checks that errors logged through the game's Debug or the engine's Log both reach the crash
 * report file, and warnings do not.
 */
namespace Velmora.Core.Tests;

public class ReportTests
{
    [Fact]
    public void Every_error_is_reported_once_wherever_it_came_from()
    {
        using var game = new ProgramFolder();
        // A second start must not attach a second listener, which would write each error twice.
        for (int i = 0; i < 2; i++) DebugInitializer.Initialize();
        Debug.LogError("of the game");
        Log.Error("of the engine");
        Debug.LogWarning("no error");

        var lines = File.ReadAllLines(Path.Combine(Folders.Persistent, CrashReports.reportFile));
        Assert.Equal(["of the game", "of the engine"], lines.Where(l => l.StartsWith("of") || l.StartsWith("no")));
        // The test's own name can only come from a stack trace, so this shows that one is written
        // too.
        Assert.Contains(lines, l => l.Contains(nameof(Every_error_is_reported_once_wherever_it_came_from)));
    }
}
