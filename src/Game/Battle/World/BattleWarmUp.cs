using System.Runtime.CompilerServices;

namespace Velmora.Battle;

/// <summary>
/// Does behind the loading screen what a fight would otherwise do at a first use, in the middle of a frame.
/// </summary>
public static class BattleWarmUp
{
    /// <summary>How many copies wait in the pools of each effect, of each sound, and of all shots.</summary>
    const int EffectCopies = 12, SoundCopies = 6, ShotCopies = 96;

    /// <summary>How many copies wait in the pools of each kind of volume, dash, emitter and warning mark.</summary>
    const int SpawnedCopies = 32, MarkCopies = 32;

    /// <summary>The number of running scripts, buffs and hit lists that a crowded fight needs at once.</summary>
    const int Records = 128;

    /// <summary>How many records that are only borrowed for a call wait, and the room in a borrowed list.</summary>
    const int FewRecords = 8, ListRoom = 64;

    /// <summary>The number of effects, shots and volumes that stand directly in the scene at once.</summary>
    const int LooseObjects = 1024;

    static readonly ContentWalk walk = new();
    static bool isCompiled;

    static BattleWarmUp() => Runtime.Ended += Forget;

    /// <summary>Forgets what is ready. Call it after emptying the pools.</summary>
    public static void Forget()
    {
        walk.Clear();
        Reusable.ForgetAll();
    }

    /// <summary>
    /// Readies all effects, sounds and summons that this content
    /// names, however indirectly. What is ready already costs nothing.
    /// </summary>
    /// <param name="content">Units, their templates, skills, abilities, the battle scene.</param>
    public static void Prepare(params IEnumerable<object?> content)
    {
        Compile();
        ReserveRecords();
        ReserveLists();
        TimeScriptIndicatorManager.Instance?.Reserve(MarkCopies);
        foreach (var bare in SpawnedObject.BareTemplates) bare.Reserve(SpawnedCopies, BattleScene.Instance?.Object);

        var found = content.SelectMany(walk.FindNew).ToList();
        foreach (var one in found.OfType<IWarmsUp>()) one.WarmUp();
        var templates = found.OfType<SceneObject>().ToList();
        var effects = CountEffects(found);
        if (templates.Count == 0) return;
        AudioSystem.Silently(() => templates.ForEach(template => Ready(template, effects)));

        // The first collection after loading has much to move. Better now than in the fight.
        GC.Collect(generation: 1);
    }

    static void Compile()
    {
        if (Window.IsOpen) Picture.CompileShaders();
        if (isCompiled) return;
        isCompiled = true;
        var own = typeof(Entity);
        ZPrecomplie.Pre_JIT_By_Namespace(own.Namespace!);
        _ = EqualityComparer<TimeScaleData>.Default;        // else made when the first hit stop ends
        foreach (var type in TypeNames.TypesIn(own.Assembly, own.Namespace!).Where(IsSpawnedBySkills)) SetUpClass(type);
    }

    static bool IsSpawnedBySkills(Type type) =>
        type == typeof(BattleProjectileMovement) || (type.IsSubclassOf(typeof(SpawnedObject)) && !type.IsAbstract);

    /// <summary>Sets a class up before the fight does: its static fields, and the code that copies it.</summary>
    static void SetUpClass(Type type)
    {
        RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        if (type.IsAbstract) return;
        var kind = Kind.Of(type);
        kind.CopyFields(kind.New(), kind.New());
    }

    static void ReserveRecords()
    {
        Reusable<BattleTimeScriptExcuter>.Reserve(Records);
        Reusable<BuffInstance>.Reserve(Records);
        Reusable<HitList>.Reserve(Records);
        BattleProjectileMovement.Reserve(ShotCopies);
        Reusable<PassiveConditionData.Counter>.Reserve(Records);
        Reusable<PassiveConditionData.Timer>.Reserve(Records);
        Reusable<SkillUseData>.Reserve(FewRecords);
        Reusable<EntitySkillRunner>.Reserve(FewRecords);
        Reusable<EntitySkillManager.ChangeSkillData>.Reserve(FewRecords);
        Reusable<Data.StatInfo>.Reserve(FewRecords);
    }

    static void ReserveLists()
    {
        BattleScene.Instance?.Object.MakeRoomForChildren(LooseObjects);
        Scratch<BattleCollider>.Reserve(FewRecords, ListRoom);
        Scratch<BattleObject>.Reserve(FewRecords, ListRoom);
        Scratch<Entity>.Reserve(FewRecords, ListRoom);
        Scratch<FXHandler>.Reserve(FewRecords, ListRoom);
        Scratch<string>.Reserve(FewRecords, ListRoom);
        Scratch<TargetData>.Reserve(FewRecords, ListRoom);
        Scratch<EntityAITargetProcessor.TargetInfo>.Reserve(FewRecords, ListRoom);
    }

    /// <summary>The templates that are played as effects, even bare models, and how many copies each needs.</summary>
    static Dictionary<SceneObject, int> CountEffects(List<object> content)
    {
        const int HitsOnAUnit = 2, ShotsOfAKind = 32, FewestCopies = 16, MostCopies = 96;
        Dictionary<SceneObject, int> copies = [];
        foreach (var effect in content.OfType<FXInfoBase>()) copies[effect.objFX] = EffectCopies;

        // What shows on a victim may show on the whole crowd at once.
        int ofCrowd = Math.Clamp(HitsOnAUnit * Entity.activeEntities.Count, FewestCopies, MostCopies);
        foreach (var template in content.SelectMany(EffectsOnVictims).OfType<SceneObject>()) copies[template] = ofCrowd;
        foreach (var shot in content.OfType<ProjectileInfo>())
            if (shot.model is { } look) copies[look.objFX] = Math.Max(ofCrowd, ShotsOfAKind);
        return copies;
    }

    static IEnumerable<SceneObject?> EffectsOnVictims(object content) => content switch
    {
        DamageInfo damage => [damage.hitFX],
        ProjectileInfo shot => [shot.fxDestroy],
        EmitterInfo { timeScript: { } forEach } => [.. forEach.fx.Select(step => step.fxInfo.objFX)],
        BuffAsset buff => [(buff as BuffAsset_DotDamage)?.damageEffect, .. buff.listBuffFX.Select(fx => fx.objFX)],
        _ => [],
    };

    static void Ready(SceneObject template, Dictionary<SceneObject, int> effects)
    {
        if (template.Get<AudioInstance>() is { } sound) ReadySound(sound);
        else if (effects.TryGetValue(template, out int count)) ReadyEffect(template, count);
        else if (IsEffect(template)) ReadyEffect(template, EffectCopies);
        else if (template.Get<BattleProjectile>()) template.Reserve(ShotCopies, BattleScene.Instance?.Object);

        // The first copy of each kind of component compiles the code that copies it.
        else template.CopyAsleep().DestroyNow();
    }

    static bool IsEffect(SceneObject template) =>
        template.GetBelow<EffectRenderer>() && !template.Get<Entity>() && !template.Get<ItemDropMovement>();

    static void ReadySound(AudioInstance sound)
    {
        sound.Object.Reserve(SoundCopies, AudioSystem.Instance?.Object);
        AudioSystem.Instance?.Prepare(sound);
        foreach (var clip in sound.randomClip) Audio.Prepare(clip);
    }

    /// <summary>Fills an effect's pool. Each copy plays for no time, since it sets itself up as it wakes.</summary>
    static void ReadyEffect(SceneObject template, int count)
    {
        var copies = new FXHandler?[count];
        for (int i = 0; i < copies.Length; i++) copies[i] = FXHandler.CreateInstance(template, Vector3.Zero);
        foreach (var copy in copies) copy?.Stop();
    }
}
