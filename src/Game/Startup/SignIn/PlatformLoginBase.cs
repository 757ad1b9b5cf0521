using Velmora.Net;
using static PacketDef.QUERY_DEVICE_ACCOUNT_REQ;

namespace Velmora.Startup;

/// <summary>Authenticates the player on one channel, and gives his identity for the game server.</summary>
public interface PlatformLoginBase
{
    ELoginChannelCode eChannelCode { get; }

    /// <summary>The player's id on this channel; empty while nobody is signed in.</summary>
    string userID { get; }
    string email => "";

    InternalAccountInfoReq internalAccountInfo => new()
    {
        AccountID = userID,
        ChannelCode = eChannelCode,
        platform = (int)Device.Platform,
        CountryCode = ZURAdmin.Instance.countryCode,
    };

    ExternalLoginID externalLoginID => new(userID, eChannelCode, email);

    /// <summary>Whether the channel knows an account on this device.</summary>
    bool IsExistAccount => userID != "";

    bool IsLogined => IsExistAccount;

    /// <summary>Whether the channel can be used on this device.</summary>
    bool IsEnableLogin { get; }

    /// <summary>
    /// Finds out who the player is. In the end either <paramref name="onError"/>
    /// or <paramref name="onComplete"/> is called.
    /// </summary>
    /// <param name="onDisplayText">Called with lines that tell how far it is.</param>
    void DoAuthenticate(Action<string>? onError, Action? onComplete, Action<string>? onDisplayText);
}
