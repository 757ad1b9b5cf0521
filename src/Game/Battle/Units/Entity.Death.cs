namespace Velmora.Battle;

/// <summary>A unit's death, for those who listen.</summary>
/// <param name="HitResult">None when it died without a hit.</param>
public readonly record struct EntityDeath(Entity Entity, Entity? Killer, DestoryReason Reason, HitResult? HitResult);

/// <summary>Dying, and leaving the scene afterwards.</summary>
public abstract partial class Entity
{
    /// <summary>Its end removes its object. Cleared for heroes who may be revived.</summary>
    public bool destorySceneObject = true;

    readonly UnitDieEventInfo deathNews;
    bool isAnnouncingDeath;

    static Entity() => Runtime.Ended += () => (onEntityDie, mainCameraForward) = (null, Vector3.Zero);

    /// <summary>Told at the moment of each death, before the death animation.</summary>
    public static event Action<EntityDeath>? onEntityDie;

    public bool IsDead => currentState is EntityStateDie;

    /// <summary>Dies without damage, and without a chance of revival by a passive.</summary>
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

    /// <summary>All living units hear it, and the dying one itself.</summary>
    static void AnnounceDeath(in EntityDeath death)
    {
        using var units = Snapshot.Of(activeEntities);
        foreach (var unit in units.Items) unit.OnEntityDieListener(death);
        onEntityDie?.Invoke(death);
    }

    void OnEntityDieListener(in EntityDeath death)
    {
        if (!IsDead) skillManager.OnDie(death);
    }

    /// <summary>The final end, after the death animation.</summary>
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
