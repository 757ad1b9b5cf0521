namespace Velmora.Battle;

/// <summary>Summons a clone of the user, with his stats and health but without his buffs and passives.</summary>
public sealed class TargetEffectorAsset_SpawnSelf : SummoningEffector
{
    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        var user = use.activatorEntity;
        if (!Entity.IsActiveEntity(user) || OpenSpawnPoint(generator, use) is not { } point) return false;

        var clone = CloneAsleep(user);
        Wake(clone, point, use);
        clone.statManager.CopyStat(user);
        clone.statManager.SetHP(user.statManager.hp);
        clone.aggroComp?.UpdateAggroRadius();
        return true;
    }

    /// <summary>Copies the user without what a live unit has gathered and what must not wake on a copy.</summary>
    static Entity CloneAsleep(Entity user)
    {
        var copy = user.Object.CopyAsleep();
        copy.Name = user.Name + " Clone";
        foreach (var players in copy.GetAllBelow<PlayerEntityComponent>(inactiveToo: true)) players.DestroyNow();
        foreach (var effect in copy.GetAllBelow<FXHandler>(inactiveToo: true)) effect.Object.DestroyNow();
        copy.GetBelow<PlayerMeleeDamageCollider>(inactiveToo: true)?.Object.DestroyNow();
        if (copy.GetBelow<BoneTransform>(inactiveToo: true) is { } model) user.boneTransform?.RestoreCopy(model);

        var clone = copy.Get<Entity>()!;
        clone.statName = user.GetRealtimeStatName();
        return clone;
    }
}
