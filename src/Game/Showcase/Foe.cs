/*
 * Drives one enemy from its entrance to its death. Each frame OnFrame either follows the blow
 * under way through WindUp, starts one with Choose and Begin once the rest is over, or walks and
 * turns toward the hero. The field attack says which: it is set by Begin and cleared when the
 * animator has left the clip. The damage itself comes from Strike, which is bound from outside
 * this class and relies on attack still being set. Health and falling are left to the Fighter on
 * the same object.
 */
using System.Runtime.InteropServices;

namespace Velmora.Showcase;

/// <summary>Comes around obstacles toward the hero, shows what it is about to strike, and strikes it.</summary>
public sealed class Foe : Component
{
    /// <summary>
    /// Enabling and disabling a foe changes this list, and All is a view straight onto it, so a
    /// loop over All must not add or remove foes.
    /// </summary>
    static readonly List<Foe> all = [];

    [Authored] public float speed = 1.8f;

    /// <summary>What it can do, by turns; one for which the hero is too far is left out.</summary>
    [Authored] public List<Attack> attacks = [];

    /// <summary>Seconds of rest after a blow.</summary>
    [Authored] public float pause = 1.4f;

    /// <summary>The movement with which it comes; it does nothing else until that is over.</summary>
    [Authored] public string entrance = "";

    /// <summary>Shows where the blow will land while it winds up.</summary>
    [Authored] public GroundMark? danger;

    [Authored] public AudioInstance? attackSound;

    Animator animator = null!;
    PathSeeker seeker = null!;
    AvoidanceAgent agent = null!;
    Attack? attack;
    float rest, keepsAway;
    int turn;

    /// <summary>Those that stand in the scene, fallen ones too. Don't keep it.</summary>
    public static ReadOnlySpan<Foe> All => CollectionsMarshal.AsSpan(all);
    public Fighter Fighter { get; private set; } = null!;

    protected override void OnEnabled()
    {
        all.Add(this);
        (animator, Fighter) = (Object.Get<Animator>()!, Object.Get<Fighter>()!);
        (seeker, agent) = (Object.GetOrAdd<PathSeeker>(), Object.Get<AvoidanceAgent>()!);
        Fighter.Died += Fall;
        (rest, attack, agent.Enabled) = (Chance.Between(0.2f, pause), null, true);
        // Stops a little inside the shortest range, where every attack can reach: ranges of 2 and
        // 6 give 1.7. The list must not be empty, or Min throws.
        keepsAway = 0.85f * attacks.Min(a => a.range);
        animator.Play(entrance);
    }

    protected override void OnDisabled()
    {
        all.Remove(this);
        // Undoes the subscription of OnEnabled; otherwise a foe that is enabled again would handle
        // one death twice.
        Fighter.Died -= Fall;
    }

    void Fall(Fighter me)
    {
        agent.Enabled = false;
        StopWarning();
    }

    protected override void OnFrame()
    {
        if (!Fighter.IsAlive || animator.State().IsNamed(entrance) || Hero.Present is not { } hero) return;
        // Neither walks nor turns during a blow, so the hero can step out of the marked ground.
        if (attack is not null) { WindUp(attack); return; }
        rest -= Clock.FrameTime;
        var toHero = (hero.Position - Position).Flat;
        float far = toHero.Length();
        // Choose comes last in the test because it moves the turn on, which should happen only
        // when a blow could begin.
        if (rest <= 0 && hero.Fighter.IsAlive && Choose(far) is { } next) { Begin(next, toHero); return; }
        bool near = far < keepsAway;
        animator.SetBool("move", !near);
        if (near) { agent.Velocity = default; Turn(toHero); }
        else Approach(hero.Position);
    }

    void Approach(Vector3 goal)
    {
        if (seeker.Find(Position, goal) is not { } corners) return;
        var step = agent.Step(corners[1], speed, Clock.FrameTime);
        Position = Navigation.NearestFree(Position + step);
        Turn(step);
    }

    void Turn(Vector3 way)
    {
        if (way.LengthSquared() > 1e-8f)
            Placement.Rotation = Placement.Rotation.TurnedToward(Angles.Looking(way, Vector3.UnitY), 480 * Clock.FrameTime);
    }

    // ---- blows ----

    Attack? Choose(float far)
    {
        // The turn moves past attacks that are out of reach too. With ranges 2, 6 and 3 and the
        // hero 4 away, the first is passed, the second chosen, and the third is tried first next
        // time. If none reaches, a full round leaves the order as it was.
        for (int i = 0; i < attacks.Count; i++)
            if (attacks[turn++ % attacks.Count] is var next && far < next.range) return next;
        return null;
    }

    void Begin(Attack next, Vector3 toHero)
    {
        attack = next;
        agent.Velocity = default;
        // Faces the hero at once rather than by degrees, as this direction holds for the mark and
        // for the blow.
        Placement.Forward = toHero;
        animator.SetBool("move", false);
        animator.Play(next.clip);
        AudioSystem.PlayAudio(attackSound, Placement);
        if (danger is not null) next.Announce(danger);
    }

    void WindUp(Attack now)
    {
        var state = animator.State();
        if (state.IsNamed(now.clip))
        {
            float blow = animator.model!.Clips[now.clip].Mark("hit", state.Length);
            // Time is a fraction of the clip, so it is turned into seconds first: 0.25 of 1.2
            // seconds with the blow at 0.6 fills half the mark.
            danger?.Set("_Fill", Math.Min(1, state.Time * state.Length / blow));
            return;
        }
        (attack, rest) = (null, pause);
        StopWarning();
    }

    /// <summary>The moment of the clip that hurts.</summary>
    [Bindable]
    void Strike()
    {
        StopWarning();
        if (!Fighter.IsAlive || attack is null || Hero.Present is not { } hero) return;
        // The hero's width widens the disc. With radius 1, ahead 1.3 and a width of 0.3, a hero
        // 2.5 straight ahead is hit and one at 2.7 is not.
        var place = Position + Placement.Forward * attack.ahead;
        attack.effect.Play(place);
        AudioSystem.PlayAudio(attack.sound, Placement);
        if (attack.weight > 0) FollowCamera.Present?.Shake(attack.weight);
        if (attack.shot is not null) Shoot(attack);
        else if ((hero.Position - place).Flat.Length() < attack.radius + hero.width) hero.Fighter.Hit(attack.damage, (hero.Position - Position).Flat.Normalised * 5);
    }

    void Shoot(Attack now)
    {
        // The first shot goes straight ahead and the others divide the circle evenly: three fly at
        // 0, 120 and 240 degrees.
        for (int i = 0; i < now.shots; i++)
            now.shot.Spawn(Position with { Y = Fighter.chest }, Angles.FromYaw(Placement.Yaw + 360f * i / now.shots));
    }

    void StopWarning()
    {
        if (danger is not null) danger.Enabled = false;
    }
}
