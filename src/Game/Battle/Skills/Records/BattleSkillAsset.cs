namespace Velmora.Battle;

/// <summary>A skill that a unit can use. The asset's name is the key of its level.</summary>
public sealed class BattleSkillAsset : SkillAssetRoot
{
    [Authored] public SkillInfo skill = new();
}
