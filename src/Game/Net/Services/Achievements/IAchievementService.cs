namespace Velmora.Net;

/// <summary>An achievement as the platform keeps it for the player.</summary>
public sealed class PlatformAchievement
{
    public string Id = "";
    public bool IsCompleted;

    /// <summary>It is reached in several steps.</summary>
    public bool IsIncremental;
}

/// <summary>Where the player's achievements are kept for all games. Answers come on the main thread.</summary>
public interface IAchievementService
{
    /// <param name="loaded">Gets none when the list is not to be had.</param>
    void Load(Action<IReadOnlyList<PlatformAchievement>?> loaded);

    /// <param name="done">Told whether it worked.</param>
    void Unlock(string id, Action<bool> done);
    void Increment(string id, int steps, Action<bool> done);

    /// <param name="closed">Told "Valid", or why there is no such screen.</param>
    void Show(Action<string> closed);
}
