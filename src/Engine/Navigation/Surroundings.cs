using System.Numerics;

namespace Velmora.Engine;

/// <summary>The others near a walker, as seen from where it stands, on the ground.</summary>
sealed class Surroundings
{
    /// <summary>How many seconds a walker looks ahead.</summary>
    const float Foresight = 0.8f;

    /// <summary>Seconds in which two that stand in each other come apart.</summary>
    const float PartingTime = 0.2f;

    /// <param name="Reach">Distance at which the two touch.</param>
    /// <param name="GoesFirst">The walker gives way to this one.</param>
    readonly record struct Neighbour(Vector3 Toward, Vector3 Velocity, float Reach, bool GoesFirst);

    readonly List<Neighbour> near = [];

    public void Clear() => near.Clear();

    public void Note(Vector3 toward, Vector3 velocity, float reach, bool goesFirst, float speed)
    {
        float far = reach + 2 * speed * Foresight;
        if (toward.LengthSquared() < far * far) near.Add(new(toward, velocity, reach, goesFirst));
    }

    /// <summary>How long the walker can keep that velocity before it runs into somebody, as a part of what it foresees.</summary>
    public float FreePart(Vector3 velocity)
    {
        float first = Foresight;
        foreach (var other in near)
        {
            // Shoulders may brush: else nobody could leave a tight crowd.
            float approach = Vector3.Dot(other.Toward, velocity - other.Velocity), room = other.Toward.LengthSquared() - 0.8f * other.Reach * other.Reach;
            if (!other.GoesFirst || approach <= 0) continue;
            if (room <= 0) return 0;
            float speed2 = (velocity - other.Velocity).LengthSquared(), passing = approach * approach - speed2 * room;
            if (passing > 0) first = MathF.Min(first, (approach - MathF.Sqrt(passing)) / speed2);
        }
        return first / Foresight;
    }

    /// <summary>Takes away what would lead into another one within this step, and adds what leads out of one. The others stand still meanwhile, so that holds.</summary>
    public Vector3 KeepApart(Vector3 velocity, float seconds)
    {
        for (int round = 0; round < 3; round++)
            foreach (var other in near)
            {
                float distance = other.Toward.Length(), gap = distance - other.Reach;
                var toward = distance > 1e-3f ? other.Toward / distance : Vector3.UnitX;
                float most = gap / (gap > 0 ? seconds : PartingTime), approach = Vector3.Dot(velocity, toward);
                if (approach > most) velocity -= toward * (approach - most);
            }
        return velocity;
    }
}
