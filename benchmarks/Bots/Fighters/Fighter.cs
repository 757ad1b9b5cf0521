using Velmora.Data;

namespace Velmora.Bots;

/// <summary>How a bot fights. The three kinds mark the worst, a careless and a good player.</summary>
public abstract class Fighter(int seed)
{
    /// <summary>Half the width of an arrow, and the height at which it flies.</summary>
    const float ArrowRadius = 0.3f, ArrowHeight = 0.7f;

    /// <summary>Seconds that an archer who finds a wall in the way walks at least, before she tries again.</summary>
    const float SidestepTime = 0.3f;

    /// <summary>Seconds after which the bot gives up a place from which its blows do nothing.</summary>
    const float Patience = 4;

    /// <summary>Real seconds from a skill's key to the next: pressing it again would start the aiming anew.</summary>
    const float CastTime = 0.2f;

    readonly Route route = new(new(seed));
    double walksUntil, castsUntil;
    (Entity? Foe, int Health, double Time) lastProgress;

    public Controls Controls { get; } = new();

    /// <summary>The bot's own random stream, so that it leaves the game's alone.</summary>
    public Random Luck { get; } = new(seed);

    /// <summary>The foes that can be struck now.</summary>
    protected List<Entity> Foes { get; } = [];

    /// <summary>Fights on. Call it before each frame of a fight.</summary>
    public void Fight(Unit hero)
    {
        Foes.Clear();
        foreach (var unit in Entity.activeEntities)
            if (IsFoe(unit) && !unit.HasProperty(EntityProperty.TargetDisable)) Foes.Add(unit);
        Act(hero);
    }

    protected abstract void Act(Unit hero);

    internal static bool IsFoe(Entity unit) =>
        unit is { IsMonster: true, entityType: EntityType.eUnit } && Entity.IsActiveEntity(unit);

    protected static float Distance(Entity a, Entity b) => (a.Position - b.Position).Flat.Length();

    // ---- getting a target in reach ----

    /// <summary>
    /// The direction to the target; zero while the hero can strike
    /// from where he stands: he takes the last steps by himself.
    /// </summary>
    protected Vector3 WayToTarget(Unit hero)
    {
        if (Nearest(hero) is not { } nearest) return Vector3.Zero;
        if (hero.target is { } target && (IsHidden(hero, target) || IsInVain(target)))
            walksUntil = Clock.GameTime + SidestepTime;
        bool mayStand = Clock.GameTime >= walksUntil && HasFoeInReach(hero);
        return mayStand ? Vector3.Zero : route.Toward(hero.Position, nearest.Position);
    }

    /// <summary>
    /// Whether blows at the target do nothing. Arrows leave the bow
    /// beside the archer, and may graze a corner that her eye gets past.
    /// </summary>
    bool IsInVain(Entity target)
    {
        bool hasProgress = lastProgress.Foe != target || lastProgress.Health != target.statManager.hp;
        bool isInVain = !hasProgress && Clock.GameTime > lastProgress.Time + Patience;
        if (hasProgress || isInVain) lastProgress = (target, target.statManager.hp, Clock.GameTime);
        return isInVain;
    }

    protected Entity? Nearest(Unit hero)
    {
        Entity? nearest = null;
        foreach (var foe in Foes)
            if (nearest is null || Distance(hero, foe) < Distance(hero, nearest)) nearest = foe;
        return nearest;
    }

    bool HasFoeInReach(Unit hero)
    {
        foreach (var foe in Foes)
            if (IsInReach(hero, foe)) return true;
        return false;
    }

    static bool IsInReach(Unit hero, Entity foe) =>
        Distance(hero, foe) <= hero.statManager.aggroDistance && !IsHidden(hero, foe);

    /// <summary>Whether a wall hides the foe from the hero. Only arrows are stopped by walls.</summary>
    static bool IsHidden(Unit hero, Entity foe)
    {
        if (hero.classType != EHeroClassType.eSniper) return false;
        var sight = new Ray(hero.Position with { Y = ArrowHeight }, (foe.Position - hero.Position).Flat.Normalised);
        float length = Distance(hero, foe) - foe.radius;
        return Physics.RayHit(sight, Layers.Mask("Wall"), out _, length)
            || Physics.BallHit(sight, ArrowRadius, Layers.Mask("Wall"), out _, length);
    }

    // ---- skills ----

    /// <summary>The foe whom the hero is striking, unless he is busy with a skill.</summary>
    protected Entity? TargetForSkill(Unit hero)
    {
        if (Clock.RealTime < castsUntil) return null;
        bool isFree = hero.currentState.IsWalkOrIdle() || hero.currentState.IsSkillAction(ESkillType.eBase);
        return isFree && Entity.IsActiveEntity(hero.target) ? hero.target : null;
    }

    protected static bool IsReady(Unit hero, int slot) =>
        hero.skillManager.GetSkill(slot) is { skill: var skill }
        && !hero.skillManager.IsCooling(skill) && hero.skillManager.IsEnoughCost(skill);

    /// <summary>Casts any of the button skills that are ready; false when none is.</summary>
    protected bool Cast(Unit hero)
    {
        const int First = EntitySkillManager.ACTIVE_SKILL_START_INDEX;
        int buttons = hero.skillManager.skills.Count - First;
        if (buttons <= 0) return false;
        int button = Luck.Next(buttons);
        if (!IsReady(hero, First + button)) return false;
        Controls.Cast(button);
        castsUntil = Clock.RealTime + CastTime;
        return true;
    }
}
