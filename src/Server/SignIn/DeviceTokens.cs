using System.Collections.Concurrent;

namespace Velmora.Server;

/// <summary>
/// Makes and checks the tokens that the app-information service gives
/// to devices and the entry asks for. They are valid for a day.
/// </summary>
sealed class DeviceTokens(Func<DateTime> clock)
{
    static readonly TimeSpan lifetime = TimeSpan.FromDays(1);

    readonly ConcurrentDictionary<string, (string Device, DateTime Until)> issued = new();
    DateTime nextClearing;

    public string Issue(string deviceID)
    {
        var now = clock();
        if (now > nextClearing) Clear(now);
        var token = Secrets.NewText();
        issued[token] = (Secrets.Hash(deviceID), now + lifetime);
        return token;
    }

    void Clear(DateTime now)
    {
        nextClearing = now + lifetime / 24;
        foreach (var (old, (_, until)) in issued) if (until < now) issued.TryRemove(old, out _);
    }

    public bool IsValid(string deviceID, string token) =>
        issued.TryGetValue(token, out var known) && known.Until >= clock()
        && Secrets.AreEqual(known.Device, Secrets.Hash(deviceID));
}
