using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>
/// What a unit has used, dealt and taken. Skills count their uses
/// here to play their animations in turn, and passives to retire.
/// </summary>
public sealed class EntityBattleRecord
{
    /// <summary>What the unit has done with one skill. Damage is summed as it is dealt: negative.</summary>
    public struct SkillHistory(SkillAssetRoot skillAsset)
    {
        public readonly SkillAssetRoot skillAsset = skillAsset;
        public int count;
        public float damage, heal;
    }

    public readonly List<SkillHistory> listHIstory = [];

    /// <summary>How many hits and heals the unit has taken.</summary>
    public int damageCount, healCount;
    public float damage, heal;

    public float accTime { get; private set; }

    public void UpdateTime(float deltaTime) => accTime += deltaTime;

    public SkillHistory? Find(SkillAssetRoot skill) => IndexOf(skill) is >= 0 and var index ? listHIstory[index] : null;

    int IndexOf(SkillAssetRoot skill)
    {
        for (int i = 0; i < listHIstory.Count; i++)
            if (listHIstory[i].skillAsset == skill) return i;
        return -1;
    }

    public SkillHistory UpdateHistory(SkillAssetRoot skill, int countDelta, float damageDelta = 0, float healDelta = 0)
    {
        if (IndexOf(skill) < 0) listHIstory.Add(new(skill));
        ref var history = ref CollectionsMarshal.AsSpan(listHIstory)[IndexOf(skill)];
        history.count += countDelta;
        history.damage += damageDelta;
        history.heal += healDelta;
        return history;
    }

    public void RemoveHistory(SkillAssetRoot skill)
    {
        if (IndexOf(skill) is >= 0 and var index) listHIstory.RemoveAt(index);
    }

    public void UpdateTake(in HitResult hit)
    {
        if (hit.IsDamage)
        {
            damageCount++;
            damage += hit.fDamage;
        }
        else
        {
            healCount++;
            heal += hit.fDamage;
        }
    }

    public void UpdateGive(in HitResult hit)
    {
        if (hit.skillAsset is { } skill) UpdateHistory(skill, 0, Math.Min(hit.fDamage, 0), Math.Max(hit.fDamage, 0));
    }
}
