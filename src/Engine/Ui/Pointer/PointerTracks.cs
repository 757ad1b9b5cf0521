namespace Velmora.Engine;

/// <summary>
/// All fingers that touch the interface. A press or drag ends as soon as its handler is switched off, by itself or from
/// above: the handler is told that it was cut off, and hears no more of that finger.
/// </summary>
static class PointerTracks
{
    static readonly List<PointerTrack> all = [];

    public static PointerTrack Of(int finger)
    {
        foreach (var track in all) if (track.Finger == finger) return track;
        all.Add(new(finger));
        return all[^1];
    }

    /// <summary>Called while the handler still works, but is about to be switched off.</summary>
    public static void LetGo(Component handler)
    {
        foreach (var track in all) track.LetGo(handler);
    }

    /// <summary>Called when the canvas shows nothing more. What stands on it may go on running, but out of reach.</summary>
    public static void LetGo(Canvas canvas)
    {
        foreach (var track in all) track.LetGo(canvas);
    }

    public static void LetGo()
    {
        foreach (var track in all) track.LetGo();
    }

    public static void Reset() => all.Clear();
}
