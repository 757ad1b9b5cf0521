namespace Velmora.Data;

/// <summary>What the next level of a skill costs.</summary>
public sealed class SkillLevelUpInfoManager : IGameInfoCollection
{
    public void InitCollection() { }
}
