namespace Velmora.Showcase;

/// <summary>Can be hit: flashes, is pushed, shows what it lost, and falls.</summary>
public sealed class Fighter : Component
{
    const float FlashTime = 0.09f, PushDrag = 9;

    /// <summary>What it can lose before it falls.</summary>
    [Authored] public float health = 100;

    /// <summary>Resists pushes: 1 = as light as a slime, 0 = does not move.</summary>
    [Authored] public float lightness = 1;

    /// <summary>Height at which blows land.</summary>
    [Authored] public float chest = 0.6f;

    [Authored] public SceneObject? hitEffect, criticalEffect, deathEffect;
    [Authored] public DamageNumber? number;
    [Authored] public AudioInstance? hurtSound, deathSound;

    ModelRenderer? figure;
    Animator? animator;
    Vector3 push;
    float flash;

    public float Health { get; private set; }
    public float Share => Math.Max(0, Health / health);
    public bool IsAlive => Health > 0;
    public Vector3 Chest => Position + new Vector3(0, chest, 0);

    public event Action<Fighter>? Hurt, Died;

    protected override void OnEnabled()
    {
        (Health, push, flash) = (health, default, 0);
        (figure, animator) = (Object.GetBelow<ModelRenderer>(), Object.Get<Animator>());
    }

    /// <param name="way">Where the blow pushes it, and how hard.</param>
    public void Hit(float damage, Vector3 way, bool critical = false)
    {
        if (!IsAlive) return;
        Health -= damage;
        push += way * lightness;
        flash = FlashTime;
        if (critical) FollowCamera.Present?.Shake(0.12f);
        (critical ? criticalEffect ?? hitEffect : hitEffect).Spawn(Chest);
        number.Spawn(Chest + new Vector3(0, 0.7f, 0))?.Show(damage, critical);
        if (IsAlive)
        {
            AudioSystem.PlayAudio(hurtSound, Placement);
            if (animator?.State() is var state && (state?.Is("Idle") | state?.Is("Walk")) == true) animator!.Play("Damage");
            Hurt?.Invoke(this);
            return;
        }
        AudioSystem.PlayAudio(deathSound, Placement);
        animator?.Play("Die");
        deathEffect.Spawn(Chest);
        Died?.Invoke(this);
    }

    protected override void OnFrame()
    {
        if (push.LengthSquared() > 0.01f)
        {
            Position = Navigation.NearestFree(Position + push * Clock.FrameTime) with { Y = Position.Y };
            push *= MathF.Exp(-PushDrag * Clock.FrameTime);
        }
        if (flash <= 0) return;
        flash -= Clock.FrameTime;
        figure?.Set("_Overlay", new Colour(1, 1, 1, flash > 0 ? 0.75f : 0));
    }
}
