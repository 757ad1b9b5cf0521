using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The abilities that a run may offer this hero: his own, then those of all heroes.</summary>
public sealed class EntityAbilityList : PlayerEntityComponent
{
    /// <summary>The hero whose rows of the ability table are his own.</summary>
    [Authored] public EHeroType heroType;

    public List<AbilityInfo> listResource { get; private set; } = [];

    /// <summary>The ids of the abilities in <see cref="listResource"/>.</summary>
    public IEnumerable<long> assets => listResource.Select(row => row.ID);

    protected override void OnCreated()
    {
        if (!GameInfoManager.HasInstance()) return;
        var table = GameInfoManager.Instance.ability;
        EHeroType[] owners = [heroType, EHeroType.eCommon];
        var rows = owners.SelectMany(owner => table.FindAllAbilities(owner) ?? []);
        listResource = [.. rows.Where(row => row.IsAbility).DistinctBy(row => row.ID)];
    }

    public List<PassiveSkillAsset> AssetList() =>
        [.. listResource.Select(row => row.LoadAsset<PassiveSkillAsset>()).OfType<PassiveSkillAsset>()];
}
