namespace Velmora.Data;

/// <summary>The steps of the battle pass.</summary>
public sealed class BattlePassInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
