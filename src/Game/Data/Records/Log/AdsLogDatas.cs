namespace PacketDef;

/// <summary>Where and how an advertisement was watched. Requests that are paid with one carry it.</summary>
public sealed class AdsLogDatas
{
    public ELoginChannelCode ChannelCode;
    public string AccountID = "";
    public int PlatformCode;
    public string CountryCode = "";

    /// <summary>The ad network that delivered the advertisement.</summary>
    public string mediationAdapterClassName = "";
}
