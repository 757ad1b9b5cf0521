namespace Velmora.Data;

/// <summary>Buffs.</summary>
public sealed class BuffInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
