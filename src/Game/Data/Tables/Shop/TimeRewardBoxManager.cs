namespace Velmora.Data;

/// <summary>The table of boxes that open after a time.</summary>
public sealed class TimeRewardBoxManager : IGameInfoCollection
{
    public GameInfoLoader<TimeRewardBoxInfo> table { get; private set; } = null!;

    public void InitCollection() => table = GameInfoLoader<TimeRewardBoxInfo>.Load("TimeRewardBox", byOwner: true);

    public TimeRewardBoxInfo? GetInfoByItemID(long id) => table.FindByOwner(id)?.FirstOrDefault();
}
