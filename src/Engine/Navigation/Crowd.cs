using System.Numerics;

namespace Velmora.Engine;

/// <summary>All avoidance agents that are on, sorted into a grid about once a frame.</summary>
static class Crowd
{
    /// <summary>Units that an agent may have walked since it was sorted into the grid.</summary>
    const float Slack = 0.2f;

    static readonly List<AvoidanceAgent> all = [];
    static readonly GroundGrid grid = new();
    static readonly List<int> found = new(capacity: 256);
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

    /// <summary>
    /// Counts the steps, to sort the agents anew in time. Call it for each step of an agent, before that looks around.
    /// </summary>
    public static void CountStep()
    {
        if (stepsUntilSorting <= 0 || sortedInFrame != Clock.Frame) Sort();
        stepsUntilSorting--;
    }

    public static AvoidanceAgent At(int index) => all[index];

    /// <summary>
    /// The indices of all agents whose edge is within that distance
    /// of a point, and of some more. Valid until the next call.
    /// </summary>
    public static List<int> FindNear(Vector3 point, float distance)
    {
        found.Clear();
        grid.Find(new Bounds(point, point).Grown(distance + largestRadius + Slack), found);
        return found;
    }

    static void Sort()
    {
        sortedInFrame = Clock.Frame;
        stepsUntilSorting = all.Count;
        largestRadius = 0;
        grid.Clear();
        for (int i = 0; i < all.Count; i++)
        {
            grid.Add(i, all[i].Position);
            largestRadius = MathF.Max(largestRadius, all[i].radius);
        }
    }
}
