namespace Velmora.Net;

/// <summary>An achievement as the platform keeps it for the player.</summary>
public sealed class PlatformAchievement
{
    public string Id = "";
    public bool IsCompleted;

    /// <summary>The achievement is reached in several steps.</summary>
    public bool IsIncremental;
}

/// <summary>A platform's achievement service. Callbacks run on the main thread.</summary>
public interface IAchievementService
{
    /// <param name="loaded">Called with the achievements, or with null when the list can't be loaded.</param>
    void Load(Action<IReadOnlyList<PlatformAchievement>?> loaded);

    /// <param name="done">Called with true when it has succeeded.</param>
    void Unlock(string id, Action<bool> done);
    void Increment(string id, int steps, Action<bool> done);

    /// <param name="closed">Called with "Valid", or with the reason why the screen can't be shown.</param>
    void Show(Action<string> closed);
}
