using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A collider as one search for contacts sees it.
/// A trigger that moved farther than its own size is swept along its way.
/// </summary>
readonly struct StepVolume
{
    public required Collider Collider { get; init; }
    public required Bounds Bounds { get; init; }

    // These are copies of the collider's values, since most pairs are refused by them alone.
    bool IsTrigger { get; init; }
    int Group { get; init; }
    int MetGroups { get; init; }

    Vector3? Start { get; init; }

    /// <summary>The collider where it is now, without its way.</summary>
    public static StepVolume Standing(Collider c) =>
        new() { Collider = c, Bounds = c.Bounds, IsTrigger = c.isTrigger, Group = c.Group, MetGroups = c.MetGroups };

    /// <summary>The collider with its way since the last search. The next way starts here.</summary>
    public static StepVolume TakeWay(Collider c)
    {
        var standing = Standing(c);
        if (!c.isTrigger || c is not ConvexCollider convex) return standing;
        ref readonly var solid = ref convex.Solid;
        var start = convex.LastCentre;
        convex.LastCentre = solid.Centre;
        if (start is not { } from || Vector3.Distance(from, solid.Centre) <= solid.Thickness) return standing;
        return standing with { Bounds = solid.FlownFrom(from).Bounds, Start = from };
    }

    Solid Until(float part)
    {
        ref readonly var solid = ref ((ConvexCollider)Collider).Solid;
        return Start is { } start ? solid.FlownFrom(start, part) : solid;
    }

    public static bool MayMeet(in StepVolume a, in StepVolume b) =>
        (a.Group & b.MetGroups) != 0 && (b.Group & a.MetGroups) != 0
        && (a.IsTrigger || b.IsTrigger)
        && a.Bounds.Touches(b.Bounds);

    public static bool Meet(in StepVolume a, in StepVolume b, float part = 1)
    {
        if (a.Collider is not ConvexCollider) return b.Collider is ConvexCollider && a.Collider.Touches(b.Until(part));
        if (b.Collider is not ConvexCollider) return b.Collider.Touches(a.Until(part));
        return Gap.Touch(a.Until(part), b.Until(part));
    }

    /// <summary>Whether two that meet on the way still touch at its end.</summary>
    public static bool StayTogether(in StepVolume a, in StepVolume b) =>
        (a.Start is null && b.Start is null) || Meet(a with { Start = null }, b with { Start = null });

    /// <summary>The part of the way, 0 to 1, at which two volumes first touch; found by bisection.</summary>
    public static float WhenMet(in StepVolume a, in StepVolume b)
    {
        if (a.Start is null && b.Start is null) return 0;
        float apart = 0, met = 1;
        for (int i = 0; i < 8; i++)
            if ((apart + met) / 2 is var middle && Meet(a, b, middle)) met = middle; else apart = middle;
        return met;
    }
}
