using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>A round wipe between two stages: it opens from the hero when a stage begins, and closes on him.</summary>
public sealed class StageCurtain : UiComponent
{
    /// <summary>Loading makes long frames, which must not swallow the opening.</summary>
    const float LongestStep = 1 / 30f;

    /// <summary>The opening; all round it is dark.</summary>
    [Authored] public RectPlacement hole = null!;

    /// <summary>Width of the hole at which the whole screen is seen from any point of it.</summary>
    [Authored] public float openWidth = 2800;

    /// <summary>Real seconds.</summary>
    [Authored] public float openTime = 0.55f, closeTime = 0.4f;

    float openness;
    bool isClosing;

    public bool IsClosed => isClosing && openness == 0;

    public bool IsOpen => openness == 1;

    public void Close() => isClosing = true;

    protected override void OnLate()
    {
        float step = Math.Min(Clock.UnscaledFrameTime, LongestStep);
        openness = isClosing ? openness.MovedToward(0, step / closeTime) : openness.MovedToward(1, step / openTime);
        hole.Object.Active = openness < 1;
        if (!hole.Object.Active) return;

        hole.SizeDelta = new(openWidth * Ease.QuadIn.At(openness));
        hole.AnchorLow = hole.AnchorHigh = Focus();
    }

    /// <summary>The hero's chest as a share of the screen; the screen's middle during a close-up.</summary>
    static Vector2 Focus()
    {
        if (Velmora_BattleScene.Instance is not { myUnit: { } hero, flowCamera: { IsOn: true } flow }) return new(0.5f);
        var seen = flow.controlCamera.WorldToView(hero.Position + Vector3.UnitY * 0.8f);
        return new(seen.X, seen.Y);
    }
}
