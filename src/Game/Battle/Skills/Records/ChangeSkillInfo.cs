namespace Velmora.Battle;

/// <summary>Swaps one of a unit's skills for another, until its time or its uses run out.</summary>
[ContentKind]
public sealed class ChangeSkillInfo
{
    [Authored] public BattleSkillAsset originSkillAsset = null!;
    [Authored] public BattleSkillAsset newSkillAsset = null!;

    /// <summary>Seconds until the unit has its old skill back.</summary>
    [Authored] public float fKeepTime;

    /// <summary>
    /// The number of uses of the new skill after which the unit has its old skill back; 0 = the swap ends at once.
    /// </summary>
    [Authored] public int iCount;

    /// <summary>Seconds of cooldown of the new skill as it comes, and of the old one as it returns.</summary>
    [Authored] public float fStartCoolTime, fReturnCoolTime;
}
