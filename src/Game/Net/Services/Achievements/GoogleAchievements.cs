/*
 * Reports made before the platform's list has arrived wait in a queue. OnLoaded fills the lookup
 * table, then sends the queue through IncrementAchievement again, which picks unlock or increment
 * from what the platform says of the id. LoadAchievements must be called, or no report leaves the
 * queue.
 */
using Velmora.Data;

namespace Velmora.Net;

/// <summary>Reports achievements to the platform. Reports are queued until the platform's list has loaded.</summary>
public sealed class GoogleAchievements : MonoSingleton<GoogleAchievements>
{
    public const string FirstSignIn = "FirstSignIn";

    static readonly int[] levels = [5, 10, 15, 20, 25, 30];

    /// <summary>
    /// Created once with the instance, so a factory assigned to Service later has no effect on it.
    /// </summary>
    readonly IAchievementService platform = Service();
    readonly Dictionary<string, PlatformAchievement> dicAchievement = [];
    readonly List<(string Id, int Steps)> reserved = [];

    /// <summary>Creates the platform's service.</summary>
    public static ref Func<IAchievementService> Service => ref service.Value;
    static readonly PerRun<Func<IAchievementService>> service = new(static () => static () => new AchievementFile());

    internal static IEnumerable<string> Ids => [FirstSignIn, .. levels.Select(IdOf)];

    static string IdOf(int level) => $"Level{level}";

    public bool loadComplete { get; set; }

    public void LoadAchievements() => platform.Load(OnLoaded);

    void OnLoaded(IReadOnlyList<PlatformAchievement>? list)
    {
        dicAchievement.Clear();
        // After a failed first load the queue is kept and loadComplete stays false, so a later
        // successful load still delivers the reports.
        if (list is null)
        {
            Debug.LogError("LoadAchievements list is null");
            return;
        }
        foreach (var achievement in list) dicAchievement[achievement.Id] = achievement;
        // Must be set before the replay: otherwise IncrementAchievement would add to the list
        // while it is being enumerated, which throws.
        loadComplete = true;
        foreach (var (id, steps) in reserved) IncrementAchievement(id, steps);
        reserved.Clear();
    }

    public void IncrementAchievement(string id, int steps)
    {
        // For an achievement without increments, steps only appears in the log.
        if (!loadComplete) reserved.Add((id, steps));
        else if (!dicAchievement.TryGetValue(id, out var achievement))
            Debug.LogError("can not find descriptionKey : " + id);
        else if (achievement.IsCompleted) { }
        else if (achievement.IsIncremental)
            platform.Increment(id, steps, done => Check(done, "IncrementAchievement", id, steps));
        else platform.Unlock(id, done => Check(done, "UnlockAchievement", id, steps));
    }

    static void Check(bool done, string what, string id, int steps)
    {
        if (!done) Debug.LogError($"{what} failed : id-{id} steps-{steps}");
    }

    /// <summary>Opens the platform's achievement screen.</summary>
    public void ShowAchievement() => platform.Show(status =>
    {
        if (status != "Valid") Debug.LogError($"ShowAchievementsUI error : {status}");
    });

    /// <summary>
    /// Unlocks the achievement of the new account level, if it has one. Skipped levels unlock nothing.
    /// </summary>
    public void OnAccountExpChange(long oldExp, long newExp)
    {
        var table = GameInfoManager.Instance.accountExp;
        int level = table.TotalExpToLevel(newExp);
        // Going from level 9 to 10 reports "Level10"; from 9 to 11 reports nothing. Gains within a
        // level stop at the first test.
        if (level != table.TotalExpToLevel(oldExp) && levels.Contains(level)) IncrementAchievement(IdOf(level), 1);
    }
}
