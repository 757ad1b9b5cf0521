using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>A round wipe between two stages: it opens from the hero when a stage begins, and closes on him.</summary>
public sealed class StageCurtain : UiComponent
{
    /// <summary>The most seconds of a frame that count: long ones of loading must not swallow the opening.</summary>
    const float LongestStep = 1 / 30f;

    /// <summary>The opening in the curtain, all round which it is dark.</summary>
    [Authored] public RectPlacement hole = null!;

    /// <summary>Canvas units that the hole is wide when the whole screen can be seen.</summary>
    [Authored] public float openWidth = 2800;

    /// <summary>Real seconds that the curtain takes to open, and to close.</summary>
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

    /// <summary>
    /// Where the hero's chest is on the screen, from 0 to 1 on both axes; during a close-up, the middle of the screen.
    /// </summary>
    static Vector2 Focus()
    {
        if (Velmora_BattleScene.Instance is not { myUnit: { } hero, flowCamera: { IsOn: true } flow }) return new(0.5f);
        var seen = flow.controlCamera.WorldToView(hero.Position + Vector3.UnitY * 0.8f);
        return new(seen.X, seen.Y);
    }
}
