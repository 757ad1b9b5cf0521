using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Emits particles for a while. It restarts each time that it is enabled.
/// Playing, stopping and clearing act on the systems below it too.
/// </summary>
public sealed class ParticleSystem : EffectRenderer
{
    /// <summary>Seconds for which particles are emitted.</summary>
    [Authored] public float duration = 1;

    /// <summary>The system begins again at the end of its duration.</summary>
    [Authored] public bool loop;

    /// <summary>
    /// While the system loops, the particles of its first pass stay and repeat their curves: a rim, a shell, a ball.
    /// </summary>
    [Authored] public bool keep;

    /// <summary>
    /// Seconds after switching on in which all particles grow to their size, so that nothing pops in; 0 = at once.
    /// </summary>
    [Authored] public float growTime;

    /// <summary>Seconds that a particle lives, drawn for each from this span.</summary>
    [Authored] public MinMax lifetime = 1;

    /// <summary>The effect runs on while the game stands still.</summary>
    [Authored] public bool unscaledTime;

    /// <summary>Particles move along with the object. If not, they stay where they were born.</summary>
    [Authored] public bool attached;

    /// <summary>
    /// Particles that would lie flat on the ground spread in the
    /// picture, toward the viewer. Only for attached particles.
    /// </summary>
    [Authored] public bool inPicture;

    /// <summary>Units a second by which particles fall faster in each second; below 0 they rise.</summary>
    [Authored] public float gravity;

    /// <summary>
    /// How much the air slows particles down: 0 = not at all, 5 = they lose nearly all speed within half a second.
    /// </summary>
    [Authored] public float drag;

    /// <summary>
    /// Degrees a second by which particles circle round the object's upright axis. Only for attached particles.
    /// </summary>
    [Authored] public float orbit;

    [Authored] public Emitter emitter = new();
    [Authored] public ParticleLook look = new();

    Particle[] living = [];
    int count;
    Dice dice;

    // The time of all living particles, and the time at which the current loop began.
    float clock, began, owed;

    /// <summary>How fast the system runs; 1 = as authored.</summary>
    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Whether the system is emitting.</summary>
    public bool IsPlaying { get; private set; }

    public int LivingCount => count;

    bool IsKeeping => keep && loop && IsPlaying;

    // ---- control ----

    [Bindable]
    public void Play()
    {
        foreach (var child in Object) ForAll(child, static system => system.PlayAlone());
        PlayAlone();
    }

    /// <summary>Stops emitting; the living particles die out.</summary>
    [Bindable]
    public void Stop() => ForAll(Object, static system => system.IsPlaying = false);

    /// <summary>Removes the living particles.</summary>
    [Bindable]
    public void Clear() => ForAll(Object, static system => system.count = 0);

    static void ForAll(SceneObject o, Action<ParticleSystem> action)
    {
        if (o.Get<ParticleSystem>() is { } system) action(system);
        foreach (var child in o) ForAll(child, action);
    }

    void PlayAlone()
    {
        if (IsPlaying) return;
        IsPlaying = true;
        began = clock;
        owed = 0;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (living.Length == 0)
        {
            int most = emitter.MostAtOnce(duration, lifetime.Max, loop && !keep);
            dice = new(Id);
            living = new Particle[most];
        }
        look.Prepare(Object);
        IsPlaying = false;
        count = 0;
        clock = 0;
        PlayAlone();
    }

    // ---- time ----

    protected internal override void Advance()
    {
        float step = (unscaledTime ? Clock.UnscaledFrameTime : Clock.FrameTime) * SimulationSpeed;
        if (step <= 0) return;
        float before = clock;
        clock += step;
        if (!IsKeeping) RemoveExpired();
        if (IsPlaying) EmitBetween(before, clock);
    }

    void RemoveExpired()
    {
        for (int i = count - 1; i >= 0; i--)
            if (clock - living[i].Born >= living[i].Life) living[i] = living[--count];
    }

    void EmitBetween(float from, float to)
    {
        float end = began + duration;
        EmitBursts(from - began, to - began);
        float flows = Math.Max(0, Math.Min(to, end) - from);
        owed += emitter.rate * flows;
        for (int n = (int)owed, i = 0; i < n; i++) Add(from + flows * (i + 1) / n, dice.Roll());
        owed -= (int)owed;
        if (to < end || IsKeeping) return;
        if (!loop || duration <= 0) { IsPlaying = false; return; }
        began = end;
        EmitBetween(end, to);
    }

    void EmitBursts(float from, float to)
    {
        foreach (var burst in emitter.bursts)
            if (burst.at >= from && burst.at < to)
                for (int i = 0; i < burst.count; i++) Add(began + burst.at, (float)i / burst.count);
    }

    void Add(float born, float part)
    {
        float life = dice.Within(lifetime);
        if (clock - born >= life && !IsKeeping) return;
        if (count == living.Length) Array.Resize(ref living, Math.Max(8, count * 2));
        var (place, direction) = emitter.Emit(ref dice, part);
        var velocity = direction * dice.Within(emitter.speed) + emitter.drift;
        if (!attached)
        {
            place = Placement.PointToWorld(place);
            velocity = Vector3.TransformNormal(velocity, Placement.ToWorld);
        }
        var size = new Vector2(dice.Within(look.size));
        if (look.length.Max > 0) size.Y = dice.Within(look.length);
        living[count++] = new()
        {
            From = place, Velocity = velocity, Born = born, Life = life, Size = size,
            Turn = dice.Within(look.turn), Spin = dice.Within(look.spin),
        };
    }

    // ---- picture ----

    protected internal override void Write(EffectBatch batch)
    {
        if (count == 0) return;
        if (look.facing == Facing.Upright) SortFarToNear(batch);
        if (!look.melt) DrawAll(batch, null);
        else for (int layer = 0; layer < LayerColours.Count; layer++) DrawAll(batch, layer);
    }

    /// <summary>
    /// Sorts the particles, since those in front must cover those behind.
    /// It does so by insertion, because the order rarely changes.
    /// </summary>
    void SortFarToNear(EffectBatch batch)
    {
        var toWorld = attached ? Placement.ToWorld : Matrix4x4.Identity;
        float Far(int i) => batch.InPicture(Vector3.TransformNormal(living[i].From, toWorld)).Y;
        for (int i = 1; i < count; i++)
            for (int k = i; k > 0 && Far(k - 1) < Far(k); k--)
                (living[k - 1], living[k]) = (living[k], living[k - 1]);
    }

    void DrawAll(EffectBatch batch, int? layer)
    {
        var plane = look.Plane(batch, Placement);
        if (clock < growTime) plane = plane with { Scale = plane.Scale * Ease.BackOut.At(clock / growTime) };
        float scale = Placement.EffectiveScale.X;
        var toWorld = !attached ? Matrix4x4.Identity : inPicture ? InPicture(batch, scale) : Placement.ToWorld;
        for (int i = 0; i < count; i++)
        {
            ref readonly var p = ref living[i];
            float age = clock - p.Born, slowed = MathF.Exp(-drag * age), way = drag > 0 ? (1 - slowed) / drag : age;
            var place = p.From + p.Velocity * way;
            var velocity = p.Velocity * slowed;
            place.Y -= gravity * age * age / 2;
            velocity.Y -= gravity * age;
            if (orbit != 0) (place, velocity) = Circling(place, velocity, age);
            float reach = inPicture ? place.Length() * scale : 0;
            place = Vector3.Transform(place, toWorld);
            velocity = Vector3.TransformNormal(velocity, toWorld);
            look.Draw(plane, p, age, place, velocity, reach, layer);
        }
    }

    (Vector3 Place, Vector3 Velocity) Circling(Vector3 place, Vector3 velocity, float age)
    {
        var along = Vector3.Cross(Vector3.UnitY, place) * (orbit * Angles.ToRadians);
        var turn = Angles.FromYaw(orbit * age);
        return (Vector3.Transform(place, turn), Vector3.Transform(velocity + along, turn));
    }

    /// <summary>Turns directions on the ground into directions of the picture. Height stays height.</summary>
    Matrix4x4 InPicture(EffectBatch batch, float scale)
    {
        var x = batch.Right * scale;
        var z = batch.Up * scale;
        var at = Placement.Position;
        return new(x.X, x.Y, x.Z, 0, 0, scale, 0, 0, z.X, z.Y, z.Z, 0, at.X, at.Y, at.Z, 1);
    }
}
