namespace Velmora.Play.Tests;

/// <summary>
/// Finds the folder where the visitors of one test process keep
/// their bundles. Processes that run side by side don't share it.
/// </summary>
static class SharedCopies
{
    /// <summary>The file that claims the folder. It is held open until the process ends.</summary>
    static FileStream? claim;

    public static string Folder { get; } = ClaimFirstFree();

    static string ClaimFirstFree()
    {
        for (int number = 1; ; number++)
        {
            string folder = Path.Combine(AppContext.BaseDirectory, "visitors", $"{number}");
            Directory.CreateDirectory(folder);
            try
            {
                claim = File.Open(folder + ".lock", FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
                return folder;
            }
            catch (IOException) when (File.Exists(folder + ".lock")) { }
        }
    }
}
