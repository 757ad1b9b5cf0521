namespace Velmora.Sound;

/// <summary>How strong a sound is in each of the bands that the ear tells apart.</summary>
static class Spectrum
{
    /// <summary>The number of samples that are looked at together; a power of two.</summary>
    public const int Length = 8192;

    /// <summary>The edges of the bands, in Hz. Small loudspeakers play nothing below the first.</summary>
    static readonly int[] edges =
    [
        100, 200, 300, 400, 510, 630, 770, 920, 1080, 1270, 1480, 1720,
        2000, 2320, 2700, 3150, 3700, 4400, 5300, 6400, 7700, 9500, 12000,
    ];

    public static IEnumerable<double> Bands(Complex[] sound)
    {
        var waves = Transform(sound);
        return edges.Zip(edges.Skip(1), (from, to) =>
            waves[Bin(from)..Bin(to)].Sum(wave => wave.Real * wave.Real + wave.Imaginary * wave.Imaginary));
    }

    static int Bin(int frequency) => frequency * Length / Voices.Rate;

    /// <summary>The fast Fourier transform: that of the even and that of the odd samples, combined.</summary>
    static Complex[] Transform(Complex[] sound)
    {
        int half = sound.Length / 2;
        if (half == 0) return sound;
        var even = Transform([.. sound.Where((_, i) => i % 2 == 0)]);
        var odd = Transform([.. sound.Where((_, i) => i % 2 == 1)]);
        var whole = new Complex[sound.Length];
        for (int i = 0; i < half; i++)
        {
            var turned = Complex.FromPolarCoordinates(1, -Math.PI * i / half) * odd[i];
            whole[i] = even[i] + turned;
            whole[i + half] = even[i] - turned;
        }
        return whole;
    }
}
