using System.Text;

namespace Velmora.Engine;

/// <summary>
/// Lets a program go on when a line can't be printed, as with its output in a file on a full disk. The line is lost.
/// </summary>
public static class SafeConsole
{
    public static void Use()
    {
        Console.SetOut(new Printer(Console.Out));
        Console.SetError(new Printer(Console.Error));
    }

    sealed class Printer(TextWriter target) : TextWriter
    {
        public override Encoding Encoding => target.Encoding;

        public override void Write(char value) => Try(() => target.Write(value));
        public override void Write(string? value) => Try(() => target.Write(value));
        public override void WriteLine(string? value) => Try(() => target.WriteLine(value));

        static void Try(Action print)
        {
            try { print(); }
            catch (IOException) { }
        }
    }
}
