/*
 * Keeps the health of a figure and plays out what a blow does to it. Hit takes off the damage and
 * sets the timers and the push, which OnFrame then works off: the flash fades, the figure freezes,
 * and only after that does it slide. The blow that takes the last health leads to Fall, which
 * raises Died and, unless the body stays, starts Leave to fade it out and recycle it.
 */
namespace Velmora.Showcase;

/// <summary>Can be hit: stops for an instant, flashes, is pushed, shows what it lost, and falls.</summary>
public sealed class Fighter : Component
{
    const float StopTime = 0.05f, CriticalStopTime = 0.1f, FlashTime = 0.12f, Flash = 0.7f, PushDrag = 9, FadeTime = 0.3f;

    /// <summary>What it can lose before it falls.</summary>
    [Authored] public float health = 100;

    /// <summary>Resists pushes: 1 = as light as a slime, 0 = does not move.</summary>
    [Authored] public float lightness = 1;

    /// <summary>Height at which blows land.</summary>
    [Authored] public float chest = 0.6f;

    /// <summary>Remains lying when it has fallen.</summary>
    [Authored] public bool stays;

    [Authored] public SceneObject? hitEffect, criticalEffect, deathEffect;
    [Authored] public DamageNumber? number;
    [Authored] public AudioInstance? hurtSound, deathSound;

    ModelRenderer figure = null!;
    Animator animator = null!;
    Vector3 push;
    float stop, flash;

    public float Health { get; private set; }
    /// <summary>
    /// Health can drop below zero, so the share is held at 0: 130 damage to a health of 100 leaves
    /// -30.
    /// </summary>
    public float Share => Math.Max(0, Health / health);
    public bool IsAlive => Health > 0;
    public Vector3 Chest => Position + new Vector3(0, chest, 0);

    /// <summary>Blows pass it.</summary>
    public bool Evades { get; set; }

    public event Action<Fighter>? Died;

    /// <summary>
    /// Sets back all that a former life may have left, such as a frozen animator or a faded figure,
    /// so an object that is enabled again starts whole.
    /// </summary>
    protected override void OnEnabled()
    {
        (figure, animator) = (Object.GetBelow<ModelRenderer>()!, Object.Get<Animator>()!);
        (Health, push, stop, flash, Evades) = (health, default, 0, 0, false);
        animator.Speed = 1;
        Show(overlay: 0, opacity: 1);
    }

    void Show(float overlay, float opacity)
    {
        figure.Set("_Overlay", new Colour(1, 1, 1, overlay));
        figure.Set("_Color", new Colour(1, 1, 1, opacity));
    }

    /// <param name="way">Where the blow pushes it, and how hard.</param>
    public void Hit(float damage, Vector3 way, bool critical = false)
    {
        // A fallen fighter takes no more blows, so Fall runs once per life.
        if (!IsAlive || Evades) return;
        Health -= damage;
        push += way * lightness;
        (stop, flash) = (critical ? CriticalStopTime : StopTime, FlashTime);
        if (critical) FollowCamera.Present?.Shake(0.12f);
        (critical ? criticalEffect ?? hitEffect : hitEffect).Play(Chest);
        number.Spawn(Chest + new Vector3(0, 0.7f, 0))?.Show(damage, critical);
        if (!IsAlive) Fall();
        else
        {
            AudioSystem.PlayAudio(hurtSound, Placement);
            // Flinches only out of standing or walking, so a blow doesn't break off an attack or
            // another movement.
            if (animator.State() is var state && (state.IsNamed("Idle") || state.IsNamed("Walk"))) animator.Play("Damage");
        }
    }

    void Fall()
    {
        AudioSystem.PlayAudio(deathSound, Placement);
        animator.Play("Die");
        deathEffect.Play(Chest);
        Died?.Invoke(this);
        if (!stays) Run(Leave());
    }

    IEnumerator<Wait?> Leave()
    {
        yield return Wait.Seconds(animator.State().Length);
        for (float left = FadeTime; left > 0; left -= Clock.FrameTime)
        {
            Show(overlay: 0, opacity: left / FadeTime);
            yield return null;
        }
        Object.Recycle();
    }

    protected override void OnFrame()
    {
        // The overlay falls evenly from 0.7 to 0; with 0.06 of the 0.12 seconds left it is 0.35.
        // Max makes the last step end at exactly 0.
        if (flash > 0) Show(Flash * Math.Max(0, flash -= Clock.FrameTime) / FlashTime, opacity: 1);
        animator.Speed = stop > 0 ? 0 : 1;
        if (stop > 0) stop -= Clock.FrameTime;
        else if (push.LengthSquared() > 0.01f) Slide();
    }

    void Slide()
    {
        // Keeps the old height, as only the ground position is to be corrected. A push of 5 slides
        // about 0.54 units before it falls below 0.1 and OnFrame stops calling.
        Position = Navigation.NearestFree(Position + push * Clock.FrameTime) with { Y = Position.Y };
        push *= MathF.Exp(-PushDrag * Clock.FrameTime);
    }
}
