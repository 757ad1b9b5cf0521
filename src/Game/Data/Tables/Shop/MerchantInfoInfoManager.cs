namespace Velmora.Data;

/// <summary>What the merchant in a stage offers.</summary>
public sealed class MerchantInfoInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
