using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// Keeps a result's panel as high as the rewards on it. It grows with them up to its authored height; beyond that
/// they scroll. Its own object moves down by a share of the height that is not needed yet.
/// </summary>
public sealed class RewardSheet : UiComponent
{
    [Authored] public RectPlacement panel = null!;

    /// <summary>The scroll view that holds the rewards. It stretches with the panel.</summary>
    [Authored] public ScrollView list = null!;

    /// <summary>Where the panel grows: 0 = only downwards, 1 = only upwards.</summary>
    [Authored] public float upwardShare = 0.7f;

    /// <summary>How fast the panel follows the rewards: after 1 / speed seconds a third of the gap is left.</summary>
    [Authored] public float speed = 16;

    float tallestPanel, tallestList;
    float? spare;

    float Needed => list.content?.Size.Y ?? 0;

    protected override void OnCreated()
    {
        tallestPanel = panel.Size.Y;
        tallestList = list.Placement.Size.Y;
    }

    /// <summary>Lays the list out with what has just been added, and shows its lower end.</summary>
    public void ShowNewest()
    {
        if (list.content is not { } content) return;
        Canvases.RebuildNow(content);
        content.AnchoredPosition = new(0, MathF.Max(0, Needed - tallestList));
    }

    /// <summary>Goes back to the first heading, so that the player reads the list from its beginning.</summary>
    public void ShowFirst() => list.GlideTo(1);

    protected override void OnLate()
    {
        float goal = MathF.Max(0, tallestList - Needed);
        if (spare == goal) return;
        spare = (spare ?? goal).EasedToward(goal, speed, Clock.UnscaledFrameTime, near: 1);
        panel.SizeDelta = panel.SizeDelta with { Y = tallestPanel - spare.Value };
        Placement.AnchoredPosition = new(0, -spare.Value * upwardShare);
    }
}
