namespace Velmora.Battle;

/// <summary>The ways to play an effect. Each gives none when there is nothing to play.</summary>
public sealed partial class FXHandler
{
    /// <summary>Plays an effect on a unit, at a scale that fits its body.</summary>
    public static FXHandler? CreateInstance(FXInfoBase? fxInfo, Entity entity)
    {
        if (fxInfo is null) return null;
        float radius = Math.Min(entity.radius, fxInfo.largestBody);
        float scale = entity.boneTransform?.CalcNormalizedScale(fxInfo.scale, radius) ?? fxInfo.scale;

        // Only an attached effect takes the model's scale on top of its own.
        if (!fxInfo.AttachToTransform && entity.boneTransform) scale *= entity.boneTransform.Placement.LocalScale.X;

        var place = fxInfo.createTransform.Calc(entity.Placement);
        float lift = fxInfo.aboveHead ? entity.boneTransform?.FigureHeight ?? 0 : 0;
        return Play(fxInfo, place with { Position = place.Position + lift * Vector3.UnitY }, scale);
    }

    public static FXHandler? CreateInstance(FXInfoBase? fxInfo, Placement generator) =>
        fxInfo is null ? null : Play(fxInfo, fxInfo.createTransform.Calc(generator), fxInfo.scale);

    /// <summary>Plays an effect where its pivot says, which may be the skill's aim or target.</summary>
    public static FXHandler? CreateInstance(FXInfoBase? fxInfo, Placement generator, SkillUseData use) =>
        fxInfo is null ? null : Play(fxInfo, fxInfo.createTransform.Calc(generator, use), fxInfo.scale);

    /// <summary>Plays a bare template at a point.</summary>
    /// <param name="parent">The effect follows this object, and may face its way.</param>
    public static FXHandler? CreateInstance(
        SceneObject? template, Vector3 position, float scale = 1,
        Placement? parent = null, bool applyParentFoward = false)
    {
        if (!template) return null;
        var forward = parent?.Forward ?? Vector3.UnitX;
        var rotation = applyParentFoward ? Angles.Looking(forward, Vector3.UnitY) : Quaternion.Identity;
        return Play(template, null, position, rotation, scale, parent);
    }

    static FXHandler? Play(FXInfoBase fxInfo, SpawnPlace place, float scale)
    {
        var rotation = fxInfo.ApplyParentFoward ? Angles.Looking(place.Direction, Vector3.UnitY) : Quaternion.Identity;
        var anchor = fxInfo.AttachToTransform ? place.Anchor : null;
        return Play(fxInfo.objFX, fxInfo, place.Position, rotation, scale, anchor);
    }

    static FXHandler? Play(
        SceneObject template, FXInfoBase? fxInfo, Vector3 position, Quaternion rotation, float scale, Placement? anchor)
    {
        // What has already left the scene can't hold an effect: it would never play, and never end.
        bool hasAnchor = anchor is { Object.IsActive: true };
        var copy = template.Spawn(hasAnchor ? anchor!.Object : BattleScene.Instance?.Object, position, rotation);
        copy.Placement.LocalScale *= scale;

        var effect = copy.GetOrAdd<FXHandler>();
        if (!effect.Init(fxInfo)) return null;
        if (hasAnchor || anchor is null || !effect.IsLoop) return effect;
        effect.Stop();
        return null;
    }
}
