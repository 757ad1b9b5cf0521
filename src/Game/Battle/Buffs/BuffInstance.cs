namespace Velmora.Battle;

/// <summary>One buff on one unit, with what it has given that unit. Instances are pooled.</summary>
public sealed class BuffInstance
{
    public readonly record struct KeepFxInstacne(Held<FXHandler> fx, BuffAsset.BuffFXInfo buffFXInfo);

    public BuffAsset buffInfo = null!;
    public int lv, stackCount;

    /// <summary>The uid of the unit that gave it.</summary>
    public long giver;

    /// <summary>Seconds until the buff ends. A buff that starts at 0 or less never ends by itself.</summary>
    public float lifeTime;

    /// <summary>The buff ends at the next update.</summary>
    public bool reserveRemove;

    public readonly List<KeepFxInstacne> listKeepFX = new(capacity: 2);

    readonly List<EntityPropertyKeepeer> properies = new(capacity: 2);
    float tickAccTime;

    public string guid => buffInfo.guid;

    internal void OnNew(Entity unit)
    {
        tickAccTime = 0;
        reserveRemove = false;
        buffInfo.ApplyProperty(unit, properies);
        buffInfo.ApplyAnimation(unit);
        foreach (var info in buffInfo.listBuffFX)
            if (info.ePlayType != BuffFXPlayType.OnDelete) PlayFX(info, unit);
    }

    internal void OnDelete(Entity unit, bool PlayDeleteFX)
    {
        foreach (var kept in listKeepFX) kept.fx.OrNone()?.Stop();
        listKeepFX.Clear();
        unit.RemoveProperties(properies);
        foreach (var info in buffInfo.listBuffFX)
            if (PlayDeleteFX && info.ePlayType == BuffFXPlayType.OnDelete) PlayFX(info, unit);
    }

    void PlayFX(BuffAsset.BuffFXInfo info, Entity unit)
    {
        if (FXHandler.CreateInstance(info, unit) is not { } effect || info.ePlayType != BuffFXPlayType.Keep) return;
        if (!effect.IsLoop) Debug.LogError("Keep 버프 이펙트가 Loop가 아님", effect);
        effect.SetShieldOwner(unit);
        effect.SetColliderOwner(unit);
        listKeepFX.Add(new(effect.Hold(), info));
    }

    /// <summary>Plays at most one tick in an update; the rest of a long frame carries over to the next.</summary>
    internal void Tick(Entity unit, float deltaTime)
    {
        float period = buffInfo.ticktime.GetValue(lv);
        if (period <= 0 || unit.IsDead) return;
        tickAccTime += deltaTime;
        if (tickAccTime < period) return;
        tickAccTime -= period;
        buffInfo.OnTick(unit, Entity.FindEntityByUID(giver));
    }

    /// <summary>Counts the buff's time down; true when the buff is over.</summary>
    internal bool Age(float deltaTime)
    {
        if (reserveRemove) return true;
        if (lifeTime <= 0) return false;
        lifeTime -= deltaTime;
        if (lifeTime > 0) return false;
        stackCount--;
        return buffInfo.lifetimePolicy == LifeTimePolicy.Delete || stackCount < 1;
    }

    internal void _UpdateFXPosition(Entity unit)
    {
        foreach (var (fx, info) in listKeepFX)
        {
            if (info.AttachToTransform || !info.positionTrace) continue;
            var bone = info.createTransform.createBone;
            var place = bone == BoneTransform.BoneType.LastBone ? unit.Placement : unit.GetBoneTransform(bone);
            fx.OrNone()?.Position = place.Position;
        }
    }
}
