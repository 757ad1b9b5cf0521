namespace Velmora.Battle;

/// <summary>One floating number. Distances are canvas units; curves run over its life, from 0 to 1.</summary>
public sealed class DamageTextParent : Component
{
    /// <summary>The width and height that a letter takes, as factors of the font size.</summary>
    static readonly Vector2 letterRoom = new(0.66f, 0.95f);

    [Authored] public Text damageText = null!;
    [Authored] public TextOutline outline = null!;
    [Authored] public FadeGroup fade = null!;

    /// <summary>Seconds that the number stays.</summary>
    [Authored] public float clipLenght = 0.6666667f;

    /// <summary>
    /// Canvas units that younger numbers may push this one away.
    /// Beyond that nobody could tell whose it is, and it disappears.
    /// </summary>
    [Authored] public float farthestPush = 125;

    /// <summary>Canvas units that the number has drifted from where it appeared, over its life from 0 to 1.</summary>
    [Authored] public Curve way = new(0);

    /// <summary>Factor of the letters' size, over the number's life from 0 to 1.</summary>
    [Authored] public Curve size = new(1);

    /// <summary>The number's opacity, over its life from 0 to 1.</summary>
    [Authored] public Curve opacity = new(1);

    /// <summary>The factor of the number's opacity while it lies over the hero.</summary>
    [Authored] public float opacityOverHero = 0.3f;

    /// <summary>The point in the world from which the number drifts away.</summary>
    Vector3 anchor;
    float sideways, pushed;
    int letterCount;
    Vector2 place, halfRoom;

    public DamageTextLook Look { get; private set; } = null!;
    public long VictimUid { get; private set; }
    public int Value { get; private set; }
    public float accTime { get; private set; }

    public bool IsOver => accTime >= clipLenght || pushed > farthestPush;

    float Life => accTime / clipLenght;
    float Direction => Look.sinks ? -1 : 1;

    /// <summary>Loads the font and makes room for the longest number, so that the first hits need not.</summary>
    public void WarmUp()
    {
        damageText.ShowNumber(1234567890, "+-", "!");
        damageText.Preferred(Axis.Horizontal);
    }

    /// <param name="side">Where it stands between left (-1) and right (1).</param>
    public void Begin(Entity victim, DamageTextLook look, int value, float side)
    {
        const float AboveHead = 0.75f, BelowFeet = 0.35f, Scatter = 16;
        VictimUid = victim.uid;
        Look = look;
        accTime = 0;
        anchor = victim.Position + Vector3.UnitY * (look.sinks ? -BelowFeet : victim.HeadHeight + AboveHead);
        sideways = side * Scatter;
        pushed = 0;
        damageText.Colour = look.colour;
        outline.Colour = look.outline;
        Placement.LocalAngles = new(0, 0, look.tilt);
        SetText(value);
        Object.Active = true;
    }

    public void SetText(int value)
    {
        Value = value;
        damageText.ShowNumber(value, Look.before, Look.after);
        int digits = (int)Math.Log10(Math.Max(1, value)) + 1;
        letterCount = Look.before.Length + digits + Look.after.Length;
    }

    public void UpdateCustom(float fDeltaTime) => accTime += fDeltaTime;

    /// <summary>Finds the number's place on the canvas, clear of the younger ones, which have theirs already.</summary>
    public void Place(Camera camera, Vector2 canvasSize, ReadOnlySpan<DamageTextParent> younger)
    {
        float scale = Look.size * size.At(Life);
        halfRoom = letterRoom * new Vector2(letterCount, 1) * (damageText.FontSize * Math.Max(scale, Look.size) / 2);

        var seen = camera.WorldToView(anchor).AsVector2();
        place = OnCanvas(seen, canvasSize);
        place += new Vector2(sideways, Direction * (halfRoom.Y + way.At(Life) + pushed));

        // At the edge of the screen the number moves inward, rather than being cut off.
        float widest = Math.Max(0, canvasSize.X / 2 - halfRoom.X);
        if (seen.X is >= 0 and <= 1) place.X = Math.Clamp(place.X, -widest, widest);

        // Making way for one number may put this one onto another, so each push starts the round anew.
        for (int i = 0; i < younger.Length && !IsOver; i++)
            if (MakeWayFor(younger[i])) i = -1;

        Placement.LocalPosition = new(place, 0);
        Placement.LocalScale = new(scale);
        fade.Alpha = IsOver ? 0 : opacity.At(Life);
    }

    static Vector2 OnCanvas(Vector2 view, Vector2 canvasSize) => (view - new Vector2(0.5f)) * canvasSize;

    /// <summary>Keeps the hero in sight: the farther the number lies over him, the more he shows through.</summary>
    /// <param name="hero">His place in the camera's view.</param>
    public void LetThrough(Rect hero, Vector2 canvasSize)
    {
        var apart = Vector2.Abs(place - OnCanvas(hero.Centre, canvasSize));
        var overlap = halfRoom + hero.Size * canvasSize / 2 - apart;
        fade.Alpha *= 1f.Toward(opacityOverHero, Math.Min(overlap.X, overlap.Y) / halfRoom.Y);
    }

    bool MakeWayFor(DamageTextParent other)
    {
        const float Gap = 1;
        var apart = place - other.place;
        var needed = halfRoom + other.halfRoom;
        if (other.IsOver || Math.Abs(apart.X) >= needed.X || Math.Abs(apart.Y) >= needed.Y) return false;
        float push = needed.Y - Direction * apart.Y + Gap;
        pushed += push;
        place.Y += Direction * push;
        return true;
    }
}
