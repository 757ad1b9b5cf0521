namespace Velmora.Net;

/// <summary>An achievement as the platform keeps it for the player.</summary>
public sealed class PlatformAchievement
{
    public string Id = "";
    public bool IsCompleted;

    /// <summary>It is reached in several steps.</summary>
    public bool IsIncremental;
}

/// <summary>A platform's achievement service. Callbacks run on the main thread.</summary>
public interface IAchievementService
{
    /// <param name="loaded">Gets null when the list can't be loaded.</param>
    void Load(Action<IReadOnlyList<PlatformAchievement>?> loaded);

    /// <param name="done">Gets whether it succeeded.</param>
    void Unlock(string id, Action<bool> done);
    void Increment(string id, int steps, Action<bool> done);

    /// <param name="closed">Gets "Valid", or the reason why the screen can't be shown.</param>
    void Show(Action<string> closed);
}
