using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>Who touches whom. Each physics step compares that with the step before and reports what is new.</summary>
static class Contacts
{
    /// <param name="When">
    /// The part of the way at which they met: a shot hears of a unit before the wall behind it.
    /// </param>
    readonly record struct Contact(Collider A, Collider B, int VisitA, int VisitB, float When) : IComparable<Contact>
    {
        public int CompareTo(Contact o) => (When, VisitA, VisitB).CompareTo((o.When, o.VisitA, o.VisitB));
    }

    /// <summary>The <see cref="Collider.Visit"/> numbers of two colliders that touch, the lower one first.</summary>
    readonly record struct Pair(int First, int Second);

    /// <summary>
    /// The room for contacts from the start: enough for a crowded fight, so that the sets don't grow in it.
    /// </summary>
    const int UsualPairs = 512;

    static readonly LayerVolumes[] layers = [.. Enumerable.Range(0, 32).Select(_ => new LayerVolumes())];
    static readonly List<int> candidates = new(UsualPairs);

    /// <summary>
    /// The contacts that are not reported yet. A listener may ask for further ones, which are stacked on top.
    /// </summary>
    static readonly List<Contact> news = new(UsualPairs);

    static HashSet<Pair> touching = new(UsualPairs), before = new(UsualPairs);

    public static void FindAll()
    {
        (touching, before) = (before, touching);
        touching.Clear();
        news.Clear();
        for (int layer = 0; layer < 32; layer++) layers[layer].Fill(Colliders.On(layer).All);
        for (int a = 0; a < 32; a++)
            for (int b = a; b < 32; b++)
                if ((Layers.MeetingWith(a) & 1 << b) != 0) Compare(layers[a], layers[b]);
    }

    public static void ReportAll() => ReportFrom(0);

    public static void ReportWayOf(SceneObject mover)
    {
        int first = news.Count;
        FindAtAndBelow(mover);
        ReportFrom(first);
    }

    static void FindAtAndBelow(SceneObject o)
    {
        foreach (var component in o.Components)
            if (component is Collider { isTrigger: true, IsOn: true } trigger) FindAlong(StepVolume.TakeWay(trigger));
        foreach (var child in o) FindAtAndBelow(child);
    }

    static void FindAlong(in StepVolume way)
    {
        for (int meeting = Layers.MeetingWith(way.Collider.Object.Layer); meeting != 0; meeting &= meeting - 1)
        {
            var here = Colliders.On(BitOperations.TrailingZeroCount(meeting));
            for (int i = 0; i < here.Bounds.Length; i++)
            {
                if (!here.Bounds[i].Touches(way.Bounds) || ReferenceEquals(here.All[i], way.Collider)) continue;
                var other = StepVolume.Standing(here.All[i]);
                if (StepVolume.MayMeet(way, other)) Test(way, other, known: touching);
            }
        }
    }

    static void Compare(LayerVolumes some, LayerVolumes others)
    {
        if (some.All.Length > others.All.Length) (some, others) = (others, some);
        var from = some.All;
        var to = others.All;
        for (int i = 0; i < from.Length; i++)
        {
            others.FindNear(from[i].Bounds, candidates);
            foreach (int k in CollectionsMarshal.AsSpan(candidates))
            {
                if (some == others && k <= i) continue;
                if (StepVolume.MayMeet(from[i], to[k])) Test(from[i], to[k], known: before);
            }
        }
    }

    static void Test(in StepVolume a, in StepVolume b, HashSet<Pair> known)
    {
        if (!StepVolume.Meet(a, b)) return;
        var (x, y) = a.Collider.Visit < b.Collider.Visit ? (a.Collider, b.Collider) : (b.Collider, a.Collider);
        var pair = new Pair(x.Visit, y.Visit);
        bool isNew = !known.Contains(pair);
        if (StepVolume.StayTogether(a, b)) touching.Add(pair);
        if (isNew && !ShareBody(x, y)) news.Add(new(x, y, x.Visit, y.Visit, StepVolume.WhenMet(a, b)));
    }

    static void ReportFrom(int first)
    {
        int end = news.Count;
        CollectionsMarshal.AsSpan(news)[first..].Sort();
        for (int i = first; i < end; i++)
        {
            // An earlier report may have ended one of them, or switched it off and on: then it is tested anew.
            var contact = news[i];
            if (contact.A.Visit != contact.VisitA || contact.B.Visit != contact.VisitB) continue;
            Tell(contact.A, contact.B);
            Tell(contact.B, contact.A);
        }
        news.RemoveRange(first, end - first);
    }

    static bool ShareBody(Collider a, Collider b) => BodyOf(a) is { } body && ReferenceEquals(body, BodyOf(b));

    static Body? BodyOf(Collider c) => c.Object.GetAbove<Body>();

    /// <summary>Tells the nearest object with a listener, from the collider's own up to that of its body.</summary>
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
