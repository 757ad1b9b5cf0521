using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Velmora.Server;

/// <summary>
/// Makes and checks the tokens that the app-information service gives to devices and the entry asks for. They are valid
/// for a day at most: after a restart of the server clients fetch new ones. None is remembered: a token holds its time,
/// sealed together with the device.
/// </summary>
sealed class DeviceTokens(Func<DateTime> clock)
{
    const int KeySize = 32, TimeSize = 8, TimeDigits = TimeSize * 2;
    static readonly TimeSpan lifetime = TimeSpan.FromDays(1);

    readonly byte[] key = RandomNumberGenerator.GetBytes(KeySize);

    public string Issue(string deviceID) => Seal(deviceID, clock() + lifetime);

    public bool IsValid(string deviceID, string token) =>
        token.Length > TimeDigits
        && long.TryParse(token.AsSpan(0, TimeDigits), NumberStyles.AllowHexSpecifier, null, out long ticks)
        && ticks >= clock().Ticks && ticks <= DateTime.MaxValue.Ticks
        && Secrets.AreEqual(token, Seal(deviceID, new(ticks)));

    string Seal(string deviceID, DateTime until)
    {
        var time = new byte[TimeSize];
        BinaryPrimitives.WriteInt64BigEndian(time, until.Ticks);
        byte[] contents = [.. time, .. Encoding.UTF8.GetBytes(deviceID)];
        return Convert.ToHexStringLower([.. time, .. HMACSHA256.HashData(key, contents)]);
    }
}
