/*
 * Appends each event as a line of text to the file named in the settings, and does nothing when no
 * name is set. User properties take the same path, as events named "user".
 */
using System.Text;

namespace Velmora.Net;

/// <summary>The stand-in for both services. It can write each event to a file; nothing leaves the machine.</summary>
sealed class EventFile : IAnalyticsService, IAttributionService
{
    public string UserId { set { } }

    public void Start(string key, string listener) { }

    public void SetUserProperty(string name, string value) => Report("user", (name, value));

    public void Report(string name, params ReadOnlySpan<(string Name, object Value)> parameters)
    {
        if (ServiceSettings.Instance.analyticsFile is not { Length: > 0 } file) return;
        // LevelUp("Account", 5), for example, gives the time followed by "level_up Account=5".
        var line = new StringBuilder($"{LocalDateTime.UtcNow:u} {name}");
        foreach (var (key, value) in parameters) line.Append($" {key}={value}");
        // File errors end as a warning, so a failed write doesn't interrupt the caller.
        try { File.AppendAllText(Path.Combine(Folders.Persistent, file), line.Append('\n').ToString()); }
        catch (Exception e) when (e.IsFileError())
        {
            Debug.LogWarning($"An event could not be written to {file}: {e.Message}");
        }
    }
}
