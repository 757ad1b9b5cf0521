using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>The few nearest neighbours of a walker, as seen from where it stands, on the ground.</summary>
sealed class Surroundings
{
    /// <summary>How many seconds a walker looks ahead.</summary>
    public const float Foresight = 0.8f;

    const int MostNeighbours = 8;

    /// <summary>Seconds in which two agents that stand in each other come apart.</summary>
    const float PartingTime = 0.2f;

    /// <param name="Toward">The direction in which the neighbour stands.</param>
    /// <param name="Reach">The distance at which the two touch.</param>
    /// <param name="GoesFirst">The walker gives way to this one.</param>
    readonly record struct Neighbour(Vector3 Toward, float Distance, Vector3 Velocity, float Reach, bool GoesFirst)
    {
        public float Gap => Distance - Reach;
    }

    /// <summary>The neighbours, beginning with the narrowest gap.</summary>
    readonly List<Neighbour> near = [];

    /// <summary>The widest gap that counts: who is farther away is left out.</summary>
    float widestGap;

    public bool IsFull => near.Count == MostNeighbours;

    public void Clear(float widestGap)
    {
        near.Clear();
        this.widestGap = widestGap;
    }

    public void Note(Vector3 offset, Vector3 velocity, float reach, bool goesFirst)
    {
        float distance = offset.Length(), gap = distance - reach;
        if (gap > widestGap) return;
        if (IsFull) near.RemoveAt(MostNeighbours - 1);
        int place = near.Count;
        while (place > 0 && near[place - 1].Gap > gap) place--;
        var toward = distance > 1e-3f ? offset / distance : Vector3.UnitX;
        near.Insert(place, new(toward, distance, velocity, reach, goesFirst));
        if (IsFull) widestGap = near[^1].Gap;
    }

    /// <summary>How much of that time passes before the first collision at this velocity, from 0 to 1.</summary>
    public float FreePart(Vector3 velocity, float seconds)
    {
        float first = seconds;
        foreach (ref readonly var other in CollectionsMarshal.AsSpan(near))
        {
            var move = velocity - other.Velocity;
            float approach = Vector3.Dot(other.Toward, move) * other.Distance;
            if (!other.GoesFirst || approach <= 0) continue;

            // A slight overlap is allowed, or nobody could leave a tight crowd.
            float room = other.Distance * other.Distance - 0.8f * other.Reach * other.Reach;
            if (room <= 0) return 0;
            float speed2 = move.LengthSquared(), passing = approach * approach - speed2 * room;
            if (passing > 0) first = MathF.Min(first, (approach - MathF.Sqrt(passing)) / speed2);
        }
        return first / seconds;
    }

    /// <summary>
    /// Removes the part of a velocity that would enter a neighbour in this step, and pushes out of overlaps. Agents
    /// step one after the other, so the neighbours stand still meanwhile.
    /// </summary>
    public Vector3 KeepApart(Vector3 velocity, float seconds)
    {
        for (int round = 0; round < 3; round++)
            foreach (ref readonly var other in CollectionsMarshal.AsSpan(near))
            {
                float most = other.Gap / (other.Gap > 0 ? seconds : PartingTime);
                float approach = Vector3.Dot(velocity, other.Toward);
                if (approach > most) velocity -= other.Toward * (approach - most);
            }
        return velocity;
    }
}
