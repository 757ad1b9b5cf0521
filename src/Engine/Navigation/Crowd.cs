using System.Numerics;

namespace Velmora.Engine;

/// <summary>All avoidance agents that are on, sorted into a grid about once a frame.</summary>
static class Crowd
{
    /// <summary>How far an agent may have walked since it was sorted in.</summary>
    const float Slack = 0.2f;

    static readonly List<AvoidanceAgent> all = [];
    static readonly GroundGrid grid = new();
    static readonly List<int> found = [];
    static float largestRadius;
    static int sortedInFrame, stepsUntilSorting;

    public static void Join(AvoidanceAgent agent)
    {
        all.Add(agent);
        stepsUntilSorting = 0;
    }

    public static void Leave(AvoidanceAgent agent)
    {
        all.Remove(agent);
        stepsUntilSorting = 0;
    }

    /// <summary>Call once for each step of an agent, before it looks around.</summary>
    public static void CountStep()
    {
        if (stepsUntilSorting <= 0 || sortedInFrame != Clock.Frame) Sort();
        stepsUntilSorting--;
    }

    /// <summary>Fills the list with all whose edge is within that distance of a point, and some more.</summary>
    public static void FindNear(Vector3 point, float distance, List<AvoidanceAgent> near)
    {
        found.Clear();
        grid.Find(new Bounds(point, point).Grown(distance + largestRadius + Slack), found);
        near.Clear();
        foreach (int index in found) near.Add(all[index]);
    }

    static void Sort()
    {
        (sortedInFrame, stepsUntilSorting, largestRadius) = (Clock.Frame, all.Count, 0);
        grid.Clear();
        for (int i = 0; i < all.Count; i++)
        {
            grid.Add(i, all[i].Position);
            largestRadius = MathF.Max(largestRadius, all[i].radius);
        }
    }
}
