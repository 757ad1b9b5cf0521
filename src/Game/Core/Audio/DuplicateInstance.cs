namespace Velmora.Core;

/// <summary>
/// The playing copies of one sound template, oldest first. A copy that was recycled no longer counts.
/// </summary>
sealed class DuplicateInstance
{
    /// <summary>Seconds within which a second copy would only double the volume.</summary>
    const double TooSoon = 0.05;
    const int MostWithoutPlace = 10;

    /// <summary>
    /// The volume of all copies but the first of a moment. When a blow strikes
    /// three foes, one is heard in full; the others tell that they are many.
    /// </summary>
    const float VolumeOfFurther = 0.25f;

    readonly List<(Held<AudioInstance> Copy, double Since)> playing = new(capacity: MostWithoutPlace);

    /// <summary>The time at which the last copy at full volume began.</summary>
    double fLastAddTime = double.NegativeInfinity;

    bool HasJustBegun => Clock.RealTime - fLastAddTime < TooSoon;

    /// <summary>The factor of the sound's own volume at which the next copy plays.</summary>
    public float NextVolume => HasJustBegun ? VolumeOfFurther : 1;

    public bool TakesAnother(AudioInstance template, Placement? location)
    {
        playing.RemoveAll(static p => p.Copy.OrNone() is null);
        if (template.Is2D()) return !HasJustBegun;

        // A quiet copy must not stop the full one that it accompanies.
        if (HasJustBegun && playing.Count >= Most(template)) return false;
        return location is null || !HasJustBegunNear(location.Position);
    }

    /// <summary>Stops the oldest copy when the limit is reached.</summary>
    public void MakeRoom(AudioInstance template)
    {
        if (playing.Count < Most(template)) return;
        playing[0].Copy.OrNone().Recycle();
        playing.RemoveAt(0);
    }

    static int Most(AudioInstance template) =>
        template.mostAtOnce > 0 ? template.mostAtOnce : template.Is2D() ? MostWithoutPlace : int.MaxValue;

    bool HasJustBegunNear(Vector3 place)
    {
        foreach (var (copy, since) in playing)
            if (Clock.RealTime - since < TooSoon && Vector3.DistanceSquared(copy.OrNone()!.Position, place) < 1)
                return true;
        return false;
    }

    public void Add(AudioInstance copy)
    {
        if (!HasJustBegun) fLastAddTime = Clock.RealTime;
        playing.Add((copy.Hold(), Clock.RealTime));
    }

    public void StopAll()
    {
        foreach (var (copy, _) in playing) copy.OrNone().Recycle();
        playing.Clear();
    }
}
