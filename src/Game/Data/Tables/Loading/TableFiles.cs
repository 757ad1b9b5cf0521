namespace Velmora.Data;

/// <summary>Where table files are read from.</summary>
public static class TableFiles
{
    [ThreadStatic] static Func<string, string>? ofThisThread;

    /// <summary>
    /// Sets this thread's source of table text, as the server has no engine. Null restores the game's content.
    /// </summary>
    public static void UseOnThisThread(Func<string, string>? source) => ofThisThread = source;

    internal static string Read(string path) => ofThisThread?.Invoke(path) ?? ResourceManager.LoadText(path);
}
