namespace Velmora.Engine;

/// <summary>The graphics quality level. It can be changed at any time.</summary>
public static class Quality
{
    /// <param name="Samples">How many samples each pixel has, for smooth edges.</param>
    /// <param name="Shadows">Figures throw shadows. If not, only the discs below their feet remain.</param>
    /// <param name="Rim">Upper edges have a rim of light.</param>
    internal readonly record struct Settings(int Samples, bool Shadows, bool Rim);

    static readonly Settings[] levels = [new(1, false, false), new(4, true, false), new(4, true, true)];

    public static int LevelCount => levels.Length;

    /// <summary>The level, from 0 to 2. The lowest runs without a graphics card.</summary>
    public static int Level { get; set => field = Math.Clamp(value, 0, levels.Length - 1); } = 2;

    internal static Settings Now => levels[Level];
}
