using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Damage at each tick. It is never critical, and only the victim's plain defences lessen it.</summary>
public sealed class BuffAsset_DotDamage : BuffAsset
{
    const float LeastDefenceFactor = 0.2f;

    /// <summary>Fixed damage of each tick, whoever gave the buff.</summary>
    [Authored] public float damage;

    /// <summary>
    /// The part of the giver's attack that is added to each tick's
    /// damage, while the giver is in the battle; 1 = all of it.
    /// </summary>
    [Authored] public float atkRate;

    /// <summary>The effect that is played on the victim at each tick.</summary>
    [Authored, PlaysOnce] public SceneObject? damageEffect;

    public override void OnTick(Entity me, Entity? buffGiver)
    {
        float amount = damage;
        if (buffGiver) amount += atkRate * AttackThrough(buffGiver.statManager.finalStat, me.statManager.finalStat);
        me.ChangeHP(-amount, buffGiver);
        FXHandler.CreateInstance(damageEffect, me.hitEffPosition);
    }

    static float AttackThrough(StatInfo giver, StatInfo victim) =>
        giver.ATK_P * Math.Max(LeastDefenceFactor, 1 - victim.def_p)
        + giver.ATK_M * Math.Max(LeastDefenceFactor, 1 - victim.def_m);
}
