namespace Velmora.Play.Tests;

/// <summary>A bundle of one file that a test writes for itself.</summary>
sealed class WrittenContent : IDisposable
{
    static int count;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velmora-");

    public WrittenContent(string text)
    {
        File.WriteAllText(System.IO.Path.Combine(folder.FullName, "It.jsonc"), text);
        Bundle = Bundle.OpenFolder($"written{++count}", folder.FullName);
    }

    public Bundle Bundle { get; }

    public string Path => $"{Bundle.Name}/It";

    /// <summary>Checks the content, as the build would.</summary>
    public List<Mistake> Check()
    {
        List<Mistake> found = [];
        Mistakes.Found += found.Add;
        try { ContentCheck.Run(Bundle); }
        finally { Mistakes.Found -= found.Add; }
        return found;
    }

    public void Dispose() => folder.Delete(recursive: true);
}
