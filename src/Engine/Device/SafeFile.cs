namespace Velmora.Engine;

/// <summary>
/// Small files of the player. They may hold keys and tokens, so other users of the machine can't read them.
/// </summary>
public static class SafeFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>
    /// Replaces a file atomically: even after a crash it holds the whole old text or the whole new one.
    /// </summary>
    public static void Write(string path, string text)
    {
        // Another copy of the program may be writing the same file.
        var temporary = $"{path}.{Environment.ProcessId}.new";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;

        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.Delete(temporary);
            using (var file = new FileStream(temporary, options))
            {
                file.Write(System.Text.Encoding.UTF8.GetBytes(text));
                file.Flush(flushToDisk: true);
            }
            File.Move(temporary, path, overwrite: true);
        }
        finally { if (File.Exists(temporary)) File.Delete(temporary); }
    }

    /// <summary>
    /// Reads a file. It also restricts the rights of one that an
    /// older version or a restored backup left open to others.
    /// </summary>
    public static string Read(string path)
    {
        var text = File.ReadAllText(path);
        if (OperatingSystem.IsWindows() || File.GetUnixFileMode(path) == OwnerOnly) return text;
        try { File.SetUnixFileMode(path, OwnerOnly); }
        catch (Exception e) when (e.IsFileError())
        {
            Log.Warn($"Other users may be able to read {path}: {e.Message}");
        }
        return text;
    }
}
