namespace Velmora.Data;

/// <summary>What refills by itself.</summary>
public sealed class AutoRechargeItemInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
