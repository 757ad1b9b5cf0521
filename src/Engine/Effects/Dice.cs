namespace Velmora.Engine;

/// <summary>Random numbers for visual effects only, so that they don't disturb the game's own sequence.</summary>
struct Dice(int seed)
{
    uint state = (uint)seed * 2654435761 | 1;

    /// <summary>A random number from 0 to 1.</summary>
    public float Roll()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / (float)(1 << 24);
    }

    public float Within(MinMax span) => span.At(Roll());
}
