using System.Numerics;

namespace Velmora.Engine;

/// <summary>A collider as one search for contacts sees it. A trigger that flew farther than its own size stands for all of its way.</summary>
readonly struct StepVolume
{
    public required Collider Collider { get; init; }
    public required Bounds Bounds { get; init; }
    public bool IsTrigger { get; private init; }
    Vector3? Start { get; init; }

    public static StepVolume Of(Collider c)
    {
        if (!c.isTrigger || c is not ConvexCollider { Solid: var solid } convex) return new() { Collider = c, Bounds = c.Bounds, IsTrigger = c.isTrigger };
        var start = convex.LastCentre;
        convex.LastCentre = solid.Centre;
        if (start is not { } from || Vector3.Distance(from, solid.Centre) <= solid.Thickness) return new() { Collider = c, Bounds = c.Bounds, IsTrigger = true };
        return new() { Collider = c, Bounds = solid.FlownFrom(from).Bounds, IsTrigger = true, Start = from };
    }

    Solid Until(float part) => ((ConvexCollider)Collider).Solid is var solid && Start is { } start ? solid.FlownFrom(start, part) : solid;

    public static bool Meet(in StepVolume a, in StepVolume b, float part = 1)
    {
        if (a.Collider is not ConvexCollider) return b.Collider is ConvexCollider && a.Collider.Touches(b.Until(part));
        return b.Collider is ConvexCollider ? Gap.Touch(a.Until(part), b.Until(part)) : b.Collider.Touches(a.Until(part));
    }

    /// <summary>Whether two that meet on the way still touch at its end.</summary>
    public static bool StayTogether(in StepVolume a, in StepVolume b) =>
        (a.Start is null && b.Start is null) || Meet(a with { Start = null }, b with { Start = null });

    /// <summary>The part of the step's way after which two that meet first do. Way only ever adds room, so halving finds it.</summary>
    public static float WhenMet(in StepVolume a, in StepVolume b)
    {
        if (a.Start is null && b.Start is null) return 0;
        float apart = 0, met = 1;
        for (int i = 0; i < 8; i++)
            if ((apart + met) / 2 is var middle && Meet(a, b, middle)) met = middle; else apart = middle;
        return met;
    }
}
