using Velmora.Server;

namespace Velmora.DevTools;

/// <summary>Serves a folder inside this program, as a patch server would: with ranges, and not at once.</summary>
public sealed class TestPatchServer : IDisposable
{
    public const string Address = Scheme + "://files";

    const string Scheme = "testpatch";
    const int SampleCount = 40, SampleSize = 64 << 10;

    readonly string folder;

    /// <param name="folder">Gets sample files if it has none.</param>
    public TestPatchServer(string folder)
    {
        this.folder = folder;
        if (!Directory.CreateDirectory(folder).EnumerateFileSystemInfos().Any()) WriteSamples();
        WebRoutes.Add(Scheme, Answer);
    }

    /// <summary>How long each answer takes, so that there is something to watch and to pause.</summary>
    public TimeSpan Latency { get; set; } = TimeSpan.FromSeconds(0.5);

    public void Dispose() => WebRoutes.Remove(Scheme);

    async Task<WebAnswer> Answer(WebRequest request, CancellationToken abort)
    {
        await Task.Delay(Latency, abort);
        string path = Uri.UnescapeDataString(new Uri(request.Address).AbsolutePath).TrimStart('/');
        if (Folders.Below(folder, path) is not { } file || !File.Exists(file)) return new(404, "");
        return ContentFiles.PartOf(file, request.Headers.GetValueOrDefault("Range")).ToAnswer();
    }

    void WriteSamples()
    {
        var bytes = new byte[SampleSize];
        for (int i = 0; i < SampleCount; i++)
        {
            string file = Path.Combine(folder, $"part{i / 10}", $"sample{i:00}.bin");
            Utils.CreateFilesDirectory(file);
            Random.Shared.NextBytes(bytes);
            File.WriteAllBytes(file, bytes);
        }
    }
}
