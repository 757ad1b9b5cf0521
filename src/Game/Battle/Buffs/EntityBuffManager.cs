using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The buffs on one unit: their stacking, immunities, time and the stats that they add up to.</summary>
public sealed class EntityBuffManager
{
    readonly Entity owner;
    readonly List<BuffInstance> instances = new(capacity: 16);
    readonly Cooldowns<BuffAsset> immune = new();
    readonly List<string> immuneBuffTag = [];
    EntityPropertyKeepeer? ccPropertyKeeper;

    /// <summary>The buffs' layer of the unit's stats. After a change it is summed anew when it is read.</summary>
    public readonly StatInfo totalBuffStat;

    public EntityBuffManager(Entity owner)
    {
        this.owner = owner;
        totalBuffStat = new(UpdateStat);
    }

    /// <summary>Called with true when a buff begins or is refreshed, with false when it has ended.</summary>
    public event Action<BuffInstance, bool>? onChange;

    /// <summary>The unit's buffs, the oldest first.</summary>
    public IReadOnlyList<BuffInstance> buffs => instances;

    /// <param name="giver">Only a buff from this unit; 0 = from anybody.</param>
    public BuffInstance? Find(string guid, long giver = 0)
    {
        foreach (var buff in instances)
            if (buff.guid == guid && (giver == 0 || buff.giver == giver)) return buff;
        return null;
    }

    public int GetMarkStackCount(long giver, string mark)
    {
        foreach (var buff in instances)
            if (buff.giver == giver && buff.buffInfo.mark == mark && !buff.reserveRemove) return buff.stackCount;
        return 0;
    }

    public void AddImmuneBuffTag(string tag)
    {
        if (!immuneBuffTag.Contains(tag)) immuneBuffTag.Add(tag);
    }

    // ---- giving and taking ----

    public void AddNewBuff(BuffAsset info, int lv, long giver)
    {
        if (owner.HasEnded || _IsImmune(info)) return;
        bool isMarked = info.mark != "";
        var buff = Find(info.guid, isMarked ? giver : 0);

        if (buff is not null && (isMarked || info.stack > 1)) Stack(buff, info, lv, raisesLevel: !isMarked);
        else buff = Begin(buff, info, lv, giver);

        // A buff that was removed and given again in the same frame stays.
        buff.lifeTime = info.lifetime.GetValue(lv);
        buff.reserveRemove = false;
        Changed(buff, active: true);
    }

    bool _IsImmune(BuffAsset info)
    {
        foreach (var tag in immuneBuffTag)
            if (info.FindTag(tag) is not null) return true;
        return immune[info] > 0;
    }

    static void Stack(BuffInstance buff, BuffAsset info, int lv, bool raisesLevel)
    {
        if (buff.stackCount < info.stack) buff.stackCount++;
        if (raisesLevel) buff.lv = Math.Max(buff.lv, lv);
    }

    /// <param name="running">An instance that starts over, without playing its reaction and effects again.</param>
    BuffInstance Begin(BuffInstance? running, BuffAsset info, int lv, long giver)
    {
        var buff = running ?? Reusable<BuffInstance>.Take();
        buff.buffInfo = info;
        buff.lv = lv;
        buff.giver = giver;
        buff.stackCount = 1;
        immune[info] = info.immuneTime.GetValue(lv);
        if (info is BuffAsset_CC) ccPropertyKeeper ??= owner.AddProperty(EntityProperty.CC);
        if (running is not null) return buff;

        buff.OnNew(owner);
        instances.Add(buff);
        foreach (var kept in buff.listKeepFX) _AlignFX(kept.fx.OrNone()?.alignGroupName ?? "");
        return buff;
    }

    /// <summary>Marks the buffs that have one of these properties or this mark; they end at the next update.</summary>
    /// <param name="count">Removes at most this many buffs, the oldest first; 0 = all.</param>
    public void RemoveBuff(BuffProperty property, string mark, int count)
    {
        int marked = 0;
        foreach (var buff in instances)
        {
            bool hasMark = mark != "" && mark.Equals(buff.buffInfo.mark, StringComparison.OrdinalIgnoreCase);
            if (!hasMark && (buff.buffInfo.buffProperty & property) == 0) continue;
            buff.reserveRemove = true;
            if (++marked == count) return;
        }
    }

    /// <summary>The unit is leaving: all buffs end without their end effects.</summary>
    public void Clear()
    {
        foreach (var buff in instances) buff.OnDelete(owner, PlayDeleteFX: false);
    }

    /// <summary>Returns what <see cref="Clear"/> has ended to its pool.</summary>
    public void Release()
    {
        foreach (var buff in instances) Reusable<BuffInstance>.Return(buff);
        instances.Clear();
    }

    void Changed(BuffInstance buff, bool active)
    {
        if (buff.buffInfo is BuffAsset_Stat) totalBuffStat.dirty = true;
        onChange?.Invoke(buff, active);
    }

    // ---- time ----

    public void UpdateTime(float deltaTime)
    {
        immune.Advance(deltaTime);
        _UpdateLifeTimeAndTick(deltaTime);
        foreach (var buff in instances) buff._UpdateFXPosition(owner);
    }

    void _UpdateLifeTimeAndTick(float deltaTime)
    {
        bool controlEnded = false;
        for (int i = instances.Count - 1; i >= 0; i--)
        {
            var buff = instances[i];
            int stacks = buff.stackCount;
            buff.Tick(owner, deltaTime);
            if (buff.Age(deltaTime))
            {
                controlEnded |= buff.buffInfo is BuffAsset_CC;
                End(i);
            }
            else if (buff.stackCount != stacks) totalBuffStat.dirty = true;
        }
        if (controlEnded) ResumeAfterControl();
    }

    void End(int index)
    {
        var buff = instances[index];
        using var groups = new Scratch<string>();
        foreach (var kept in buff.listKeepFX) groups.List.Add(kept.fx.OrNone()?.alignGroupName ?? "");
        buff.OnDelete(owner, PlayDeleteFX: true);
        instances.RemoveAt(index);

        // The effects that are left close the gap.
        foreach (string group in groups.List) _AlignFX(group);
        Changed(buff, active: false);
        Reusable<BuffInstance>.Return(buff);
    }

    /// <summary>The newest crowd control that is left takes over; without one the unit is free.</summary>
    void ResumeAfterControl()
    {
        for (int i = instances.Count - 1; i >= 0; i--)
        {
            if (instances[i].buffInfo is not BuffAsset_CC control) continue;
            control.ApplyAnimation(owner);
            return;
        }
        if (ccPropertyKeeper is { } keeper) owner.RemoveProperty(keeper);
        ccPropertyKeeper = null;
        owner.ChangeState<EntityStateBase>("Idle");
    }

    // ---- stats and effects ----

    void UpdateStat(StatInfo total)
    {
        var one = Reusable<StatInfo>.Take();
        total.Reset();
        foreach (var buff in instances)
        {
            one.Reset();
            if (buff.buffInfo.GetStatInfo(buff.lv, buff.stackCount, one)) total.Add(one, 1);
        }
        total.dirty = false;
        Reusable<StatInfo>.Return(one);
    }

    /// <summary>
    /// Fans out the kept effects of one group evenly and restarts them, as for blades that circle together.
    /// </summary>
    void _AlignFX(string groupName)
    {
        if (groupName == "") return;
        using var group = new Scratch<FXHandler>();
        foreach (var buff in instances)
            foreach (var kept in buff.listKeepFX)
                if (kept.fx.OrNone() is { } effect && effect.alignGroupName == groupName) group.List.Add(effect);
        if (group.List.Count < 2) return;

        var rotation = group.List[0].Placement.Rotation;
        var step = Angles.FromYaw(group.List[0].alignGroupAngle / group.List.Count);
        foreach (var effect in group.List)
        {
            effect.Placement.Rotation = rotation;
            effect.ResetAnimatorTime();
            rotation = step * rotation;
        }
    }
}
