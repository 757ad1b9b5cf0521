namespace Velmora.Core;

/// <summary>The copies of one template that sound now, the oldest first. One that went back to its pool no longer counts, whoever has it by now.</summary>
sealed class DuplicateInstance
{
    /// <summary>Two of the same within this time sound like one, only too loud.</summary>
    const double TooSoon = 0.05;
    const int MostWithoutPlace = 10;

    readonly List<(Held<AudioInstance> Copy, double Since)> playing = [];
    double fLastAddTime = double.NegativeInfinity;

    public bool TakesAnother(AudioInstance template, Placement? location)
    {
        playing.RemoveAll(static p => p.Copy.OrNone() is null);
        if (template.Is2D()) return Clock.RealTime - fLastAddTime >= TooSoon;
        return location is null || !HasJustBegunNear(location.Position);
    }

    /// <summary>The oldest gives way when there are too many.</summary>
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
            if (Clock.RealTime - since < TooSoon && Vector3.DistanceSquared(copy.OrNone()!.Position, place) < 1) return true;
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
