namespace Velmora.Battle;

/// <summary>
/// A hit volume inside a buff's kept effect, moved by that effect's animation: a blade that circles its owner.
/// </summary>
public sealed class AnimationBattleCollider : Component
{
    /// <summary>Whom the volume hits, and what a hit does. Of this only teams, damage and hitResetTime count.</summary>
    [Authored] public ColliderInfo colliderInfo = new();

    /// <summary>The trigger collider that hits. It is on this object.</summary>
    [Authored] public Collider colldier = null!;

    readonly DamageData damageData = new(DamageType.eCollider);
    readonly SkillUseData skillUseData = new();
    RepeatTimer resetTimer;
    Entity? rootOwner;

    /// <summary>The volume has an owner and hits left. If not, its effect ends.</summary>
    public bool IsActive => rootOwner;

    public void Init(Entity owner)
    {
        rootOwner = owner;
        resetTimer = default;
        skillUseData.Begin(owner, ESkillType.eUnKnown, null, null);
        damageData.Set(colliderInfo.damage, 1);
        Object.Layer = Layers.Number("BattleCollider");
        colldier.isTrigger = true;
        colldier.Enabled = true;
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

        // The volume lasts for a whole stage, so it hits with the stats that its owner has at the moment.
        skillUseData.stat = new(rootOwner.statManager.finalStat);
        var result = HitProcedure.OnTriggerProcess(colliderInfo, Placement, other, unit, damageData, skillUseData);
        if (result == TriggerResult.HitCountOver) rootOwner = null;
    }
}
