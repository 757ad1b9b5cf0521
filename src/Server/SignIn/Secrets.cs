using System.Security.Cryptography;
using System.Text;

namespace Velmora.Server;

/// <summary>Makes random secrets, and the hashes of them that are stored.</summary>
static class Secrets
{
    /// <summary>A random text of 32 hexadecimal digits.</summary>
    public static string NewText() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));

    /// <summary>A random number above 0.</summary>
    public static long NewNumber()
    {
        long number = BitConverter.ToInt64(RandomNumberGenerator.GetBytes(sizeof(long))) & long.MaxValue;
        return number == 0 ? NewNumber() : number;
    }

    public static string Hash(string secret) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
    public static string Hash(long secret) => Convert.ToHexStringLower(SHA256.HashData(BitConverter.GetBytes(secret)));

    /// <summary>Compares two hashes in constant time.</summary>
    public static bool AreEqual(string hash, string other) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(hash), Encoding.UTF8.GetBytes(other));
}
