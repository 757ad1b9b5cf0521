using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>What players see and hear of the things that happen to the unit. No rule depends on any of it.</summary>
public abstract partial class Entity
{
    const float FlushTime = 0.5f;

    static readonly Colour skillUseColor = new(1, 0.05f, 0, 0.4f);

    public readonly EntityColorManager colorMgr = new();

    readonly List<EntityTrail> lstTrails = [];
    List<EntityColorApplier> colorAppliers = [];
    HitReaction? hitReaction;
    EntityVoice? voice;
    Shadow2D? shadow;

    public EntityShake? shake { get; private set; }
    public EntityEmoticon? compEmoticon { get; private set; }
    public EntityDeathEffects? deathEffects { get; private set; }

    void InitFeedback()
    {
        // A clone must not cry in the hero's voice: the player would think that he himself was hit.
        voice = HasController || IsMonster ? Object.Get<EntityVoice>() : null;
        compEmoticon = Object.Get<EntityEmoticon>();
        deathEffects = Object.Get<EntityDeathEffects>();
        skillManager.callBackExcuteSkill += CallBackExcuteSkill;
        if (!animator) return;

        InitTints(animator.Object);
        shake = animator.Object.GetOrAdd<EntityShake>();
        shake.Enabled = false;
        hitReaction = Object.GetOrAdd<HitReaction>();
        hitReaction.Init(this);
    }

    void InitTints(SceneObject model)
    {
        model.GetOrAdd<EntityColorApplier>();
        buffMgr.onChange += colorMgr.OnBuffChange;
        colorAppliers = Object.GetAllBelow<EntityColorApplier>(inactiveToo: true);
        foreach (var applier in colorAppliers)
        {
            applier.Init();
            colorMgr.onColorChange += applier.OnColorChange;
        }
    }

    protected void InitShadow()
    {
        shadow = Shadow2D.Of(Object);
        shadow?.Initialize(boneTransform?.shadowScale ?? Shadow2D.SmallestSize);
        FitShadow();
    }

    void FitShadow() => shadow?.Fit(boneTransform?.Placement.LocalScale.X ?? 1);

    // ---- skills ----

    /// <summary>Tints a monster red for a moment, as a warning that it is about to strike.</summary>
    public void FlushRed() => colorMgr.AddColor("SkillUseColor", skillUseColor, FlushTime);

    void CallBackExcuteSkill(SkillExcuteFailReason reason)
    {
        if (reason == SkillExcuteFailReason.NotEnoughBullet) shake?.Shake();
        if (reason == SkillExcuteFailReason.NotEnoughCost) compEmoticon?.Play("NotEnoughCost");
    }

    public void AddTrail(EntityTrail trail) => lstTrails.Add(trail);

    void StepTrails(float animationTime)
    {
        for (int i = lstTrails.Count - 1; i >= 0; i--)
            if (!CollectionsMarshal.AsSpan(lstTrails)[i].UpdateFrame(animationTime)) lstTrails.RemoveAt(i);
    }

    // ---- hits and death ----

    void ShowHit(DamageInfo info, float damage)
    {
        PlayDamageAnim();
        if (info.applyHitColor) ApplyHitColor();
        if (!HasProperty(EntityProperty.SuperArmor)) shake?.Shake();
        if (HasController) BattleScene.Instance?.HurtEdge?.Flare(damage / statManager.MaxHP);

        // Repeated hits, abilities and pets have no hit stop, and would keep a foe whining all the time.
        bool isWorthCry = HasController || info.fHitStopSecond > 0;
        if (isWorthCry && !IsDead) voice?.CryHurt();
    }

    public void PlayDamageAnim() => hitReaction?.Play();

    public void ApplyHitColor()
    {
        foreach (var applier in colorAppliers) applier.OnDamage();
    }

    /// <summary>Shows a death. A summoned unit whose time is up goes quietly.</summary>
    void ShowDeath(DestoryReason reason)
    {
        if (reason != DestoryReason.HP) return;
        voice?.CryDeath();
        deathEffects?.ShowLastBlow();
    }
}
