using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// Tells components once when something begins to touch their volume. Each physics step compares who touches whom with the step before;
/// there is no word of staying or leaving.
/// </summary>
public sealed class TriggerReports : EnginePart
{
    /// <param name="When">Part of the step's way at which they met, so that a shot hears of the man before the wall behind him.</param>
    readonly record struct Contact(Collider A, Collider B, int VisitA, int VisitB, float When) : IComparable<Contact>
    {
        public int CompareTo(Contact o) => (When, VisitA, VisitB).CompareTo((o.When, o.VisitA, o.VisitB));
    }

    /// <summary>Two visits of colliders that touch, the earlier one first.</summary>
    readonly record struct Pair(int First, int Second);

    readonly List<StepVolume>[] layers = [.. Enumerable.Range(0, 32).Select(_ => new List<StepVolume>())];
    readonly List<Contact> news = [];
    HashSet<Pair> touching = [], before = [];

    protected internal override void FindContacts()
    {
        (touching, before) = (before, touching);
        touching.Clear();
        news.Clear();
        for (int layer = 0; layer < 32; layer++)
        {
            layers[layer].Clear();
            foreach (var c in Colliders.On(layer).All) layers[layer].Add(StepVolume.Of(c));
        }
        for (int a = 0; a < 32; a++)
            for (int b = a; b < 32; b++)
                if ((Layers.MeetingWith(a) & 1 << b) != 0) Compare(layers[a], layers[b]);
        news.Sort();
    }

    void Compare(List<StepVolume> some, List<StepVolume> others)
    {
        var from = CollectionsMarshal.AsSpan(some);
        var to = CollectionsMarshal.AsSpan(others);
        for (int i = 0; i < from.Length; i++)
        {
            ref readonly var a = ref from[i];
            for (int k = some == others ? i + 1 : 0; k < to.Length; k++)
            {
                ref readonly var b = ref to[k];
                if ((a.IsTrigger || b.IsTrigger) && a.Bounds.Touches(b.Bounds) && StepVolume.Meet(a, b)) Note(a, b);
            }
        }
    }

    void Note(in StepVolume a, in StepVolume b)
    {
        var (x, y) = (a.Collider, b.Collider);
        var pair = new Pair(Math.Min(x.Visit, y.Visit), Math.Max(x.Visit, y.Visit));
        if (StepVolume.StayTogether(a, b)) touching.Add(pair);
        if (before.Contains(pair) || (BodyOf(x) is { } body && ReferenceEquals(body, BodyOf(y)))) return;
        news.Add(new(x, y, x.Visit, y.Visit, StepVolume.WhenMet(a, b)));
    }

    protected internal override void ReportContacts()
    {
        foreach (var c in news)
        {
            // An earlier report may have ended one of them, or switched it off and on: then it is tested anew.
            if (c.A.Visit != c.VisitA || c.B.Visit != c.VisitB) continue;
            Tell(c.A, c.B);
            Tell(c.B, c.A);
        }
    }

    static Body? BodyOf(Collider c) => c.Object.GetAbove<Body>();

    /// <summary>The collider's own object hears it when something there listens, else the nearest one above that does, up to the body.</summary>
    static void Tell(Collider own, Collider other)
    {
        var top = BodyOf(own)?.Object ?? own.Object;
        for (var o = own.Object; o is not null; o = o.Parent)
            if (Tell(o, other) || ReferenceEquals(o, top)) return;
    }

    static bool Tell(SceneObject listener, Collider other)
    {
        bool heard = false;
        using var turn = Snapshot.Of(listener.Components);
        foreach (var c in turn.Items)
        {
            if (!c.HearsTriggers || !c.IsOn) continue;
            heard = true;
            try { c.OnTriggerEntered(other); } catch (Exception e) { Log.Exception(e, c); }
        }
        return heard;
    }
}
