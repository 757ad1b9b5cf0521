namespace Velmora.Data;

/// <summary>What a skill's next level costs. The row's id is the level that the skill has.</summary>
public sealed class SkillLevelUpInfo : GameInfoBase
{
    /// <summary>
    /// The number of items that the level costs, of the skill's own <see cref="AbilityInfo.LevelUpItemID"/>.
    /// </summary>
    public long MaterialCount;
}

public sealed class SkillLevelUpInfoManager : IGameInfoCollection
{
    public GameInfoLoader<SkillLevelUpInfo> table { get; private set; } = null!;

    public void InitCollection() => table = GameInfoLoader<SkillLevelUpInfo>.Load("SkillLevelUp");
}
