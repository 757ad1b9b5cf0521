namespace Velmora.Battle;

/// <summary>Swaps one of a unit's skills for another, until its time or its uses run out.</summary>
[ContentKind]
public sealed class ChangeSkillInfo
{
    [Authored] public BattleSkillAsset originSkillAsset = null!;
    [Authored] public BattleSkillAsset newSkillAsset = null!;

    /// <summary>Seconds that the swap lasts.</summary>
    [Authored] public float fKeepTime;

    /// <summary>Uses that it lasts; 0 ends it at once.</summary>
    [Authored] public int iCount;

    /// <summary>Cooldown of the new skill when it comes, and of the old one when it returns.</summary>
    [Authored] public float fStartCoolTime, fReturnCoolTime;
}
