using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Velmora.Launcher;

namespace Velmora.Play.Tests;

/// <summary>
/// Opens every page of the lobby and every window that there is, over a rich account, and looks for what no player
/// should see. With a screen it also paints them into the folder "gallery" beside the tests, for people to leaf
/// through.
/// </summary>
public class GalleryTests
{
    /// <summary>Frames after which everything has arrived where it belongs, and their length.</summary>
    const int Frames = 12;
    const float FrameTime = 0.1f;

    readonly List<string> flaws = [];

    [Theory]
    [InlineData("EN")]
    [InlineData("KO")]
    public void Windows_are_whole_in(string language)
    {
        var folder = Path.GetFullPath(Path.Combine("gallery", language));
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        RichAccount.EnterLobby(Window.IsPossible ? Parts.For(new Window("Gallery")) : Parts.Headless(), language);
        Log.Written += Note;
        int number = 0;
        foreach (var (name, open) in Visits.All.Where(IsWanted))
        {
            int known = flaws.Count;
            var window = open();
            for (int i = 0; i < Frames; i++)
            {
                Velmora_Options.data.ApplyOnSettingClose(1);      // a small picture is painted soon
                Runtime.Step(FrameTime);
            }
            if (window is null) flaws.Add("does not open"); else flaws.AddRange(Flaws.Of(window));
            if (Window.IsPossible && StalePixels() is > 0 and var stale) flaws.Add($"{stale} pixels are stale");
            if (Window.IsPossible) Picture.Save(Path.Combine(folder, $"{++number:00} {name}.png"));
            for (int i = known; i < flaws.Count; i++) flaws[i] = $"{name}: {flaws[i]}";
            foreach (var kind in Enum.GetValues<UISystem.UIDef.EType>()) UISystem.Instance.CloseAll(kind);
            Velmora_Lobby.ShowLobby(focusToBattle: false);
        }
        Runtime.End();
        Log.Written -= Note;
        Assert.True(flaws.Count == 0, string.Join('\n', flaws));
    }

    /// <summary>
    /// Whether the entry is painted. The variable GALLERY narrows them down by a pattern of their names.
    /// </summary>
    static bool IsWanted((string Name, Func<SceneObject?>) entry) =>
        Regex.IsMatch(entry.Name, Environment.GetEnvironmentVariable("GALLERY") ?? "", RegexOptions.IgnoreCase);

    /// <summary>
    /// The number of pixels that differ from a picture painted from
    /// scratch. The picture is only repainted where something has changed.
    /// </summary>
    static int StalePixels()
    {
        Runtime.Step(0);
        var patched = MemoryMarshal.Cast<byte, int>(Picture.Target.Read().Bytes);
        Picture.Discard();
        Runtime.Step(0);
        var fresh = MemoryMarshal.Cast<byte, int>(Picture.Target.Read().Bytes);
        int differing = 0;
        for (int i = 0; i < fresh.Length; i++)
            if (patched[i] != fresh[i]) differing++;
        return differing;
    }

    void Note(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error) flaws.Add(entry.Message);
    }
}
