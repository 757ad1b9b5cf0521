namespace Velmora.Engine;

/// <summary>
/// For a process that starts the game again and again with the same packed bundles, as tests do: their media and
/// parsed texts, which nothing changes, outlast a run. Templates and data assets are made anew all the same.
/// </summary>
public static class KeptFiles
{
    static readonly Dictionary<(Media, string Path), object> media = [];

    public static bool IsOn { get; set; }

    internal static bool Keeps(ContentFile file) => IsOn && file.Bundle.Files is PackedFiles;

    internal static object? Medium(Media kind, ContentFile file, Func<object?> read)
    {
        if (!Keeps(file)) return read();
        lock (media)
        {
            if (media.TryGetValue((kind, file.Path), out var known)) return known;
            return read() is { } made ? media[(kind, file.Path)] = made : null;
        }
    }

    /// <summary>
    /// Forgets the media, which know what they have sent to the graphics card, and so belong to one window or to none.
    /// </summary>
    internal static void ForgetMedia()
    {
        lock (media) media.Clear();
    }
}
