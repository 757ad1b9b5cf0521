namespace Velmora.NetLink;

/// <summary>Lets so many things a second pass, in bursts of that size at most, and holds up the rest.</summary>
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
