namespace Velmora.Data;

/// <summary>Boxes that open after a time.</summary>
public sealed class TimeRewardBoxManager : IGameInfoCollection
{
    public void InitCollection() { }
}
