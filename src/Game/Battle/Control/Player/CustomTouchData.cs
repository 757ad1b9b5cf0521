namespace Velmora.Battle;

/// <summary>The last moments of a finger that came down on the battlefield. They tell a flick from a pull.</summary>
sealed class CustomTouchData
{
    /// <summary>The finger's way is judged at this many moments before the release, at any frame rate.</summary>
    const int Moments = 3;
    const double MomentGap = 1 / 60.0;

    readonly List<(double Time, Vector2 Position)> way = [];

    public void Clear() => way.Clear();

    public void Add(Vector2 position)
    {
        way.Add((Clock.RealTime, position));
        while (way.Count > 1 && way[1].Time <= Clock.RealTime - Moments * MomentGap) way.RemoveAt(0);
    }

    /// <summary>The direction of the flick; none if the finger has not just covered more than that length.</summary>
    public Vector2? FindFlick(float length)
    {
        var release = way[^1].Position;
        double start = FarthestMoment(release);
        var whole = release - PositionAt(start);
        if (whole.Length() <= length) return null;

        // A finger tends to curl as it lifts, so the beginning of the flick tells best where it was meant to go.
        var beginning = PositionAt(start + MomentGap) - PositionAt(start);
        return Vector2.Dot(beginning, whole) > 0 ? beginning : whole;
    }

    double FarthestMoment(Vector2 release)
    {
        double farthest = Clock.RealTime;
        float most = -1;
        for (int ago = Moments; ago > 0; ago--)
        {
            double time = Math.Max(way[0].Time, Clock.RealTime - ago * MomentGap);
            float distance = Vector2.DistanceSquared(PositionAt(time), release);
            if (distance > most)
            {
                farthest = time;
                most = distance;
            }
        }
        return farthest;
    }

    Vector2 PositionAt(double time)
    {
        for (int i = 1; i < way.Count; i++)
        {
            var before = way[i - 1];
            var after = way[i];
            if (time >= after.Time) continue;
            return before.Position.Toward(after.Position, (float)((time - before.Time) / (after.Time - before.Time)));
        }
        return way[^1].Position;
    }
}
