namespace Velmora.Bots;

/// <summary>The keys and the pointer: a bot's only way to act. What it feeds takes effect in the next frame.</summary>
public sealed class Controls
{
    /// <summary>All that the steering keys can do: stand still, or walk in one of eight directions.</summary>
    public static readonly Vector3[] Ways =
        [Vector3.Zero, .. Enumerable.Range(0, 8).Select(i => Vector3.Transform(Vector3.UnitZ, Angles.FromYaw(45 * i)))];

    static readonly Key[] numberKeys = [Key.Digit1, Key.Digit2, Key.Digit3];

    /// <summary>
    /// The least part of a direction along a key's own for which
    /// the key is pressed: they are less than 67.5 degrees apart.
    /// </summary>
    const float LeastShare = 0.383f;

    readonly HashSet<Key> held = [];

    /// <summary>Holds the steering keys that come nearest to the direction; zero lets go of them.</summary>
    public void Steer(Vector3 direction)
    {
        var way = direction.Flat.Normalised;
        Hold(Key.W, way.Z > LeastShare);
        Hold(Key.S, way.Z < -LeastShare);
        Hold(Key.D, way.X > LeastShare);
        Hold(Key.A, way.X < -LeastShare);
    }

    /// <summary>Dashes in the direction in which the hero is steered.</summary>
    public void Swipe() => Tap(Key.Space);

    public void DoubleTap() => Tap(Key.E);

    /// <summary>Casts a skill. A tap aims it at the hero's target.</summary>
    /// <param name="button">The skill button's number from 0 on, as they stand in the HUD.</param>
    public void Cast(int button) => Tap(numberKeys[button]);

    public void Tap(Key key)
    {
        InputFeed.Press(key);
        InputFeed.Release(key);
    }

    public void Click(UiComponent widget)
    {
        InputFeed.Press(0, widget.Placement.PointToWorld(new(widget.Placement.Rect.Centre, 0)).AsVector2());
        InputFeed.Release(0);
    }

    void Hold(Key key, bool isDown)
    {
        if (isDown && held.Add(key)) InputFeed.Press(key);
        if (!isDown && held.Remove(key)) InputFeed.Release(key);
    }
}
