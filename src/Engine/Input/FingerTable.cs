using System.Numerics;

namespace Velmora.Engine;

/// <summary>Turns reports about fingers into one phase each per frame: however fast a tap is, every frame sees its start before its end.</summary>
static class FingerTable
{
    const int Most = 16;

    enum Report : byte { Press, Move, Release }
    readonly record struct Entry(Report Report, int Finger, Vector2 At, bool PassesUi);

    static readonly Finger[] fingers = new Finger[Most];
    static readonly List<Entry> reports = [];
    static int count;

    public static ReadOnlySpan<Finger> Now => fingers.AsSpan(0, count);
    public static Vector2 Pointer { get; private set; }

    public static void Press(int finger, Vector2 at, bool passesUi) => reports.Add(new(Report.Press, finger, at, passesUi));
    public static void Move(int finger, Vector2 at) => reports.Add(new(Report.Move, finger, at, false));
    public static void Release(int finger) => reports.Add(new(Report.Release, finger, default, false));

    /// <summary>Plays the reports that have come since the last frame. What a finger can't do in one frame waits for the next.</summary>
    public static void Advance()
    {
        ForgetLifted();
        int waiting = 0;
        for (int i = 0; i < reports.Count; i++)
            if (IsBlocked(reports[i].Finger, waiting) || !Apply(reports[i])) reports[waiting++] = reports[i];
        reports.RemoveRange(waiting, reports.Count - waiting);
    }

    public static void Reset()
    {
        count = 0;
        reports.Clear();
        Pointer = default;
    }

    static void ForgetLifted()
    {
        int left = 0;
        for (int i = 0; i < count; i++)
            if (fingers[i].Phase != FingerPhase.Lifted) fingers[left++] = fingers[i] with { Phase = FingerPhase.Down, Way = default };
        count = left;
    }

    /// <summary>An earlier report of the same finger waits already.</summary>
    static bool IsBlocked(int finger, int waiting)
    {
        for (int i = 0; i < waiting; i++) if (reports[i].Finger == finger) return true;
        return false;
    }

    /// <returns>False when it has to wait for the next frame.</returns>
    static bool Apply(in Entry entry)
    {
        int at = Find(entry.Finger);
        if (at < 0)
        {
            if (entry.Report == Report.Press && count < Most) fingers[count++] = new(entry.Finger, entry.At, default, FingerPhase.Started, entry.PassesUi);
            if (entry.Report != Report.Release && !entry.PassesUi) Pointer = entry.At;
            return true;
        }
        ref var finger = ref fingers[at];
        if (entry.Report == Report.Press) return finger.Phase != FingerPhase.Lifted;
        if (finger.Phase != FingerPhase.Down) return false;
        finger = entry.Report == Report.Release
            ? finger with { Phase = FingerPhase.Lifted }
            : finger with { Position = entry.At, Way = finger.Way + entry.At - finger.Position };
        if (!finger.PassesUi && at == 0) Pointer = finger.Position;
        return true;
    }

    static int Find(int finger)
    {
        for (int i = 0; i < count; i++) if (fingers[i].Index == finger) return i;
        return -1;
    }
}
