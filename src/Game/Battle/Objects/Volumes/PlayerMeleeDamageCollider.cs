using Velmora.Data;

namespace Velmora.Battle;

/// <summary>On a child of the player's hero: a hero who fights from afar is hurt by walking into a foe.</summary>
public sealed class PlayerMeleeDamageCollider : Component
{
    /// <summary>The part of a blow's damage that a touch does.</summary>
    const float DamageRatio = 0.3f;

    /// <summary>Seconds after a touch in which the next one does no harm.</summary>
    const float Cooldown = 2;

    /// <summary>Seconds for which a new foe is harmless: it may have appeared right where the hero stands.</summary>
    const float SpawnGrace = 1;

    /// <summary>The blow of which a touch does a part. The foe's attack gives it its strength.</summary>
    [Authored] public DamageInfo damageInfo = new();

    readonly DamageData damageData = new(DamageType.eBodyCollision);

    Entity? player;
    float remainTime;

    /// <summary>Takes the shape of this hero's body, and grows with it.</summary>
    public void SetPlayer(Entity entity)
    {
        if (entity.boneTransform is not { entityCollider: { } body } model) return;
        player = entity;
        remainTime = 0;
        Object.SetParent(model.Object);
        Object.Layer = Layers.Number("PlayerMeleeDamageCollider");
        Placement.LocalPosition = Vector3.Zero;
        Placement.LocalScale = Vector3.One;

        var playerCollider = Object.GetOrAdd<CapsuleCollider>();
        playerCollider.Radius = body.Radius;
        playerCollider.Height = body.Height;
        playerCollider.Centre = body.Centre;
        playerCollider.isTrigger = true;
        Physics.Jumped(Object);
    }

    public void UpdateCollider(float deltaTime) => remainTime -= deltaTime;

    protected override void OnTriggerEntered(Collider other)
    {
        if (player is not { HasController: true, boneTransform.IsEnableCollision: true } hero) return;
        if (!hero.classType.IsRangeClass() || remainTime >= 0 || other.Object.Layer != NameToLayer.Monster) return;
        if (BoneTransform.OwnerOf(other) is not { } foe || foe.team == hero.team || !HurtsByTouch(foe)) return;

        using var use = SkillUseData.Borrow(foe, ESkillType.eBase, skill: null, asset: null, level: 0);
        damageData.Set(damageInfo, DamageRatio);
        if (hero.OnDamage(foe, foe.Placement, damageData, hero.Position + Vector3.UnitY, use)) remainTime = Cooldown;
    }

    static bool HurtsByTouch(Entity foe) => foe.physicsFactor is
    {
        IsOnGround: true, enableCollsionDamage: true, lifeTime: > SpawnGrace, entityMoveType: EntityMoveType.eGround,
    };
}
