/*
 * Turns touches into walking, dashes and shots. The joystick handlers only store the steering in
 * pull, and a flick starts a dash when the finger lifts. OnFrame then picks one action: a running
 * dash comes before steering, and steering before aiming at the nearest living foe. Aim only
 * starts the attack animation; the projectile is spawned separately, in Strike.
 */
namespace Velmora.Showcase;

/// <summary>Goes where the player steers, shoots by herself when she stands still, and dashes with a flick.</summary>
public sealed class Hero : Component
{
    /// <summary>Units a second.</summary>
    [Authored] public float speed = 4.4f;

    /// <summary>A blow that comes this near to her middle hits.</summary>
    [Authored] public float width = 0.3f;

    /// <summary>Farther foes are left alone.</summary>
    [Authored] public float range = 11;

    /// <summary>Seconds between two shots.</summary>
    [Authored] public float pause = 0.45f;

    /// <summary>How far and how long a dash carries her.</summary>
    [Authored] public float dashLength = 3.2f, dashTime = 0.22f;

    /// <summary>A finger that covers so many pixels within its last moment flicks, in a picture 1080 wide.</summary>
    [Authored] public float flick = 60;

    [Authored] public Shot shot = null!;
    [Authored] public SceneObject? dashEffect;
    [Authored] public GroundMark? aim;
    [Authored] public AudioInstance? shotSound, dashSound;

    Animator animator = null!;
    Fighter fighter = null!;
    Joystick? joystick;
    /// <summary>
    /// pull keeps the last axes until the joystick lets go. way adds each movement to 0.6 of the
    /// sum before: movements of 40 in a picture 1080 wide give 40, 64, 78.4.
    /// </summary>
    Vector2 pull, way;
    Vector3 dash;
    /// <summary>
    /// Seconds left: a dash runs while dashLeft is above zero, and rest keeps falling below zero
    /// until the next shot.
    /// </summary>
    float dashLeft, rest;

    public static Hero? Present { get; private set; }
    public Fighter Fighter => fighter;

    protected override void OnEnabled()
    {
        Present = this;
        (animator, fighter) = (Object.Get<Animator>()!, Object.Get<Fighter>()!);
        Gestures.Touched += Follow;
        Gestures.TouchEnded += Release;
    }

    protected override void OnDisabled()
    {
        Gestures.Touched -= Follow;
        Gestures.TouchEnded -= Release;
    }

    protected override void OnStarted()
    {
        joystick = Scenes.Find<Joystick>();
        if (joystick is null) return;
        joystick.Moved += Steer;
        joystick.MoveEnded += Halt;
    }

    protected override void OnDestroyed()
    {
        if (joystick is null) return;
        joystick.Moved -= Steer;
        joystick.MoveEnded -= Halt;
    }

    void Steer(Vector2 axes) => pull = axes;
    void Halt() => pull = default;

    // The last moments of a touch tell a flick from a push. Windows have their own touches.
    void Follow(Gesture touch) => way = touch.Element == joystick?.Object ? way * 0.6f + touch.Way * (1080f / Screen.Width) : default;

    void Release(Gesture touch)
    {
        // Counts the last movement before the test. With a joystick in the scene, a touch on
        // another element leaves way at zero.
        Follow(touch);
        if (way.Length() > flick && fighter.IsAlive) Dash(new Vector3(way.X, 0, way.Y).Normalised);
        way = default;
    }

    void Dash(Vector3 direction)
    {
        // A flick during a dash is dropped, not queued. The defaults give 3.2 / 0.22, about 14.5
        // units a second.
        if (dashLeft > 0) return;
        (dash, dashLeft, fighter.Evades) = (direction * (dashLength / dashTime), dashTime, true);
        Placement.Forward = direction;
        animator.Play("Dash");
        dashEffect.Play(Position, Placement.Rotation);
        AudioSystem.PlayAudio(dashSound, Placement);
    }

    protected override void OnFrame()
    {
        if (!fighter.IsAlive) return;
        rest -= Clock.FrameTime;
        var target = Nearest();
        Mark(target);
        // 0.01 is a squared length, so axes no longer than 0.1 count as no steering.
        bool dashes = dashLeft > 0, walks = !dashes && pull.LengthSquared() > 0.01f;
        // Uses the state before this frame's countdown, so she still evades in the dash's last
        // frame.
        fighter.Evades = dashes;
        if (dashes)
        {
            dashLeft -= Clock.FrameTime;
            Walk(dash);
        }
        else if (walks) Walk(new Vector3(pull.X, 0, pull.Y).Normalised * speed, turn: true);
        else if (target is not null) Aim(target);
        animator.SetBool("move", walks);
        // Steering breaks off these two states. rest was set when the attack began, so a shot
        // broken off still costs its pause.
        if (walks && animator.State() is var state && (state.IsNamed("Attack1") || state.IsNamed("Cheer"))) animator.Play("Walk");
    }

    /// <summary>Until she is steered again.</summary>
    public void Cheer() => animator.Play("Cheer");

    void Walk(Vector3 velocity, bool turn = false)
    {
        Position = Navigation.NearestFree(Position + velocity * Clock.FrameTime) with { Y = 0 };
        if (turn) Placement.Rotation = Placement.Rotation.TurnedToward(Angles.Looking(velocity, Vector3.UnitY), 900 * Clock.FrameTime);
    }

    Fighter? Nearest()
    {
        Fighter? best = null;
        // Shrinks to each nearer foe. One exactly at the range is left out, and of two equally
        // near the first stays.
        float distance = range;
        foreach (var foe in Foe.All)
            if (foe.Fighter.IsAlive && Vector3.Distance(foe.Position, Position) is var d && d < distance) (best, distance) = (foe.Fighter, d);
        return best;
    }

    void Mark(Fighter? target)
    {
        if (aim is null) return;
        aim.Enabled = target is not null;
        if (target is not null) aim.Position = target.Position;
    }

    void Aim(Fighter target)
    {
        var way = (target.Position - Position).Flat;
        Placement.Rotation = Placement.Rotation.TurnedToward(Angles.Looking(way, Vector3.UnitY), 900 * Clock.FrameTime);
        // She turns even while rest runs, so she can already face the target when it ends.
        if (rest > 0 || Placement.Forward.AngleTo(way) > 5) return;
        rest = pause;
        animator.Play("Attack1");
    }

    /// <summary>The arrow leaves the string.</summary>
    [Bindable]
    void Strike()
    {
        // The height comes from fighter.chest even when the bone is found, so the pose does not
        // change how high the shot starts.
        var from = (animator.Bone("weapon")?.Position ?? fighter.Chest) with { Y = fighter.chest };
        shot.Spawn(from, Placement.Rotation);
        AudioSystem.PlayAudio(shotSound, Placement);
    }
}
