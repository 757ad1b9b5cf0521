namespace Velmora.Battle;

/// <summary>Sets down a hit volume: a swing, a blast, a pool.</summary>
[ContentKind]
public sealed class TimeScript_SpawnCollider : TimeScript_SpawnAtTargets
{
    [Authored] public ColliderInfo collider = new();

    /// <summary>The place, shape and size of the volume.</summary>
    [Authored] public ColliderCreateTransform createTransform = new();

    protected override void Spawn(Placement generator, SkillUseData use) =>
        BattleCollider.CreateInstance(collider, use, generator, createTransform, GetDamageChangeRatio(use));
}
