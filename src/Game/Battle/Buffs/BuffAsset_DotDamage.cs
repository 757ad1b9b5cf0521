using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Damage at each tick. It is never critical, and only the victim's plain defences lessen it.</summary>
public sealed class BuffAsset_DotDamage : BuffAsset
{
    const float LeastDefenceFactor = 0.2f;

    /// <summary>Damage of a tick, whoever gave it.</summary>
    [Authored] public float damage;

    /// <summary>Share of the giver's attack that a tick adds, while the giver is in the battle.</summary>
    [Authored] public float atkRate;

    /// <summary>Played on the victim at each tick.</summary>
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
