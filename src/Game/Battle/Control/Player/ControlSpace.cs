using static Velmora.Core.Velmora_Options;

namespace Velmora.Battle;

/// <summary>What lengths and directions on the screen mean for the controls.</summary>
public static class ControlSpace
{
    /// <summary>Each frame of walking orders a walk to a point this far ahead.</summary>
    public const float WalkAhead = 5;

    const float ReferenceDpi = 420;

    /// <summary>The pixels of this screen that stand for one pixel of the reference screen.</summary>
    public static float dpiFactor =>
        OptionDatas.SCREEN_WIDTH == 0 ? 1 : OptionDatas.DPI * Screen.Width / OptionDatas.SCREEN_WIDTH / ReferenceDpi;

    /// <summary>Pixels that a flick must exceed, by the option "Swipe length".</summary>
    public static float DASH_LENGTH => dpiFactor * (int)data.dashPixels * 10;

    /// <summary>Pixels that a held aim moves for one of the finger, by the option "Aim speed".</summary>
    public static float AimSpeed => data.dragSense * 0.1f;

    /// <summary>The direction on the ground that looks like this one on the screen; 1 long, or zero.</summary>
    public static Vector3 MouseMoveToWorldDirection(Vector2 onScreen)
    {
        var angles = Camera.Main?.Placement.WorldAngles ?? Vector3.Zero;
        var way = new Vector3(onScreen.X, 0, onScreen.Y);
        return Vector3.Transform(way, Angles.ToRotation(angles with { X = 0 })).Flat.Normalised;
    }
}
