namespace Velmora.Core;

/// <summary>
/// An in-game error list for developers. It stays hidden and empty: <see cref="AddToList"/> discards its
/// entries, since the log and the crash reports have them already.
/// </summary>
public sealed class LogCollector : UiComponent
{
    public sealed record LogData(DateTime time, string message, string stackTrace, string contextName);

    static readonly List<LogData> lstLogs = [];

    /// <summary>The object below which each entry gets a row.</summary>
    [Authored] public SceneObject contentRoot = null!;

    [Authored] public Text textTemplate = null!;
    [Authored] public Button closeBtn = null!, clearBtn = null!;

    /// <summary>The switches that show each entry's time, and its stack trace.</summary>
    [Authored] public Toggle tgTime = null!, tgStack = null!;

    int display;

    /// <summary>Does nothing with an entry.</summary>
    public static void AddToList(string? message, string? stackTrace, string? contextName) { }

    public static int GetErrorLogCount()
    {
        lock (lstLogs) return lstLogs.Count;
    }

    protected override void OnStarted()
    {
        closeBtn.Click.Listen(() => Object.Active = false);
        clearBtn.Click.Listen(Clear);
        tgTime.Changed.Listen(ToggleChange);
        tgStack.Changed.Listen(ToggleChange);
    }

    public void Clear()
    {
        lock (lstLogs) lstLogs.Clear();
        ToggleChange(false);
    }

    /// <summary>Rebuilds all rows.</summary>
    public void ToggleChange(bool _)
    {
        contentRoot.DestoryAllChildren(recycle: false);
        display = 0;
    }

    protected override void OnFrame()
    {
        lock (lstLogs)
            for (; display < lstLogs.Count; display++)
            {
                var row = textTemplate.Copy(contentRoot);
                row.Content = _LogDataToTextString(lstLogs[display]);
                row.Object.Active = true;
            }
    }

    string _LogDataToTextString(LogData log)
    {
        var text = log.message;
        if (tgTime is { Value: true }) text = $"{log.time}\n{text}";
        if (log.contextName != "") text += $"\"{log.contextName}\"";
        if (tgStack is { Value: true }) text += $"\n{log.stackTrace}";
        return text;
    }
}
