namespace Velmora.NetLink;

/// <summary>
/// A token-bucket rate limiter: delays what exceeds the rate, and allows bursts of one second's worth.
/// </summary>
sealed class Pace(int perSecond)
{
    double credit = perSecond;
    long since = Environment.TickCount64;

    public async ValueTask Pass()
    {
        if (perSecond == 0) return;
        long now = Environment.TickCount64;
        credit = Math.Min(perSecond, credit + (now - since) * perSecond / 1000.0) - 1;
        since = now;
        if (credit < 0) await Task.Delay(TimeSpan.FromSeconds(-credit / perSecond));
    }
}
