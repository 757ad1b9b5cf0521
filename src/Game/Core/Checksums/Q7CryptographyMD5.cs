using System.Security.Cryptography;
using System.Text;

namespace Velmora.Core;

/// <summary>MD5 as 32 lower-case hex digits; "" for unreadable input. It detects corruption, not tampering.</summary>
public static class Q7CryptographyMD5
{
    public static string Md5Sum(string strToEncrypt) => Md5Sum(Encoding.UTF8.GetBytes(strToEncrypt));

    public static string Md5Sum(byte[] bytesToEncrypt) =>
        OrLogged(nameof(Md5Sum), () => Convert.ToHexStringLower(MD5.HashData(bytesToEncrypt)));

    public static string Md5Sum(Stream streamToEncrpt) => OrLogged(nameof(Md5Sum), () =>
        streamToEncrpt.ReadWhole() is { Length: > 0 } bytes
            ? Md5Sum(bytes)
            : throw new InvalidDataException("파일 사이즈가 0이거나 크기가 이상합니다."));

    /// <summary>The checksum of a file; "" when there is none.</summary>
    public static string Compute(string filePath)
    {
        if (!File.Exists(filePath)) return "";
        using var file = File.OpenRead(filePath);
        return Md5Sum(file);
    }

    static string OrLogged(string operation, Func<string> sum)
    {
        try { return sum(); }
        catch (Exception e) { ZLog.LogErrorFormat("{0}: {1}", operation, e); return ""; }
    }
}
