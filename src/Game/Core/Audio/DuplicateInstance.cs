namespace Velmora.Core;

/// <summary>
/// The playing copies of one sound template, oldest first. A copy that was recycled no longer counts.
/// </summary>
sealed class DuplicateInstance
{
    /// <summary>Seconds within which a second copy would only double the volume.</summary>
    const double TooSoon = 0.05;
    const int MostWithoutPlace = 10;

    readonly List<(Held<AudioInstance> Copy, double Since)> playing = new(capacity: MostWithoutPlace);
    double fLastAddTime = double.NegativeInfinity;

    public bool TakesAnother(AudioInstance template, Placement? location)
    {
        playing.RemoveAll(static p => p.Copy.OrNone() is null);
        if (template.Is2D()) return Clock.RealTime - fLastAddTime >= TooSoon;
        return location is null || !HasJustBegunNear(location.Position);
    }

    /// <summary>Stops the oldest copy when the limit is reached.</summary>
    public void MakeRoom(AudioInstance template)
    {
        int most = template.mostAtOnce > 0 ? template.mostAtOnce : template.Is2D() ? MostWithoutPlace : int.MaxValue;
        if (playing.Count < most) return;
        playing[0].Copy.OrNone().Recycle();
        playing.RemoveAt(0);
    }

    bool HasJustBegunNear(Vector3 place)
    {
        foreach (var (copy, since) in playing)
            if (Clock.RealTime - since < TooSoon && Vector3.DistanceSquared(copy.OrNone()!.Position, place) < 1)
                return true;
        return false;
    }

    public void Add(AudioInstance copy)
    {
        fLastAddTime = Clock.RealTime;
        playing.Add((copy.Hold(), fLastAddTime));
    }

    public void StopAll()
    {
        foreach (var (copy, _) in playing) copy.OrNone().Recycle();
        playing.Clear();
    }
}
