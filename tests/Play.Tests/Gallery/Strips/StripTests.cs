/*
 * Paints the chosen strips into a fresh folder and fails if one of them raised an error or showed
 * nothing. For each strip a Rehearsal tells the place to crop to and the frames to keep, and a
 * StripFight is then played up to those frames. The fights share one arena and window and run one
 * after another, while saving the pictures goes on in tasks beside them. Errors gather in the
 * arena's list, so a failing strip is noted as a flaw and the next one still gets its turn.
 */
using System.Text.RegularExpressions;
using SkiaSharp;
using Velmora.Battle.Tests;

namespace Velmora.Play.Tests.Strips;

/// <summary>
/// Plays every strip and paints it into "gallery/strips" beside the tests, with contact sheets of all.
/// The variable STRIPS keeps it to the names that match, see tools/strips.sh.
/// </summary>
public class StripTests
{
    /// <summary>
    /// The number of strips up to which they are drawn in the best quality; more are drawn in the quickest.
    /// </summary>
    const int Few = 6;

    const int RowsOfSheet = 8;

    readonly string folder = Path.GetFullPath(Path.Combine("gallery", "strips"));
    readonly Window window = new("Strips") { SkipsDrawing = true };
    readonly List<string> flaws = [];

    [WindowFact]
    public void Every_strip_shows_something_without_an_error()
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        using var arena = new Arena(framesASecond: StripFight.FramesASecond, window: window);
        var strips = Chosen(arena);
        Assert.NotEmpty(strips);
        Velmora_Options.data.ApplyOnSettingClose(strips.Count <= Few ? 3 : 1);

        var rows = new List<Task<SKImage>>();
        foreach (var strip in strips)
        {
            try
            {
                var picture = Shoot(arena, strip);
                rows.Add(Task.Run(() => picture.Save(folder)));
            }
            catch (Exception e) { arena.Errors.Add(e.ToString()); }
            // Only the first error of a strip is reported. The list is emptied afterwards, or the
            // next strip would be blamed for it.
            flaws.AddRange(arena.Errors.Take(1).Select(error => $"{strip.Name}: {error}"));
            arena.Errors.Clear();
        }
        SaveSheets(rows);
        Assert.True(flaws.Count == 0, string.Join('\n', flaws));
    }

    static List<Strip> Chosen(Arena arena)
    {
        var written =
            from type in typeof(Strip).Assembly.GetTypes()
            where type.IsClass && type.IsAssignableTo(typeof(IStripFamily))
            from strip in ((IStripFamily)Activator.CreateInstance(type)!).Strips
            select strip;
        var wanted = new Regex(Environment.GetEnvironmentVariable("STRIPS") ?? "", RegexOptions.IgnoreCase);
        // The first of two equal names is kept, so a written strip wins over a found one.
        var all = written.Concat(FoundStrips.In(arena)).DistinctBy(strip => strip.Name);
        return [.. all.Where(strip => wanted.IsMatch(strip.Name)).OrderBy(strip => strip.Name)];
    }

    StripPicture Shoot(Arena arena, Strip strip)
    {
        var rehearsal = new Rehearsal(arena, strip);
        var picture = new StripPicture(strip.Name, rehearsal.Place);
        var fight = new StripFight(arena, strip);
        // For frame 30 the fight steps undrawn until Frame is 29, and only the 30th step is drawn.
        // The frames must ascend, since a fight cannot go back.
        foreach (int frame in rehearsal.Frames())
        {
            while (fight.Frame < frame - 1) fight.Step();
            window.SkipsDrawing = false;
            try { fight.Step(); }
            finally { window.SkipsDrawing = true; }
            picture.Add(Picture.Target.Read(), (float)fight.Frame / StripFight.FramesASecond);
        }
        if (rehearsal.IsEmpty || picture.IsBlank) arena.Errors.Add("there is nothing to see");
        return picture;
    }

    void SaveSheets(List<Task<SKImage>> rows)
    {
        // Twenty strips give sheets of 8, 8 and 4 rows.
        var sheets = rows.Select(row => row.Result).Chunk(RowsOfSheet).Index();
        Parallel.ForEach(sheets, sheet =>
            StripPicture.SaveSheet(sheet.Item, Path.Combine(folder, $"sheet {sheet.Index + 1:00}.png")));
    }
}
