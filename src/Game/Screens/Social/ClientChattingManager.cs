namespace Velmora.Screens;

/// <summary>
/// The lines of the chat. There is no chat server: all lines are tips, and a new one comes when it has been quiet for a
/// while.
/// </summary>
public sealed class ClientChattingManager : MonoSingleton<ClientChattingManager>
{
    const int KeptLines = 100, Tips = 5;

    static readonly TimeSpan quietTime = TimeSpan.FromSeconds(20);

    static readonly List<LocalizedKeyArgs> systemChattings =
        [.. Enumerable.Range(1, Tips).Select(number => new LocalizedKeyArgs($"시스템가이드_{number:00}"))];

    DateTime lastChattingUTCtime = DateTime.MinValue;

    public event Action<ChattingData>? onNewChatting;

    /// <summary>The latest lines, the oldest first.</summary>
    public List<ChattingData> recieveChattings { get; } = [];

    protected override void OnEnabled() => Run(TellTips());

    public void AddChatting(ChattingData data)
    {
        if (recieveChattings.Count == KeptLines) recieveChattings.RemoveAt(0);
        recieveChattings.Add(data);
        lastChattingUTCtime = LocalDateTime.UtcNow;
        onNewChatting?.Invoke(data);
    }

    IEnumerator<Wait?> TellTips()
    {
        while (true)
        {
            yield return RoutineUtil.ms_wait_2_0;
            // Tips that nobody sees would only be garbage in the middle of a battle.
            if (onNewChatting is null || LocalDateTime.UtcNow - lastChattingUTCtime <= quietTime) continue;
            var tip = systemChattings[Chance.Between(0, systemChattings.Count)];
            AddChatting(new() { channel = "System", text = tip.ToString(), utcTime = LocalDateTime.UtcNow });
        }
    }
}
