namespace Velmora.Data;

/// <summary>Where table files are read from.</summary>
public static class TableText
{
    [ThreadStatic] static Func<string, string>? ofThisThread;

    /// <summary>From now on this thread reads its tables there: a server has no engine to ask. Null = the game's content again.</summary>
    public static void UseOnThisThread(Func<string, string>? source) => ofThisThread = source;

    internal static string Read(string path) => ofThisThread?.Invoke(path) ?? ResourceManager.LoadText(path);
}
