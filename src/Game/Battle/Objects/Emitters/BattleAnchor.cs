namespace Velmora.Battle;

/// <summary>An invisible point that its unit knows by name for a while, to count, aim at or warp to.</summary>
public sealed class BattleAnchor : SpawnedObject
{
    static readonly BattleAnchor template = BareTemplate<BattleAnchor>("BattleAnchor");

    float remainTime;

    public override BattleObjectType battleObjectType => BattleObjectType.eAnchor;

    public static BattleAnchor CreateInstance(
        Placement generator, AnchorInfo info, RelativeTransform place, SkillUseData use)
    {
        var anchor = Lend(template, use);
        place.Calc(anchor.Placement, generator, use);
        anchor.remainTime = info.lifeTime.value;
        use.activatorEntity.AddAlias(info.aliasInfo, anchor);
        return anchor;
    }

    /// <summary>Sets down an anchor that belongs to no skill. It pushes no older one out.</summary>
    public static BattleAnchor CreateInstance(Vector3 position, string alias, float lifeTime, Entity owner)
    {
        using var use = SkillUseData.Borrow(owner, ESkillType.eUnKnown, null, null);
        var anchor = Lend(template, use);
        anchor.Position = position;
        anchor.remainTime = lifeTime;
        owner.AddAlias(alias, anchor, maxCount: 0);
        return anchor;
    }

    /// <summary>
    /// Counts in game time, so that the anchor's own time scale does not
    /// lengthen its life. Only its unit knows it, so it goes with him.
    /// </summary>
    protected override void OnFrame()
    {
        remainTime -= Clock.FrameTime;
        if (remainTime <= 0 || !entityOwner) DestroyProcess(DestoryReason.LifeTime);
    }
}
