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

    /// <summary>Files that come with the program and are read as they are.</summary>
    public static string Package { get; set; } = Path.Combine(AppContext.BaseDirectory, "content");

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
