/*
 * Keeps the completed achievements as a JSON list of ids. Load marks the stored ids in the
 * in-memory list and passes that list on; Unlock marks one more and writes the completed ids back.
 * Call Load first, because Unlock writes only what is marked in memory. The callbacks run before
 * the methods return.
 */
using System.Text.Json;

namespace Velmora.Net;

/// <summary>Stores achievements in the player's data folder, in place of a platform service.</summary>
sealed class AchievementFile : IAchievementService
{
    static string Store => Path.Combine(Folders.Persistent, "achievements.json");

    readonly List<PlatformAchievement> all =
        [.. GoogleAchievements.Ids.Select(id => new PlatformAchievement { Id = id })];

    public void Load(Action<IReadOnlyList<PlatformAchievement>?> loaded)
    {
        var reached = Read();
        // A stored id that is not among the known ones is skipped, and so drops out at the next
        // write.
        foreach (var id in reached ?? [])
            if (all.Find(a => a.Id == id) is { } known) known.IsCompleted = true;
        loaded(reached is null ? null : all);
    }

    /// <summary>The stored achievements; null when they may not be read, and so must not be replaced either.</summary>
    static List<string>? Read()
    {
        try { return File.Exists(Store) ? Json.Read<List<string>>(SafeFile.Read(Store)) ?? [] : []; }
        catch (JsonException e)
        {
            Debug.LogWarning($"{Store} is broken, the achievements begin anew: {e.Message}");
            return [];
        }
        catch (Exception e) when (e.IsFileError())
        {
            Debug.LogWarning($"The achievements can't be read: {e.Message}");
            return null;
        }
    }

    public void Unlock(string id, Action<bool> done)
    {
        // The mark is set before writing and stays if the write fails, so the next successful
        // Unlock stores this id too.
        all.Find(a => a.Id == id)!.IsCompleted = true;
        try
        {
            SafeFile.Write(Store, Json.Write(all.FindAll(a => a.IsCompleted).ConvertAll(a => a.Id)));
            done(true);
        }
        catch (Exception e) when (e.IsFileError()) { done(false); }
    }

    public void Increment(string id, int steps, Action<bool> done) => Unlock(id, done);

    public void Show(Action<string> closed) => closed("NotSupported");
}
