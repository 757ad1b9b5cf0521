namespace Velmora.Data;

/// <summary>What the shop sells.</summary>
public sealed class ShopInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
