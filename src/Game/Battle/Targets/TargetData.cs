namespace Velmora.Battle;

/// <summary>
/// What a skill is aimed at: a unit, a point, a place in the scene or a battle object, plus an offset.
/// A target that vanishes still leaves a place to aim at: for a unit the one where it left the scene, for all else
/// the last one that it told. Keep it in a field that is not readonly, or it can't remember that.
/// </summary>
public struct TargetData
{
    public enum ValueType { ePosition, eEntity, eTransform, eBattleObject }

    readonly Entity? entity;
    readonly Held<Placement> transform;
    Vector3 position;

    public Vector3 worldOffset;

    public TargetData(Vector3 point) => position = point;

    public TargetData(Entity unit) => (type, entity, position) = (ValueType.eEntity, unit, unit.Position);

    public TargetData(Placement place) =>
        (type, transform, position) = (ValueType.eTransform, place.Hold(), place.Position);

    public TargetData(BattleObject battleObject) : this(battleObject.Placement) => type = ValueType.eBattleObject;

    public ValueType type { get; }

    /// <summary>Whether it was aimed at a unit that has left the scene since.</summary>
    public readonly bool IsLostUnit => type == ValueType.eEntity && !entity;

    /// <summary>The targeted unit; none for other kinds of target, and once the unit is gone.</summary>
    public readonly Entity? GetEntity() => entity.OrNone();

    public readonly BattleObject? GetBattleObject() =>
        type == ValueType.eBattleObject ? transform.OrNone()?.Object.Get<BattleObject>() : null;

    /// <summary>What the target follows; none for a point, and once that object is gone.</summary>
    public readonly Placement? GetTransform() => transform.OrNone() ?? GetEntity()?.Placement;

    public readonly float GetRadius() => entity?.radius ?? 0;

    public readonly bool HasMarkBuff(Entity giver, string mark) => GetEntity()?.HasMarkBuff(giver, mark) ?? false;

    public Vector3 GetPosition()
    {
        if (type == ValueType.ePosition) return position + worldOffset;
        if (GetTransform() is { } place) position = place.Position + worldOffset;
        else if (entity is not null) position = (entity.Position + worldOffset) with { Y = position.Y };
        return position;
    }

    /// <summary>The position of a unit's bone, without the offset; for other targets, their position.</summary>
    public Vector3 GetBonePos(BoneTransform.BoneType bone) => GetBonePos(bone, out _);

    public Vector3 GetBonePos(BoneTransform.BoneType bone, out Placement? anchor)
    {
        if (GetEntity() is not { } unit)
        {
            anchor = GetTransform();
            return GetPosition();
        }
        anchor = unit.GetBoneTransform(bone);
        return position = anchor.Position;
    }
}
