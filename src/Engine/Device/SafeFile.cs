namespace Velmora.Engine;

/// <summary>
/// Small files of the player. They may hold keys and tokens, so other users of the machine can't read them.
/// </summary>
public static class SafeFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const UnixFileMode OfOthers =
        UnixFileMode.GroupRead | UnixFileMode.GroupWrite | UnixFileMode.GroupExecute
        | UnixFileMode.OtherRead | UnixFileMode.OtherWrite | UnixFileMode.OtherExecute;

    /// <summary>Milliseconds for which a file may be held by another program.</summary>
    const int Patience = 2000;

    /// <summary>
    /// Replaces a file atomically: even after a crash it holds the whole old text or the whole new one.
    /// </summary>
    public static void Write(string path, string text)
    {
        // Another copy of the program may be writing the same file.
        var temporary = $"{path}.{Environment.ProcessId}.new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.Delete(temporary);
            using (var file = Create(temporary))
            {
                file.Write(System.Text.Encoding.UTF8.GetBytes(text));
                file.Flush(flushToDisk: true);
            }
            File.Move(temporary, path, overwrite: true);
        }
        finally { if (File.Exists(temporary)) File.Delete(temporary); }
    }

    static FileStream Create(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        return new(path, options);
    }

    /// <summary>Makes an empty file for somebody else to fill. One that exists is left as it is.</summary>
    public static void Reserve(string path)
    {
        if (!File.Exists(path)) Create(path).Dispose();
    }

    /// <summary>
    /// Reads a file. It also restricts the rights of one that an
    /// older version or a restored backup left open to others.
    /// </summary>
    public static string Read(string path)
    {
        var text = ReadWhenFree(path);
        Restrict(path);
        return text;
    }

    /// <summary>
    /// Gives another program some time to let go of the file, as a backup does: what can't be read is soon replaced.
    /// </summary>
    static string ReadWhenFree(string path)
    {
        long end = Environment.TickCount64 + Patience;
        while (true)
        {
            try { return File.ReadAllText(path); }
            catch (IOException) when (File.Exists(path) && Environment.TickCount64 < end) { Thread.Sleep(20); }
        }
    }

    /// <summary>Takes the rights to a file from all users but its owner.</summary>
    public static void Restrict(string path)
    {
        if (OperatingSystem.IsWindows()) return;
        try
        {
            var rights = File.GetUnixFileMode(path);
            if ((rights & OfOthers) != 0) File.SetUnixFileMode(path, rights & ~OfOthers);
        }
        catch (Exception e) when (e.IsFileError())
        {
            Log.Warn($"Other users may be able to read {path}: {e.Message}");
        }
    }
}
