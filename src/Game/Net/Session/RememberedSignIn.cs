using System.Security.Cryptography;
using System.Text;

namespace Velmora.Net;

/// <summary>
/// How the player last signed in, for each server. The preferences hold it under plain keys for the server in use; for
/// all others it is put aside under their addresses.
/// </summary>
public static class RememberedSignIn
{
    public const string EmailUser = "EmailLoginID", EmailAddress = "EmailLoginEmail", EmailToken = "EmailLoginToken";
    const string ChannelKey = "GameDef.ELoginChannelCode", GuestKey = "GuestLoginID", ServerKey = "LoginServer";

    static readonly string[] keys = [ChannelKey, GuestKey, EmailUser, EmailAddress, EmailToken];

    /// <summary>Takes out what belongs to a server. Call it before anybody asks who has signed in.</summary>
    /// <param name="server">The address of the app-information service.</param>
    public static void Use(string server)
    {
        // Early versions did not note the server: it is the one that is in use now.
        var last = Preferences.GetText(ServerKey, server);
        Preferences.Set(ServerKey, server);
        if (last != server)
            foreach (var key in keys)
            {
                Move(key, $"{key} {last}");
                Move($"{key} {server}", key);
            }
        Preferences.Flush();
    }

    static void Move(string from, string to)
    {
        if (!Preferences.Has(from)) return;
        Preferences.Set(to, Preferences.GetText(from));
        Preferences.Delete(from);
    }

    /// <summary>The channel of the last sign-in; none after signing out.</summary>
    public static ELoginChannelCode Channel
    {
        get
        {
            var text = Preferences.GetText(ChannelKey, nameof(ELoginChannelCode.eNone));
            if (Enum.TryParse(text, out ELoginChannelCode code)) return code;
            Debug.LogError($"{ChannelKey} parse error. code :{text}");
            return ELoginChannelCode.eNone;
        }
        set
        {
            Preferences.Set(ChannelKey, value.ToString());
            // A guest who signs out comes back with the same key.
            if (value == ELoginChannelCode.Guest) Preferences.Set(GuestKey, Anonymous(Device.UniqueId));
            else if (value != ELoginChannelCode.eNone) Preferences.Delete(GuestKey);
            Preferences.Flush();
        }
    }

    /// <summary>Whether the last sign-in was as guest, with a device id that is no longer there.</summary>
    public static bool HasLostGuest => Preferences.GetText(GuestKey) is { Length: > 0 } guest
        ? !Device.HasUniqueId || guest != Anonymous(Device.UniqueId)
        // Early versions did not note the id.
        : !Device.HasUniqueId && Channel == ELoginChannelCode.Guest;

    /// <summary>
    /// A stable hash, for places where others could read it. The raw guest id would let anybody sign in as that guest.
    /// </summary>
    public static string Anonymous(string id) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(id)), 0, 16);
}
