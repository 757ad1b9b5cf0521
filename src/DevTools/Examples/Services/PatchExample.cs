/*
 * A small patch cycle runs inside one program: MakePatch writes the list of assetFolder,
 * TestPatchServer serves that folder, and the download brings it to downloadFolder. StartDownload
 * first runs Download, which fetches the list; StartPatcher then saves it, starts a Patcher and
 * hands over to UpdateProgress. The fields patcher and progressUpdate hold what is running, and
 * StopDownload clears it away before a new start or a deletion. File work goes through
 * ShowFailureOf, which puts file errors into textProgress.
 */
using Velmora.Startup;

namespace Velmora.DevTools;

/// <summary>Drives the patcher by hand: lists one folder, and downloads it into another.</summary>
public sealed class PatchExample : Component
{
    const int ParallelDownloads = 4;

    /// <summary>
    /// The folder that is listed and served, and the one to which it is downloaded. Both lie in the data folder.
    /// </summary>
    [Authored] public string assetFolder = "aaa", downloadFolder = "bbb";

    /// <summary>The name of the file with the list, here and on the server.</summary>
    [Authored] public string patchFileName = "patch.json";

    /// <summary>The address of the server's folder with the list and the files.</summary>
    [Authored] public string baseUrl = TestPatchServer.Address;

    [Authored] public Button btnMakePatch = null!, btnStartDownload = null!, btnDeleteFolder = null!, btnPause = null!;
    [Authored] public Slider sliderProgress = null!;
    [Authored] public Text textProgress = null!;

    Patcher? patcher;
    /// <summary>
    /// Holds the Download routine first and UpdateProgress once the patcher runs, so stopping it
    /// ends whichever phase is under way.
    /// </summary>
    Routine? progressUpdate;

    public TestPatchServer? Server { get; private set; }

    protected override void OnStarted()
    {
        sliderProgress.Value = 0;
        textProgress.Content = "";
        btnMakePatch.Click.Listen(() => ShowFailureOf(MakePatch));
        btnStartDownload.Click.Listen(StartDownload);
        btnDeleteFolder.Click.Listen(() => ShowFailureOf(DeleteFolder));
        btnPause.Click.Listen(() => { if (patcher is not null) SetPause(!Patcher.Pause); });
        // Comes last, after the text is cleared, so that a failure stays readable. Server is then
        // null, but the buttons are already wired.
        ShowFailureOf(() => Server = new(InDataFolder(assetFolder)));
    }

    protected override void OnDestroyed()
    {
        patcher?.CancelDownload();
        // The pause flag is static and would outlast this component, holding for the next Patcher
        // too.
        if (Patcher.Pause) Patcher.Pause = false;
        Server?.Dispose();
    }

    void MakePatch()
    {
        string folder = InDataFolder(assetFolder);
        // The list lies in the folder it describes, so with its default name it would list itself.
        // The filter also drops any other .json file there; the comparison is case-sensitive.
        Patcher.MakePatchFile(folder, Inside(folder, patchFileName), paths => paths.RemoveAll(IsBookkeeping));
        textProgress.Content = patchFileName + " is written";
    }

    static bool IsBookkeeping(string path) => Path.GetExtension(path) is ".json" or ".md5";

    void DeleteFolder()
    {
        // A download that still runs would write into the folder while it is being deleted.
        StopDownload();
        Utils.RecursiveDelete(InDataFolder(downloadFolder));
        sliderProgress.Value = 0;
        textProgress.Content = downloadFolder + " is deleted";
    }

    void SetPause(bool on)
    {
        Patcher.Pause = on;
        btnPause.Object.GetBelow<Text>()?.Content = on ? "Resume" : "Pause";
    }

    // ---- downloading ----

    void StartDownload()
    {
        StopDownload();
        progressUpdate = Run(Download());
    }

    void StopDownload()
    {
        patcher?.CancelDownload();
        patcher = null;
        progressUpdate?.Stop();
        if (Patcher.Pause) SetPause(false);
    }

    IEnumerator<Wait?> Download()
    {
        textProgress.Content = "";
        var list = new WebRequest($"{baseUrl.TrimEnd('/')}/{patchFileName}") { TimeLimit = 30 };
        yield return list.Send();
        if (list.Error != "") textProgress.Content = $"{patchFileName} : {list.Error}";
        else ShowFailureOf(() => StartPatcher(list.Bytes));
    }

    /// <summary>
    /// Kept out of the iterator so that ShowFailureOf can wrap it: C# allows no yield return in a
    /// try block that has a catch clause.
    /// </summary>
    void StartPatcher(byte[] list)
    {
        string folder = InDataFolder(downloadFolder), listFile = Inside(folder, patchFileName);
        // WriteAllBytes doesn't create missing folders, and PrepareDownload reads the list from
        // the saved file, which fixes the order of these steps.
        Utils.CreateDirectory(folder);
        File.WriteAllBytes(listFile, list);
        if (Patcher.PrepareDownload(listFile, baseUrl, folder) is not { } patchList)
        {
            Debug.LogError(textProgress.Content = "patchList == null");
            return;
        }
        patcher = new();
        patcher.StartDownload(ParallelDownloads, patchList);
        progressUpdate = Run(UpdateProgress(patcher));
    }

    /// <summary>
    /// Works on its parameter, because StopDownload sets the field to null. The slider moves every
    /// frame, the text about once a second.
    /// </summary>
    IEnumerator<Wait?> UpdateProgress(Patcher running)
    {
        textProgress.Content = "start";
        yield return null;

        float timer = 0;
        Patcher.Progress progress;
        do
        {
            progress = running.GetProgress();
            sliderProgress.Value = (float)progress.rate;
            timer += Clock.UnscaledFrameTime;
            if (timer > 1)
            {
                timer = 0;
                textProgress.Content = Describe(progress, running.GetDownloadSpeed());
            }
            yield return null;
        }
        while (progress.rate < 1 && running.error is null);

        if (running.error is { } error)
        {
            // The field patcher still refers to this one, so StopDownload or OnDestroyed can
            // cancel it a second time.
            running.CancelDownload();
            textProgress.Content = error.Message;
            yield break;
        }
        sliderProgress.Value = 1;
        yield return null;
        textProgress.Content = "Complete";
    }

    /// <summary>
    /// The rate is a fraction: P1 shows 0.256 as 25.6 percent, with the spacing of the current
    /// culture.
    /// </summary>
    static string Describe(Patcher.Progress progress, string speed) =>
        $"{Utils.ByteToString(progress.download)}/{Utils.ByteToString(progress.total)} {progress.rate:P1} ({speed})";

    // ---- files ----

    static string InDataFolder(string folder) => Inside(Folders.Persistent, folder);

    /// <exception cref="IOException">It would lie elsewhere, where nothing may be written or deleted.</exception>
    static string Inside(string folder, string path) =>
        Folders.Below(folder, path) ?? throw new IOException($"\"{path}\" is not in {folder}");

    /// <summary>
    /// Exceptions that IsFileError doesn't accept pass through to the caller.
    /// </summary>
    void ShowFailureOf(Action fileWork)
    {
        try { fileWork(); }
        catch (Exception e) when (e.IsFileError()) { textProgress.Content = e.Message; }
    }
}
