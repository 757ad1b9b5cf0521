namespace Velmora.Sound;

/// <summary>The first moments of a cry that players should notice, beside all other sounds of those moments.</summary>
/// <param name="sound">As in "moth_attack". Two moths that cry together are one warning.</param>
public sealed class Cry(string sound)
{
    /// <summary>
    /// The part of a cry that counts: its first third of a second, in
    /// samples. A cry that is clear in either half of it is heard.
    /// </summary>
    const int Pieces = 2, Length = Pieces * Spectrum.Length;

    /// <summary>How many times stronger than all else together a cry must be in any band to be heard: 3 dB.</summary>
    const double Clear = 2;

    readonly Complex[] own = new Complex[Length], others = new Complex[Length];
    int heard;

    public string Sound => sound;
    public bool IsComplete => heard >= Length;
    public bool IsMasked => !Enumerable.Range(0, Pieces).Any(IsClear);

    /// <summary>Whether a sound is a cry: a foe winds up, or the hero is hurt.</summary>
    public static bool IsOne(string sound) => sound.EndsWith("_attack") || sound is "hero_hurt" or "knight_hurt";

    public void Hear(string other, ReadOnlySpan<float> stereo)
    {
        var part = other == sound ? own : others;
        for (int i = 0; i < stereo.Length / 2 && heard + i < Length; i++)
            part[heard + i] += stereo[2 * i] + stereo[2 * i + 1];
    }

    /// <param name="pairs">Samples that all voices have added.</param>
    public void Advance(int pairs) => heard += pairs;

    bool IsClear(int piece)
    {
        Range range = (piece * Spectrum.Length)..((piece + 1) * Spectrum.Length);
        var bands = Spectrum.Bands(own[range]).Zip(Spectrum.Bands(others[range]));
        return bands.Any(band => band.First > Clear * band.Second);
    }
}
