namespace Velmora.Sound;

/// <summary>How often a mix is louder than loudspeakers can play, and how long the limiter has to bend it.</summary>
public sealed class Peaks
{
    /// <summary>Seconds between two peaks below which they are one to the ear.</summary>
    const double Together = 0.1;

    double time, lastPeak = -Together, over, limited;
    int times;

    /// <summary>How many times the mix goes above full scale in three minutes.</summary>
    public double Times => times * 180 / time;

    /// <summary>For how many milliseconds of three minutes the mix is above full scale.</summary>
    public double TimeOver => 1000 * over * 180 / time;

    /// <summary>The percentage of frames in which the limiter works.</summary>
    public double Limited => 100 * limited / time;

    /// <param name="stereo">One frame.</param>
    public void Hear(ReadOnlySpan<float> stereo)
    {
        const double Step = 0.5 / Voices.Rate;
        bool isLimited = false;
        foreach (float sample in stereo)
        {
            time += Step;
            isLimited |= Math.Abs(sample) > Voices.Straight;
            if (Math.Abs(sample) <= 1) continue;
            if (time > lastPeak + Together) times++;
            lastPeak = time;
            over += Step;
        }
        if (isLimited) limited += stereo.Length * Step;
    }
}
