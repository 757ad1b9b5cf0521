namespace Velmora.Engine;

/// <summary>Shows a part of a whole by the length of its filling: health, experience, progress.</summary>
public class Bar : UiComponent
{
    /// <summary>How full the bar is: 0 = empty, 1 = full.</summary>
    [Authored("value")] float value = 1;

    /// <summary>The filling. It is stretched over the part of its parent that the value gives.</summary>
    [Authored] public RectPlacement? fill;

    /// <summary>The paler filling behind the first, which follows a loss with a delay; none = there is none.</summary>
    [Authored] public RectPlacement? lost;

    /// <summary>Seconds that the filling takes to a new value, and seconds until the lost part follows.</summary>
    [Authored] public float time = 0.4f, lostDelay = 0.3f;

    EasedValue filled, trailing;

    /// <summary>How full the bar is, from 0 to 1. The filling eases to a new value.</summary>
    [Bindable]
    public float Value
    {
        get => value;
        set
        {
            float possible = float.IsFinite(value) ? value.Held(0, 1) : 0;
            if (possible == this.value) return;
            this.value = possible;
            filled.Go(this.value, time);
            trailing.Go(this.value, time, this.value < trailing.Now ? lostDelay : 0);
            if (time <= 0) Show();
        }
    }

    /// <summary>Shows the present value without easing, as for a bar that has just got its owner.</summary>
    public void Finish()
    {
        filled.Jump(value);
        trailing.Jump(value);
        Show();
    }

    protected internal override void OnEnabled() => Finish();

    protected internal override void OnFrame()
    {
        if (!filled.IsMoving && !trailing.IsMoving) return;
        filled.Advance(Clock.UnscaledFrameTime);
        trailing.Advance(Clock.UnscaledFrameTime);
        Show();
    }

    void Show()
    {
        Fill(fill, filled.Now);
        Fill(lost, trailing.Now);
    }

    /// <summary>Stretches a filling. It is never shorter than high, or its round ends would overlap.</summary>
    static void Fill(RectPlacement? part, float share)
    {
        if (!part) return;
        part.Object.Active = share > 0;
        if (part.Object.Parent?.Placement is not RectPlacement whole) return;
        float shortest = whole.Size.X > 0 ? whole.Size.Y / whole.Size.X : 0;
        part.AnchorHigh = part.AnchorHigh with { X = MathF.Max(share, shortest) };
    }
}
