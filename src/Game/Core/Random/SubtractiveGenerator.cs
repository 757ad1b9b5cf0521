namespace Velmora.Core;

/// <summary>
/// The lagged subtractive generator behind every seeded roll. Written out here, so that no other runtime can ever
/// change a roll.
/// </summary>
sealed class SubtractiveGenerator
{
    const int Largest = int.MaxValue, SeedBase = 161803398;

    readonly int[] state = new int[56];
    int first, second = 21;

    public SubtractiveGenerator(int seed)
    {
        int previous = SeedBase - (seed == int.MinValue ? int.MaxValue : Math.Abs(seed));
        int current = 1;
        state[55] = previous;
        for (int i = 1; i < 55; i++)
        {
            int place = 21 * i % 55;
            state[place] = current;
            current = previous - current;
            if (current < 0) current += Largest;
            previous = state[place];
        }
        for (int round = 0; round < 4; round++)
            for (int i = 1; i < 56; i++)
            {
                state[i] -= state[1 + (i + 30) % 55];
                if (state[i] < 0) state[i] += Largest;
            }
    }

    /// <summary>The next number, from 0 to 2147483646.</summary>
    public int Next()
    {
        if (++first == 56) first = 1;
        if (++second == 56) second = 1;
        int next = state[first] - state[second];
        if (next == Largest) next--;
        else if (next < 0) next += Largest;
        return state[first] = next;
    }

    /// <summary>The next number, from 0 up to, but not including, 1.</summary>
    public double NextDouble() => Next() * (1.0 / Largest);
}
