namespace Velmora.Battle;

/// <summary>Drops an orb that flies to the player's hero with health and mana. Its trigger is OnDie.</summary>
public sealed class PassiveSkillAsset_RedRing : PassiveSkillAsset, IWarmsUp
{
    const int SpareOrbs = 6;

    /// <summary>The orb. With an ItemDropMovement and a MoveToTargetObject on it, its flight can be tuned.</summary>
    [Authored] public SceneObject orbTemplate = null!;

    /// <summary>The effect that is played on the hero as the orb arrives.</summary>
    [Authored, PlaysOnce] public SceneObject? hitTemplate;

    /// <summary>Health that the orb gives: a share of the hero's full health, and a fixed amount on top.</summary>
    [Authored] public float changeHPRatio, changeHP;

    /// <summary>Mana that the orb gives.</summary>
    [Authored] public float changeMana;

    public override bool Apply(in PassiveSkillEventData data, int level)
    {
        if (data.type != PassiveSkillEventData.EventType.Die) return false;
        if (BattleScene.Instance is not { myUnit: { } hero } scene) return false;
        orbTemplate.Spawn(scene.Object, data.me.Position).GetOrAdd<HealingOrb>().Toss(this, hero);
        return true;
    }

    void IWarmsUp.WarmUp() => orbTemplate.Reserve(SpareOrbs, null, static orb => orb.GetOrAdd<HealingOrb>());

    internal void GiveTo(Entity hero)
    {
        var stats = hero.statManager;
        FXHandler.CreateInstance(hitTemplate, hero.Position, 1, hero.Placement, applyParentFoward: true);
        hero.ChangeHP((stats.MaxHP * changeHPRatio + changeHP) * (1 + stats.finalStat.HEAL_RATE), hero);
        if (changeMana > 0) stats.ChangeMP(changeMana);
    }
}
