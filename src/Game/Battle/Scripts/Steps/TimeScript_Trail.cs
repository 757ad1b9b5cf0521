namespace Velmora.Battle;

/// <summary>Draws a trail behind a weapon or limb of the skill's user.</summary>
[ContentKind]
public sealed class TimeScript_Trail : TimeScriptBase
{
    /// <summary>The effect that draws the trail, such as "effect/Trail".</summary>
    [Authored] public SceneObject trailTemplate = null!;

    /// <summary>Seconds of the unit's animation time that the trail is drawn.</summary>
    [Authored] public float lifeTime = 0.5f;

    /// <summary>The bone that the trail follows, unless traceBoneName names another.</summary>
    [Authored] public BoneTransform.BoneType traceBone = BoneTransform.BoneType.Chest;

    /// <summary>The name of an object or bone that the trail follows instead; empty = it follows traceBone.</summary>
    [Authored] public string traceBoneName = "";

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        var owner = script.skillUseData.activatorEntity;
        if (!owner) return true;
        var trail = new EntityTrail();
        trail.SetData(owner, this);
        owner.AddTrail(trail);
        return true;
    }
}
