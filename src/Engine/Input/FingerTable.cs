using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Turns pointer events into one phase per finger and frame. However short a tap is, one frame sees its start and a
/// later one its end.
/// </summary>
static class FingerTable
{
    const int Most = 16;

    enum Report : byte { Press, Move, Release }
    readonly record struct Entry(Report Report, int Finger, Vector2 At);

    static readonly Finger[] fingers = new Finger[Most];
    static readonly List<Entry> reports = [];
    static int count;

    public static ReadOnlySpan<Finger> Now => fingers.AsSpan(0, count);

    /// <summary>Whether a finger went down in this frame.</summary>
    public static bool HasPress
    {
        get
        {
            foreach (ref readonly var finger in Now) if (finger.Phase == FingerPhase.Started) return true;
            return false;
        }
    }

    /// <summary>The place of the mouse, with or without its button.</summary>
    public static Vector2 Pointer { get; private set; }

    public static void Press(int finger, Vector2 at) => reports.Add(new(Report.Press, finger, at));
    public static void Move(int finger, Vector2 at) => reports.Add(new(Report.Move, finger, at));
    public static void Release(int finger) => reports.Add(new(Report.Release, finger, default));

    /// <summary>Applies the queued events. Those that don't fit into this frame stay queued for the next.</summary>
    public static void Advance()
    {
        ForgetLifted();
        int waiting = 0;
        for (int i = 0; i < reports.Count; i++)
            if (Waits(reports[i].Finger, waiting) || !Play(reports[i])) reports[waiting++] = reports[i];
        reports.RemoveRange(waiting, reports.Count - waiting);
    }

    public static void Reset()
    {
        count = 0;
        Pointer = default;
        reports.Clear();
    }

    static void ForgetLifted()
    {
        int left = 0;
        for (int i = 0; i < count; i++)
        {
            if (fingers[i].Phase == FingerPhase.Lifted) continue;
            fingers[left++] = fingers[i] with { Phase = FingerPhase.Down, Way = default };
        }
        count = left;
    }

    /// <summary>Whether an earlier event of the same finger waits for the next frame already.</summary>
    static bool Waits(int finger, int waiting)
    {
        for (int i = 0; i < waiting; i++) if (reports[i].Finger == finger) return true;
        return false;
    }

    /// <summary>Plays an event.</summary>
    /// <returns>False when the event must wait for the next frame.</returns>
    static bool Play(in Entry entry)
    {
        int slot = 0;
        while (slot < count && fingers[slot].Index != entry.Finger) slot++;
        if (slot == count) { Begin(entry); return true; }

        ref var finger = ref fingers[slot];
        if (entry.Report == Report.Press) return finger.Phase != FingerPhase.Lifted;
        if (finger.Phase != FingerPhase.Down) return false;

        if (entry.Report == Report.Release) finger = finger with { Phase = FingerPhase.Lifted };
        else finger = finger with { Position = entry.At, Way = finger.Way + entry.At - finger.Position };
        if (finger.Index == 0) Pointer = finger.Position;
        return true;
    }

    static void Begin(in Entry entry)
    {
        if (entry.Report == Report.Release) return;
        if (entry.Finger == 0) Pointer = entry.At;
        if (entry.Report != Report.Press || count == Most) return;
        fingers[count++] = new(entry.Finger, entry.At, default, FingerPhase.Started);
    }
}
