namespace Velmora.Stage;

/// <summary>A health bar that drops at once, and a pale one behind it that drains after it.</summary>
public sealed class TrailingBar : Component
{
    /// <summary>How fast the trail follows, and the gap at which it ends.</summary>
    const float DrainRate = 2, SmallestGap = 0.01f;

    [Authored] public Bar bar = null!;
    [Authored] public Bar trail = null!;

    public float Value { get => bar.Value; set => bar.Value = value; }

    /// <summary>Shows a value without a trail: for a bar that has just got its owner.</summary>
    public void Jump(float value) => bar.Value = trail.Value = value;

    protected override void OnLate()
    {
        float drained = trail.Value.EasedToward(Value, DrainRate, Clock.FrameTime, near: SmallestGap);
        trail.Value = MathF.Max(Value, drained);
        trail.SetVisible(trail.Value > Value);
    }
}
