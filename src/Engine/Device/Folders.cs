namespace Velmora.Engine;

/// <summary>Where things lie on this machine.</summary>
public static class Folders
{
    static string? persistent;
    static bool isPassing;

    /// <summary>
    /// The folder for saved data. Unless the launcher sets one, it is a temporary one for this run, as tests need.
    /// Where it can't be made, the program runs all the same: whatever writes there tries again, and tells why.
    /// </summary>
    public static string Persistent
    {
        get => persistent ??= NewPassing();
        set
        {
            EndRun();
            persistent = Path.GetFullPath(value);
            try { Directory.CreateDirectory(persistent); }
            catch (Exception e) when (e.IsFileError()) { Log.Exception(e); }
        }
    }

    /// <summary>The usual place for this program's data of the present user.</summary>
    public static string OfUser
    {
        get
        {
            var data = Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
            return Path.Combine(data == "" ? AppContext.BaseDirectory : data, Application.Identifier);
        }
    }

    /// <summary>
    /// The folder with the files that come with the program: content that is always there, and the bundles.
    /// </summary>
    public static string Package { get => field ??= FindContent("content"); set; }

    /// <summary>
    /// Joins a folder and an untrusted relative path; null when the path would lead out of the folder.
    /// </summary>
    public static string? Below(string folder, string path)
    {
        if (path.Contains('\0')) return null;
        var top = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var place = Path.GetFullPath(path, top);
        return place.Length > top.Length && place.StartsWith(top, StringComparison.Ordinal) ? place : null;
    }

    /// <summary>
    /// A path as players read it. Windows understands both separators, but Korean fonts draw its own as a won sign.
    /// </summary>
    public static string Readable(string path) => path.Replace(Path.DirectorySeparatorChar, '/');

    /// <summary>Finds a folder of packed content: beside the program, or above it, where a build leaves it.</summary>
    public static string FindContent(string name)
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, name, "Resources")))
                return Path.Combine(folder.FullName, name);
        return Path.Combine(AppContext.BaseDirectory, name);
    }

    /// <summary>Ends the run: writes the preferences, and deletes the folder if it is a temporary one.</summary>
    internal static void EndRun()
    {
        Preferences.Flush();
        if (isPassing) Directory.Delete(persistent!, recursive: true);
        persistent = null;
        isPassing = false;
        Preferences.Forget();
        Device.Forget();
    }

    static string NewPassing()
    {
        isPassing = true;
        return Directory.CreateTempSubdirectory("velmora-").FullName;
    }
}
