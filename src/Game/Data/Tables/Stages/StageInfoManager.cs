namespace Velmora.Data;

/// <summary>Dungeons and their stages.</summary>
public sealed class StageInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
