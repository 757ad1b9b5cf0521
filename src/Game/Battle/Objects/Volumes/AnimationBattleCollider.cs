namespace Velmora.Battle;

/// <summary>
/// A hit volume inside a buff's kept effect, moved by that effect's animation: a blade that circles its owner.
/// </summary>
public sealed class AnimationBattleCollider : Component
{
    /// <summary>What it does; only its teams, damage and hit reset count.</summary>
    [Authored] public ColliderInfo colliderInfo = new();

    /// <summary>Its trigger, on the same object.</summary>
    [Authored] public Collider colldier = null!;

    readonly DamageData damageData = new(DamageType.eCollider);
    readonly SkillUseData skillUseData = new();
    RepeatTimer resetTimer;
    Entity? rootOwner;

    /// <summary>It has an owner and hits left. Its effect ends otherwise.</summary>
    public bool IsActive => rootOwner;

    public void Init(Entity owner)
    {
        (rootOwner, resetTimer) = (owner, default);
        skillUseData.Begin(owner, ESkillType.eUnKnown, null, null);
        damageData.Set(colliderInfo.damage, 1);
        Object.Layer = Layers.Number("BattleCollider");
        (colldier.isTrigger, colldier.Enabled) = (true, true);
        Physics.Jumped(Object);
    }

    protected override void OnDisabled() => rootOwner = null;

    protected override void OnPhysics()
    {
        if (!resetTimer.Advance(Clock.PhysicsStep, colliderInfo.hitResetTime)) return;
        skillUseData.hits?.Clear();
        colldier.Enabled = false;
        colldier.Enabled = true;
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (!rootOwner || BoneTransform.OwnerOf(other) is not { } unit) return;

        // It lasts for a whole stage, so it hits with the stats of the moment.
        skillUseData.stat = new(rootOwner.statManager.finalStat);
        var result = HitProcedure.OnTriggerProcess(colliderInfo, Placement, other, unit, damageData, skillUseData);
        if (result == TriggerResult.HitCountOver) rootOwner = null;
    }
}
