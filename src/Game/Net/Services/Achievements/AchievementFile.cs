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
        foreach (var id in Read())
            if (all.Find(a => a.Id == id) is { } known) known.IsCompleted = true;
        loaded(all);
    }

    static List<string> Read()
    {
        try { return File.Exists(Store) ? Json.Read<List<string>>(File.ReadAllText(Store)) ?? [] : []; }
        catch (Exception e) when (e is IOException or JsonException)
        {
            Debug.LogWarning($"{Store} can't be read, the achievements begin anew: {e.Message}");
            return [];
        }
    }

    public void Unlock(string id, Action<bool> done)
    {
        all.Find(a => a.Id == id)!.IsCompleted = true;
        try
        {
            SafeFile.Write(Store, Json.Write(all.FindAll(a => a.IsCompleted).ConvertAll(a => a.Id)));
            done(true);
        }
        catch (IOException) { done(false); }
    }

    public void Increment(string id, int steps, Action<bool> done) => Unlock(id, done);

    public void Show(Action<string> closed) => closed("NotSupported");
}
