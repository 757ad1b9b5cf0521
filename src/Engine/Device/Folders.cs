namespace Velmora.Engine;

/// <summary>Where things lie on this machine.</summary>
public static class Folders
{
    static string? persistent;
    static bool isPassing;

    /// <summary>What the player keeps from run to run. Unless the launcher names a folder, it goes with the run: tests touch nobody's data.</summary>
    public static string Persistent
    {
        get => persistent ??= NewPassing();
        set
        {
            EndRun();
            persistent = Directory.CreateDirectory(value).FullName;
        }
    }

    /// <summary>The usual place for this program's data of the present user.</summary>
    public static string OfUser
    {
        get
        {
            var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
            return Path.Combine(data == "" ? AppContext.BaseDirectory : data, Application.Identifier);
        }
    }

    /// <summary>Files that come with the program: content that is always there, and the bundles.</summary>
    public static string Package { get => field ??= FindPackage(); set; }

    /// <summary>The place of a file below a folder. Lists and archives may come from outside: null for a path that leads elsewhere.</summary>
    public static string? Below(string folder, string path)
    {
        if (path.Contains('\0')) return null;
        var top = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var place = Path.GetFullPath(path, top);
        return place.Length > top.Length && place.StartsWith(top, StringComparison.Ordinal) ? place : null;
    }

    /// <summary>Beside the program, or above it where a build leaves them both.</summary>
    static string FindPackage()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "content", "Resources"))) return Path.Combine(folder.FullName, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }

    /// <summary>Writes what is left to write, and lets the next run begin with a folder of its own.</summary>
    internal static void EndRun()
    {
        Preferences.Flush();
        if (isPassing) Directory.Delete(persistent!, recursive: true);
        (persistent, isPassing) = (null, false);
        Preferences.Forget();
        Device.Forget();
    }

    static string NewPassing()
    {
        isPassing = true;
        return Directory.CreateTempSubdirectory("velmora-").FullName;
    }
}
