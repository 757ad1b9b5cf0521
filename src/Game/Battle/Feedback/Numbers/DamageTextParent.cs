namespace Velmora.Battle;

/// <summary>One floating number. Distances are canvas units; curves run over its life, from 0 to 1.</summary>
public sealed class DamageTextParent : Component
{
    /// <summary>Room that a letter takes, in font sizes.</summary>
    static readonly Vector2 letterRoom = new(0.62f, 0.88f);

    [Authored] public Text damageText = null!;
    [Authored] public TextOutline outline = null!;
    [Authored] public FadeGroup fade = null!;

    /// <summary>Seconds that it stays.</summary>
    [Authored] public float clipLenght = 0.6666667f;

    /// <summary>How far it has drifted from where it appeared.</summary>
    [Authored] public Curve way = new(0);

    [Authored] public Curve size = new(1);
    [Authored] public Curve opacity = new(1);

    /// <summary>The place in the world that it floats from.</summary>
    Vector3 anchor;
    float sideways, pushed, shownPush;
    Vector2 place, halfRoom;

    public DamageTextLook Look { get; private set; } = null!;
    public long VictimUid { get; private set; }
    public int Value { get; private set; }
    public float accTime { get; private set; }

    public bool IsOver => accTime >= clipLenght;

    float Life => accTime / clipLenght;
    float Direction => Look.sinks ? -1 : 1;

    /// <param name="side">Where it stands between left (-1) and right (1).</param>
    public void Begin(Entity victim, DamageTextLook look, int value, float side)
    {
        const float AboveHead = 0.75f, BelowFeet = 0.35f, Scatter = 16;
        (VictimUid, Look, accTime) = (victim.uid, look, 0);
        float head = victim.boneTransform?.FigureHeight ?? victim.fHeight;
        anchor = victim.Position + Vector3.UnitY * (look.sinks ? -BelowFeet : head + AboveHead);
        (sideways, pushed, shownPush) = (side * Scatter, 0, 0);
        (damageText.Colour, outline.Colour) = (look.colour, look.outline);
        Placement.LocalAngles = new(0, 0, look.tilt);
        SetText(value);
        Object.Active = true;
    }

    public void SetText(int value)
    {
        Value = value;
        Span<char> letters = stackalloc char[32];
        value.TryFormat(letters[Look.before.Length..], out int digits);
        Look.before.CopyTo(letters);
        Look.after.CopyTo(letters[(Look.before.Length + digits)..]);
        int length = Look.before.Length + digits + Look.after.Length;
        damageText.Show(letters[..length]);
        halfRoom = letterRoom * new Vector2(length, 1) * (damageText.FontSize * Look.size / 2);
    }

    public void UpdateCustom(float fDeltaTime)
    {
        const float PushSpeed = 900;
        accTime += fDeltaTime;
        shownPush = shownPush.MovedToward(pushed, PushSpeed * fDeltaTime);
    }

    /// <summary>Finds its place on the canvas, clear of all younger numbers, which have theirs already.</summary>
    /// <param name="younger">From the oldest to the youngest.</param>
    public void Place(Camera camera, Vector2 canvasSize, ReadOnlySpan<DamageTextParent> younger)
    {
        var seen = camera.WorldToView(anchor);
        place = (new Vector2(seen.X, seen.Y) - new Vector2(0.5f)) * canvasSize;
        place += new Vector2(sideways, Direction * (halfRoom.Y + way.At(Life) + pushed));

        // At the hedge it moves in, rather than being cut off.
        float widest = Math.Max(0, canvasSize.X / 2 - halfRoom.X);
        if (seen.X is >= 0 and <= 1) place.X = Math.Clamp(place.X, -widest, widest);
        for (int i = younger.Length - 1; i >= 0; i--) MakeRoomFor(younger[i]);

        Placement.LocalPosition = new(place.X, place.Y - Direction * (pushed - shownPush), 0);
        Placement.LocalScale = new(Look.size * size.At(Life));
        fade.Alpha = opacity.At(Life);
    }

    void MakeRoomFor(DamageTextParent other)
    {
        var (apart, needed) = (place - other.place, halfRoom + other.halfRoom);
        if (Math.Abs(apart.X) >= needed.X || Math.Abs(apart.Y) >= needed.Y) return;
        float push = needed.Y - Direction * apart.Y;
        pushed += push;
        place.Y += Direction * push;

        // One that nobody has seen yet needs no gliding.
        if (accTime == 0) shownPush = pushed;
    }
}
