namespace Velmora.Battle;

/// <summary>The death of a unit, as others hear of it.</summary>
/// <param name="HitResult">The hit that killed; none when the unit died without one.</param>
public readonly record struct EntityDeath(Entity Entity, Entity? Killer, DestoryReason Reason, HitResult? HitResult);

/// <summary>Dying, and leaving the scene afterwards.</summary>
public abstract partial class Entity
{
    /// <summary>The unit's end removes its object. Switched off for heroes, who may be revived.</summary>
    public bool destorySceneObject = true;

    readonly UnitDieEventInfo deathNews;
    bool isAnnouncingDeath;

    /// <summary>Called at the moment of each death, before the death animation.</summary>
    public static event Action<EntityDeath>? onEntityDie
    {
        add => died.Value += value;
        remove => died.Value -= value;
    }

    static readonly PerRun<Action<EntityDeath>?> died = new();

    public bool IsDead => currentState is EntityStateDie;

    /// <summary>Kills the unit without damage, and without a chance for a passive to revive it.</summary>
    public void Suicide(DestoryReason reason) => Die(this, reason, null);

    void Die(Entity? killer, DestoryReason reason, HitResult? hit)
    {
        if (IsDead || isAnnouncingDeath || HasEnded) return;
        isAnnouncingDeath = true;
        AnnounceDeath(new(this, killer, reason, hit));
        isAnnouncingDeath = false;
        ShowDeath(reason);
        ChangeState<EntityStateDie>(animator && animator.HasState("Die") ? "Die" : "Idle");
    }

    /// <summary>Tells all living units, and the dying one itself.</summary>
    static void AnnounceDeath(in EntityDeath death)
    {
        using var units = Snapshot.Of(activeEntities);
        foreach (var unit in units.Items) unit.OnEntityDieListener(death);
        died.Value?.Invoke(death);
    }

    void OnEntityDieListener(in EntityDeath death)
    {
        if (!IsDead) skillManager.OnDie(death);
    }

    /// <summary>Removes the unit after its death animation.</summary>
    public override void DestroyProcess(DestoryReason reason)
    {
        if (HasEnded) return;
        if (destorySceneObject)
        {
            deathEffects?.ShowPuff();
            LeaveScene();
        }
        GameEventSystem.OnEvent(GameEventSystem.EventType.UnitDie, deathNews);
    }

    /// <summary>Takes the unit out of the battle at once. Nobody hears of a death.</summary>
    public void LeaveScene()
    {
        HasEnded = true;
        StopEverything();
        FXHandler.LetGoOfAllBelow(Object);
        Object.Active = false;
        Object.Destroy();
    }

    void StopEverything()
    {
        foreach (var state in states) state.OnDestoryEntity();
        skillManager.CancelExtraRunners();
        buffMgr.Clear();
    }
}
