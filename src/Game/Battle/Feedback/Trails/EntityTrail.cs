namespace Velmora.Battle;

/// <summary>A trail that a skill draws behind a bone of its unit, for a while of the unit's animation time.</summary>
public struct EntityTrail
{
    Held<FXHandler> trailInstance;
    float timeLeft;

    public void SetData(Entity entity, TimeScript_Trail ts)
    {
        var bone = ts.traceBoneName == "" ? entity.GetBoneTransform(ts.traceBone) : Find(entity, ts.traceBoneName);
        timeLeft = ts.lifeTime;
        trailInstance = FXHandler.CreateInstance(ts.trailTemplate, bone.Position, parent: bone)?.Hold() ?? default;
    }

    /// <summary>Moves the trail on; false once it has ended.</summary>
    public bool UpdateFrame(float time)
    {
        timeLeft -= time;
        if (timeLeft > 0) return true;
        trailInstance.OrNone()?.LetTrailsRunOut();
        return false;
    }

    /// <summary>
    /// The place of that name to follow: an object of the unit, else a bone of its skeleton, else the unit itself.
    /// </summary>
    static Placement Find(Entity entity, string name) =>
        entity.Object.FindChildByName(name)?.Placement ?? entity.animator?.Bone(name) ?? entity.Placement;
}
