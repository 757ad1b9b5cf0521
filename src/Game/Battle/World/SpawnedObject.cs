namespace Velmora.Battle;

/// <summary>
/// A battle object that a skill spawns: a projectile, hit volume, dash, emitter. All of them are pooled,
/// so each loan begins with <see cref="Lend{T}(T, SkillUseData, float)"/> and must set every field that it reads.
/// </summary>
public abstract class SpawnedObject : BattleObject
{
    const int AttachedEffects = 2;

    static readonly PerRun<List<SpawnedObject>> ended = new(() => new(capacity: 256));

    /// <summary>The templates that <see cref="BareTemplate"/> has made so far.</summary>
    internal static List<SceneObject> BareTemplates { get; } = [];

    /// <summary>The object's own copy of the skill use that spawned it.</summary>
    public readonly SkillUseData skillUseData = new();

    /// <summary>Whether the user is still there, and still in the skill's animation.</summary>
    protected bool IsUserInSkill =>
        skillUseData is { activatorEntity: { IsOn: true } user, skill: { } skill }
        && user.currentState.IsName(skill.animationName);

    /// <summary>Takes a copy of the template from its pool, at the origin, for the given use.</summary>
    /// <param name="damageChangeRatio">
    /// A factor of the object's damage, which becomes part of its copy of the use.
    /// </param>
    protected static T Lend<T>(T template, SkillUseData use, float damageChangeRatio = 1) where T : SpawnedObject
    {
        var copy = template.Spawn(BattleScene.Instance?.Object, Vector3.Zero);
        copy.skillUseData.CopyFrom(use);
        copy.skillUseData.damageRatio *= damageChangeRatio;
        copy.entityOwner = use.activatorEntity;
        copy.alias = "";
        copy.HasEnded = false;
        copy.ClearTimeScaleData();
        return copy;
    }

    /// <summary>Makes a template for a kind that has nothing authored on it.</summary>
    protected static T BareTemplate<T>(string name) where T : SpawnedObject, new()
    {
        var template = SceneObject.NewTemplate(name);
        template.Add<Body>();
        BareTemplates.Add(template);
        return template.Add<T>();
    }

    protected override void OnEnabled()
    {
        activeObject.Add(this);
        Object.MakeRoomForChildren(AttachedEffects);
    }

    protected override void OnDisabled()
    {
        activeObject.Remove(this);
        if (alias != "") entityOwner?.RemoveAlias(this);
    }

    public sealed override void DestroyProcess(DestoryReason reason)
    {
        if (HasEnded || IsDestroyed) return;
        HasEnded = true;
        OnEnding(reason);
        FXHandler.LetGoOfAllBelow(Object);
        Object.Active = false;
        ended.Value.Add(this);
    }

    /// <summary>Stops what the object runs and plays its end. It is still in place and active.</summary>
    protected virtual void OnEnding(DestoryReason reason) { }

    /// <summary>
    /// Returns ended objects to their pools, late in the frame. One that ends in the middle of its own hit must not be
    /// lent to somebody else before that call has returned.
    /// </summary>
    internal static void RecycleEnded()
    {
        foreach (var spawned in ended.Value)
        {
            spawned.skillUseData.ForgetHits();
            spawned.Recycle();
        }
        ended.Value.Clear();
    }
}
