namespace Velmora.Showcase;

/// <summary>Pops up where something was lost, and drifts away.</summary>
public sealed class DamageNumber : Component
{
    /// <summary>Seconds until it is gone.</summary>
    [Authored] public float lifeTime = 0.7f;

    /// <summary>How far it rises, in world units.</summary>
    [Authored] public float rise = 0.9f;

    /// <summary>Size over its life.</summary>
    [Authored] public Curve size = new(1);

    /// <summary>Larger for blows that struck home.</summary>
    [Authored] public float criticalSize = 1.6f;

    [Authored] public Colour usual = new(1, 1, 1, 1), critical = Colour.FromBytes(255, 216, 61);

    [Authored] public Text label = null!;

    float age, scale;
    Vector3 start, drift;

    public void Show(float amount, bool isCritical)
    {
        (age, start) = (0, Position);
        drift = new(Chance.Between(-0.45f, 0.45f), rise, 0);
        scale = Object.Placement.LocalScale.X * (isCritical ? criticalSize : 1);
        label.Content = Numbers.Text((int)MathF.Round(amount), isCritical);
        label.Colour = isCritical ? critical : usual;
        Place();
    }

    protected override void OnFrame()
    {
        age += Clock.FrameTime;
        if (age < lifeTime) Place();
        else Object.Recycle();
    }

    void Place()
    {
        float part = age / lifeTime;
        Position = start + drift * Ease.CubicOut.At(part);
        Object.Placement.LocalScale = new(scale * size.At(part));
        label.Colour = label.Colour with { A = Math.Min(1, 4 * (1 - part)) };
    }

    /// <summary>Texts of numbers that were shown before: a fight repeats itself.</summary>
    static class Numbers
    {
        static readonly Dictionary<(int, bool), string> known = [];

        public static string Text(int amount, bool critical) =>
            known.TryGetValue((amount, critical), out var text) ? text : known[(amount, critical)] = critical ? $"{amount}!" : $"{amount}";
    }
}
