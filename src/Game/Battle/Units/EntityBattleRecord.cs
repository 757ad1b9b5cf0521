namespace Velmora.Battle;

/// <summary>
/// What a unit has used, dealt and taken. The use counts cycle its animations and retire spent passives.
/// </summary>
public sealed class EntityBattleRecord
{
    /// <summary>Damage is summed as it is dealt: negative.</summary>
    public sealed class SkillHistory(SkillAssetRoot skillAsset)
    {
        public readonly SkillAssetRoot skillAsset = skillAsset;
        public int count;
        public float damage, heal;
    }

    public readonly List<SkillHistory> listHIstory = [];

    /// <summary>What the unit itself has taken.</summary>
    public int damageCount, healCount;
    public float damage, heal;

    public float accTime { get; private set; }

    public void UpdateTime(float deltaTime) => accTime += deltaTime;

    public SkillHistory? Find(SkillAssetRoot skill)
    {
        foreach (var history in listHIstory)
            if (history.skillAsset == skill) return history;
        return null;
    }

    public SkillHistory UpdateHistory(SkillAssetRoot skill, int countDelta, float damageDelta = 0, float healDelta = 0)
    {
        if (Find(skill) is not { } history) listHIstory.Add(history = new(skill));
        history.count += countDelta;
        history.damage += damageDelta;
        history.heal += healDelta;
        return history;
    }

    public void RemoveHistory(SkillAssetRoot skill)
    {
        if (Find(skill) is { } history) listHIstory.Remove(history);
    }

    public void UpdateTake(in HitResult hit)
    {
        if (hit.IsDamage) (damageCount, damage) = (damageCount + 1, damage + hit.fDamage);
        else (healCount, heal) = (healCount + 1, heal + hit.fDamage);
    }

    public void UpdateGive(in HitResult hit)
    {
        if (hit.skillAsset is { } skill) UpdateHistory(skill, 0, Math.Min(hit.fDamage, 0), Math.Max(hit.fDamage, 0));
    }
}
