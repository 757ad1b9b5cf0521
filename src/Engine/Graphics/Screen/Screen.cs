using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// The game's own screen, portrait 9:16. All pixel positions in the game refer to it, from the bottom left. The window
/// scales it to fit.
/// </summary>
public static class Screen
{
    /// <summary>Dots per inch that a phone of that width reports. The sizes of gestures follow from it.</summary>
    public const float Dpi = 420;

    public static int Width { get; private set; } = 1080;
    public static int Height => Width * 16 / 9;
    public static Vector2 Size => new(Width, Height);

    /// <summary>Sets the width of the picture, to 720 or 1080 pixels. It counts from the next picture on.</summary>
    public static void SetWidth(int width) =>
        Width = width is 720 or 1080
            ? width
            : throw new ArgumentOutOfRangeException(nameof(width), width, "The picture is 720 or 1080 pixels wide");

    internal static void Reset() => Width = 1080;
}
