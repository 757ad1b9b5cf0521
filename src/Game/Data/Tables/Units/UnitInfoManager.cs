namespace Velmora.Data;

/// <summary>Heroes, their avatars and the pets.</summary>
public sealed class UnitInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
