using System.Numerics;

namespace Velmora.Engine;

// Decides what the texture shows: the models whole, wherever they leap.
public partial class ModelPicture
{
    /// <summary>
    /// The viewer steps back before the models reach out of the rectangle, where a title or the screen's edge would
    /// hide a part of them. The pivot must lie inside the rectangle.
    /// </summary>
    [Authored] public bool staysInside;

    /// <summary>
    /// How much of the zoom comes back in a second. Any faster, and beating wings would make a figure pulse.
    /// </summary>
    const float ReturnSpeed = 0.04f;

    /// <summary>Canvas units by which the texture grows at a time, so that there is seldom a new one.</summary>
    const float RoomStep = 64;

    /// <summary>The factor of the models' size; below 1 while the viewer has stepped back.</summary>
    float zoom = 1;

    /// <summary>How far the texture reaches beyond the rectangle: to the lower left, and to the upper right.</summary>
    Vector2 roomBelow, roomAbove;

    /// <summary>The rectangle around the models as they now stand, measured from the pivot.</summary>
    Rect taken;

    /// <summary>The rectangle that the texture shows, measured from the pivot.</summary>
    Rect Frame => Rect.Between(Placement.Rect.Low - roomBelow, Placement.Rect.High + roomAbove);

    /// <summary>The matrix from the world to the viewer, in units of the models.</summary>
    Matrix4x4 ToView
    {
        get
        {
            Matrix4x4.Invert(Placement.ToWorld, out var toPicture);
            return toPicture * Matrix4x4.CreateRotationX(-pitch * Angles.ToRadians);
        }
    }

    Matrix4x4 ToClip
    {
        get
        {
            const float Deep = 20;
            var frame = Frame;
            float scale = 2 * unit * zoom;
            var clip = Matrix4x4.CreateScale(scale / frame.Width, scale / frame.Height, 1 / Deep);
            clip.M41 = -1 - 2 * frame.X / frame.Width;
            clip.M42 = -1 - 2 * frame.Y / frame.Height;
            return clip;
        }
    }

    void MeasureModels()
    {
        const float OutlineRoom = 4;    // a model may ask for a fatter outline
        var box = Bounds.None;
        var toView = ToView;
        foreach (var model in models)
            if (model.Part is { } part)
                box = box.With(part.Fine.BoundsInPose(model.Bones, model.Placement.ToWorld * toView));
        box = box.Grown(outlineWidth * OutlineRoom);
        Vector2 low = box.Low.AsVector2() * unit, high = box.High.AsVector2() * unit;
        if (staysInside) zoom = MathF.Min(ZoomThatShows(low, high), zoom + ReturnSpeed * Clock.UnscaledFrameTime);
        Change(ref taken, low.X < high.X ? Rect.Between(low * zoom, high * zoom) : default);
    }

    /// <summary>The highest zoom, up to 1, that keeps what reaches from low to high inside the rectangle.</summary>
    float ZoomThatShows(Vector2 low, Vector2 high)
    {
        var rect = Placement.Rect;
        var below = rect.Low / Vector2.Min(low, rect.Low);
        var above = rect.High / Vector2.Max(high, rect.High);
        return MathF.Min(MathF.Min(below.X, below.Y), MathF.Min(above.X, above.Y));
    }

    void MakeRoom()
    {
        var rect = Placement.Rect;
        roomBelow = Vector2.Max(roomBelow, InSteps(rect.Low - taken.Low));
        roomAbove = Vector2.Max(roomAbove, InSteps(taken.High - rect.High));

        // The room is limited, since nobody sees what is farther away than the screen is large.
        static Vector2 InSteps(Vector2 way) => Vector2.Min(
            new Vector2(MathF.Ceiling(way.X / RoomStep), MathF.Ceiling(way.Y / RoomStep)) * RoomStep,
            Canvas.AuthoredSize);
    }
}
