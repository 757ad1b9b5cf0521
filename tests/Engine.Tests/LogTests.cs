/*
 * Sends both console streams to a Linux device that refuses each write as if the disk were full,
 * and checks that logging still reaches its listeners.
 */
namespace Velmora.Engine.Tests;

public sealed class LogTests
{
    [Fact]
    public void Lines_for_a_full_disk_are_lost_and_the_program_goes_on()
    {
        const string FullDisk = "/dev/full";
        if (!File.Exists(FullDisk)) return;
        var output = Console.Out;
        var errors = Console.Error;
        var heard = new List<string>();
        void Hear(LogEntry entry) => heard.Add(entry.Message);
        Log.Written += Hear;
        try
        {
            // `AutoFlush` takes each line to the device at once; buffered text would not fail
            // here.
            Console.SetOut(new StreamWriter(FullDisk) { AutoFlush = true });
            Console.SetError(new StreamWriter(FullDisk) { AutoFlush = true });
            // Called once the failing writers are in place.
            SafeConsole.Use();
            Log.Info("one");
            Log.Error("two");
            Console.WriteLine(3);
        }
        finally
        {
            Log.Written -= Hear;
            Console.SetOut(output);
            Console.SetError(errors);
        }
        Assert.Equal(["one", "two"], heard);
    }
}
