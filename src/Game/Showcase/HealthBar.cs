namespace Velmora.Showcase;

/// <summary>Shows a fighter's health above its head, or on the screen.</summary>
public sealed class HealthBar : Component
{
    /// <summary>Whose; none = of the one that it hangs on.</summary>
    [Authored] public Fighter? fighter;

    [Authored] public Bar bar = null!;

    /// <summary>Hidden until the first blow.</summary>
    [Authored] public bool hideFull = true;

    protected override void OnEnabled()
    {
        fighter ??= Object.GetAbove<Fighter>();
        bar.Value = 1;
        bar.Finish();
        OnLate();
    }

    /// <summary>Shows another one's, with the name of that key.</summary>
    public void Watch(Fighter other, string name)
    {
        fighter = other;
        bar.Object.GetBelow<Text>(inactiveToo: true)?.SetKey(name);
        bar.Finish();
    }

    protected override void OnLate()
    {
        if (fighter.OrNone() is not { } f) return;
        Placement.Rotation = Quaternion.Identity;     // faces the viewer wherever its owner looks
        bar.Value = f.Share;
        bar.Object.Active = f.IsAlive && (!hideFull || f.Share < 1);
    }
}
