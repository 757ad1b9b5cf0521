using System.Globalization;
using System.Text;
using System.Text.Json.Serialization;
using Velmora.Data;

namespace PacketDef;

public enum ENickNameCheckResult { OK, Empty, Whitespace, SpaceBar, TooLong }

/// <summary>Sets the player's nickname. Also converts between invite codes and their numbers.</summary>
public sealed class REGISTER_NICKNAME_REQ : WaitingREQ<REGISTER_NICKNAME_ACK>, IRepeatable
{
    /// <summary>The new nickname in UTF-8.</summary>
    public byte[]? bytes;

    [JsonIgnore]
    public string NickName
    {
        get => bytes is null ? "" : Encoding.UTF8.GetString(bytes);
        set => bytes = Encoding.UTF8.GetBytes(value);
    }

    public static ENickNameCheckResult IsValidNickName(string? nickName) => nickName switch
    {
        null or "" => ENickNameCheckResult.Empty,
        _ when string.IsNullOrWhiteSpace(nickName) => ENickNameCheckResult.Whitespace,
        _ when nickName.Contains(' ') => ENickNameCheckResult.SpaceBar,
        _ when nickName.Length <= DB_Account.MAX_NICKNAME_LENGTH => ENickNameCheckResult.OK,
        _ => ENickNameCheckResult.TooLong,
    };

    // ---- invite codes: a number in disguise, which the server has drawn for the account. A rival's is that of his
    // account. Codes are on their way among players, so none of this ever changes ----

    const ulong Scrambled = (1UL << 48) - 1, Pattern = 0x5EED_C0FF_EE42, Factor = 0x9E37_79B9_7F4B,
        InverseOfFactor = 0x393D_EE21_9263;

    public static string AccountUIDToHashKey(long accountUID)
    {
        ulong low = ((ulong)accountUID ^ Pattern) * Factor & Scrambled;
        return $"{((ulong)accountUID & ~Scrambled) | (low ^ low >> 24):X12}";
    }

    /// <summary>The number in an invite code; 0 for an invalid one.</summary>
    public static long NickNameHashToAccountUID(string hash)
    {
        if (!ulong.TryParse(hash, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ulong code))
            return 0;
        ulong low = code & Scrambled;
        return (long)((code & ~Scrambled) | ((low ^ low >> 24) * InverseOfFactor ^ Pattern) & Scrambled);
    }
}

public sealed class REGISTER_NICKNAME_ACK : ChangeACK;
