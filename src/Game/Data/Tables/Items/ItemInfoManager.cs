namespace Velmora.Data;

/// <summary>The items with everything that is made of them, and the rules over both.</summary>
public sealed class ItemInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
