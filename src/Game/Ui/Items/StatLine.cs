using Velmora.Data;

namespace Velmora.Ui;

/// <summary>One row of <see cref="StatLines"/>.</summary>
public sealed class StatLine : UiComponent
{
    [Authored] public Image icon = null!;
    [Authored] public Text statName = null!, gain = null!;
    [Authored] public CountedText value = null!;

    /// <summary>The object with the arrow and the gain. It is hidden when there is no gain.</summary>
    [Authored] public SceneObject gainRoot = null!;

    /// <summary>
    /// Canvas units on the right that belong to the gain. Values
    /// stand beside them, or at the edge when no row has a gain.
    /// </summary>
    [Authored] public float gainWidth = 148;

    /// <summary>The line below the row, which the last row does not have.</summary>
    [Authored] public SceneObject divider = null!;

    /// <summary>The tweens that are played when the value has risen.</summary>
    [Authored] public List<Tween> pops = [];

    StatChange shown;

    /// <param name="counts">The number counts up from the last value of the same stat.</param>
    /// <param name="besideGains">This row or another one shows a gain.</param>
    public void Show(StatChange stat, bool counts, bool besideGains)
    {
        icon.Sprite = StatIcons.Of(stat.Kind);
        statName.SetKey(stat.Kind);
        gainRoot.Active = stat.IsChanged;
        gain.Content = stat.GainText;
        var place = (RectPlacement)value.Object.Placement;
        place.AnchoredPosition = place.AnchoredPosition with { X = besideGains ? -gainWidth : 0 };

        value.format = number => StatChange.Signed(stat.Kind, (float)number);
        bool goesOn = counts && stat.Kind == shown.Kind;
        if (goesOn) value.Show(stat.Now); else value.Jump(stat.Now);
        if (goesOn && stat.Now > shown.Now) pops.ForEach(pop => pop.Restart());
        shown = stat;
    }
}
