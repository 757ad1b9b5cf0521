namespace Velmora.Showcase;

/// <summary>Comes around obstacles toward the hero, winds up, and strikes where she stood.</summary>
public sealed class Foe : Component
{
    static readonly List<Foe> all = [];

    [Authored] public float speed = 1.8f, reach = 1.2f, damage = 9;

    /// <summary>Seconds of rest after a blow.</summary>
    [Authored] public float pause = 1.4f;

    /// <summary>Shoots this from afar instead of striking.</summary>
    [Authored] public Shot? shot;

    /// <summary>Shows where the blow will land while it winds up.</summary>
    [Authored] public GroundMark? danger;

    /// <summary>How much the picture trembles at its blow.</summary>
    [Authored] public float weight;

    [Authored] public SceneObject? blowEffect;
    [Authored] public AudioInstance? attackSound;

    Animator animator = null!;
    PathSeeker seeker = null!;
    AvoidanceAgent agent = null!;
    float rest, strikeTime;
    bool isStriking;

    public static IReadOnlyList<Foe> All => all;
    public Fighter Fighter { get; private set; } = null!;

    protected override void OnEnabled()
    {
        all.Add(this);
        (animator, Fighter) = (Object.Get<Animator>()!, Object.Get<Fighter>()!);
        (seeker, agent) = (Object.GetOrAdd<PathSeeker>(), Object.Get<AvoidanceAgent>()!);
        Fighter.Died += Fall;
        (rest, isStriking) = (Chance.Between(0.2f, pause), false);
    }

    protected override void OnDisabled()
    {
        all.Remove(this);
        Fighter.Died -= Fall;
    }

    void Fall(Fighter me)
    {
        agent.Enabled = false;
        Warn(false);
        Run(Leave());
    }

    IEnumerator<Wait?> Leave()
    {
        yield return RoutineUtil.ms_wait_1_0;
        agent.Enabled = true;
        Object.Recycle();
    }

    protected override void OnFrame()
    {
        if (!Fighter.IsAlive || Hero.Present is not { } hero) return;
        rest -= Clock.FrameTime;
        if (isStriking) { WindUp(); return; }
        var toHero = (hero.Position - Position).Flat;
        bool near = toHero.Length() < reach;
        if (near && rest <= 0 && hero.Fighter.IsAlive) { Begin(toHero); return; }
        animator.SetBool("move", !near);
        agent.Velocity = default;
        if (!near) Approach(hero.Position);
    }

    void Approach(Vector3 goal)
    {
        if (seeker.Find(Position, goal) is not { } corners) return;
        var step = agent.Step(corners[1], speed, Clock.FrameTime);
        Position += step;
        Turn(step);
    }

    void Turn(Vector3 way)
    {
        if (way.LengthSquared() > 1e-8f)
            Placement.Rotation = Placement.Rotation.TurnedToward(Angles.Looking(way, Vector3.UnitY), 480 * Clock.FrameTime);
    }

    void Begin(Vector3 toHero)
    {
        (isStriking, strikeTime) = (true, 0);
        Placement.Forward = toHero;
        animator.SetBool("move", false);
        animator.Play("Attack1");
        AudioSystem.PlayAudio(attackSound, Placement);
        Warn(true);
    }

    void WindUp()
    {
        strikeTime += Clock.FrameTime;
        if (danger is { Enabled: true }) danger.Set("_Fill", Math.Min(1, strikeTime / 0.4f));
        var state = animator.State();
        if (state.Is("Attack1")) return;
        (isStriking, rest) = (false, pause);
        Warn(false);
    }

    /// <summary>The moment of the clip that hurts.</summary>
    [Bindable]
    void Strike()
    {
        Warn(false);
        if (!Fighter.IsAlive || Hero.Present is not { } hero) return;
        blowEffect.Spawn(Position + Placement.Forward * reach * 0.6f);
        if (weight > 0) FollowCamera.Present?.Shake(weight);
        if (shot is not null) { shot.Spawn(Fighter.Chest, Placement.Rotation); return; }
        var toHero = (hero.Position - Position).Flat;
        if (toHero.Length() < reach + 0.4f && Vector3.Dot(toHero.Normalised, Placement.Forward) > 0.3f)
            hero.Fighter.Hit(damage, toHero.Normalised * 5);
    }

    void Warn(bool on)
    {
        if (danger is not null) danger.Enabled = on;
    }
}
