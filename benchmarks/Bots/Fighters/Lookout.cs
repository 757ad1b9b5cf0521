using Velmora.Core;

namespace Velmora.Bots;

/// <summary>
/// The dangers that a player has noticed. It sees only what the picture shows (marks, shots, pools, raised clubs),
/// and each of them late.
/// </summary>
sealed class Lookout(Random luck, float overlooks)
{
    const float ReactionTime = 0.35f;

    /// <summary>Seconds after which a pool that was overlooked is noticed: a player who is hurt steps out.</summary>
    const float SecondLook = 1;

    /// <summary>The gap that a player keeps to be sure.</summary>
    const float Gap = 0.15f;

    /// <summary>
    /// Seconds for which ground stays dangerous after its mark has gone: a lane is only then run along.
    /// </summary>
    const float CircleLingers = 0.1f, LaneLingers = 0.6f;

    /// <summary>The speed up to which a shot can be dodged by sight. Faster ones come with a lane.</summary>
    const float FastestShot = 6;

    /// <summary>
    /// The distance from a shooter below which no shot can be dodged,
    /// and how bad it is to stand there: no harm, but unwise.
    /// </summary>
    const float Berth = 3.6f, Unwise = 0.25f;

    /// <summary>The radius from which on a circle is large: where such a one is struck, shots often fly.</summary>
    const float LargeCircle = 2;

    /// <summary>One appearance of a danger. What shows it is pooled, and comes again as another sighting.</summary>
    sealed class Sighting(Component part, Held<Component> loan, float noticedAfter, float lingers)
    {
        public readonly double First = Clock.GameTime;
        public double Last;
        public Danger Danger;

        public bool IsNoticed => Clock.GameTime >= First + noticedAfter;
        public bool IsOver => Clock.GameTime > Last + lingers;

        public bool IsOf(Component other) => ReferenceEquals(part, other) && loan.OrNone() is not null;
    }

    readonly List<Sighting> sightings = [];

    /// <summary>The radius of the hero's body.</summary>
    float body;

    public List<Danger> Dangers { get; } = [];

    public void Look(Unit hero)
    {
        body = hero.radius;
        SeeMarks();
        SeeShotsAndPools();
        SeeWindUps();

        sightings.RemoveAll(seen => seen.IsOver);
        Dangers.Clear();
        foreach (var seen in sightings)
            if (seen.IsNoticed) Dangers.Add(seen.Danger);
        if (overlooks == 0) ExpectShots();
    }

    void SeeMarks()
    {
        if (TimeScriptIndicatorManager.Instance is not { } manager) return;
        foreach (var child in manager.Object)
        {
            if (!child.Active || child.Get<ProjectileIndicatorBase>() is not { } indicator) continue;
            foreach (var mark in indicator.marks)
                if (mark.Enabled) SeeMark(mark, indicator);
        }
    }

    void SeeMark(GroundMark mark, Component indicator)
    {
        // A circle includes the hero's body; a lane is only as wide as what runs along it.
        if (mark.shape == MarkShape.Circle)
        {
            Note(mark, indicator, CircleLingers).Danger = Danger.Circle(mark.Position, mark.halfWidth + Gap);
            return;
        }
        var middle = mark.Position.Flat;
        var half = mark.Placement.Forward * (mark.halfLength - mark.halfWidth);
        Note(mark, indicator, LaneLingers).Danger = new(middle - half, middle + half, mark.halfWidth + body + Gap);
    }

    void SeeShotsAndPools()
    {
        foreach (var spawned in BattleObject.activeObject)
        {
            if (spawned.skillUseData.activatorEntity.team == Entity.PLAYER_TEAM_NUMBER) continue;
            if (spawned.Object.Get<SphereCollider>() is not { } volume) continue;

            // A pool can be seen before it is hot.
            if (!volume.Enabled && spawned is not BattleCollider) continue;

            var seen = Note(volume, spawned, lingers: 0);
            bool isFlying = spawned is BattleProjectile && seen.First < Clock.GameTime && Clock.FrameTime > 0;
            var velocity = isFlying ? (spawned.Position.Flat - seen.Danger.From) / Clock.FrameTime : Vector3.Zero;
            float radius = velocity.Length() > FastestShot ? 0 : volume.Radius + body + Gap;
            seen.Danger = Danger.Circle(spawned.Position, radius, velocity);
        }
    }

    /// <summary>Notices small foes who strike without a mark: they raise their club and flush red.</summary>
    void SeeWindUps()
    {
        foreach (var foe in Entity.activeEntities)
        {
            if (!Fighter.IsFoe(foe) || foe.currentState.runner.timeScriptExcuter is not { } script) continue;
            if (script.skillUseData.skill?.timeScript.collider is not [var blow] || script.time > blow.time) continue;
            float size = blow.createTransform.size.X;
            var centre = foe.Position + foe.Placement.Forward * size / 2;
            Note(foe, foe, CircleLingers).Danger = Danger.Circle(centre, size / 2 + body + Gap);
        }
    }

    void ExpectShots()
    {
        for (int i = Dangers.Count - 1; i >= 0; i--)
            if (Dangers[i] is { Radius: > LargeCircle } circle && circle.From == circle.To) KeepAwayFrom(circle.From);
        foreach (var foe in Entity.activeEntities)
            if (Fighter.IsFoe(foe) && foe.currentState.runner.skillUseData?.skill is { baseAttack: true })
                KeepAwayFrom(foe.Position);
    }

    void KeepAwayFrom(Vector3 place) => Dangers.Add(Danger.Circle(place, Berth) with { Weight = Unwise });

    /// <param name="pooled">The root of what the part belongs to.</param>
    Sighting Note(Component part, Component pooled, float lingers)
    {
        if (Find(part) is not { } seen) sightings.Add(seen = new(part, pooled.Hold(), TimeToNotice(pooled), lingers));
        seen.Last = Clock.GameTime;
        return seen;
    }

    float TimeToNotice(Component source) =>
        luck.NextSingle() >= overlooks ? ReactionTime : source is BattleCollider ? SecondLook : float.PositiveInfinity;

    Sighting? Find(Component part)
    {
        foreach (var seen in sightings)
            if (seen.IsOf(part)) return seen;
        return null;
    }
}
