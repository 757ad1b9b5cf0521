namespace Velmora.Stage;

/// <summary>A health bar that drops at once, and a pale one behind it that drains after it.</summary>
public sealed class TrailingBar : Component
{
    /// <summary>
    /// How fast the trail follows: the part of its gap that it closes in a second, and the gap at which it ends.
    /// </summary>
    const float DrainRate = 2, SmallestGap = 0.01f;

    [Authored] public Bar bar = null!;
    [Authored] public Bar trail = null!;

    public float Value { get => bar.Value; set => bar.Value = value; }

    /// <summary>Shows a value without a trail: for a bar that has just got its owner.</summary>
    public void Jump(float value) => bar.Value = trail.Value = value;

    protected override void OnLate()
    {
        bool isDraining = trail.Value - Value > SmallestGap;
        trail.Value = isDraining ? float.Lerp(trail.Value, Value, DrainRate * Clock.FrameTime) : Value;
        trail.SetVisible(isDraining);
    }
}
