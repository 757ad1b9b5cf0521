namespace Velmora.Sound;

/// <summary>The average loudness of a mix, as broadcasters measure it: the ear hears less of the bass.</summary>
public sealed class Loudness
{
    readonly Ear left = new(), right = new();
    double power;
    long pairs;

    /// <summary>The average loudness, in LUFS.</summary>
    public double Average => 10 * Math.Log10(power / pairs) - 0.691;

    public void Hear(ReadOnlySpan<float> stereo)
    {
        for (int i = 0; i < stereo.Length; i += 2) power += left.Power(stereo[i]) + right.Power(stereo[i + 1]);
        pairs += stereo.Length / 2;
    }

    /// <summary>The standard's two filters, for 48,000 samples a second.</summary>
    sealed class Ear
    {
        readonly Filter head = new(1.53512486, -2.69169619, 1.19839281, -1.69065929, 0.73248077);
        readonly Filter bass = new(1, -2, 1, -1.99004745, 0.99007225);

        public double Power(float sample) => Math.Pow(bass.Pass(head.Pass(sample)), 2);
    }

    sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        double first, second;

        public double Pass(double sample)
        {
            double passed = b0 * sample + first;
            first = b1 * sample - a1 * passed + second;
            second = b2 * sample - a2 * passed;
            return passed;
        }
    }
}
