using System.Security.Cryptography;

namespace Velmora.Server;

/// <summary>
/// The server's key for <see cref="DeviceTokens"/>. It is kept in a file, so that a restart disturbs no sign-in.
/// </summary>
static class TokenKey
{
    const int Size = 32;

    public static byte[] New() => RandomNumberGenerator.GetBytes(Size);

    public static byte[] LoadOrMake(string folder)
    {
        var file = Path.Combine(folder, "tokens.key");
        if (File.Exists(file) && SafeFile.Read(file) is { Length: Size * 2 } known && known.All(char.IsAsciiHexDigit))
            return Convert.FromHexString(known);
        var key = New();
        SafeFile.Write(file, Convert.ToHexStringLower(key));
        return key;
    }
}
