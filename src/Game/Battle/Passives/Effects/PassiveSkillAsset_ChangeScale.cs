using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Makes a unit larger or smaller, with the buffs that go with its new size.</summary>
public sealed class PassiveSkillAsset_ChangeScale : PassiveSkillAsset
{
    /// <summary>eSelf: the owner; eAlly: its first ally; eEnemy: the event's other unit.</summary>
    [Authored] public TargetTeam targetTeam = TargetTeam.eSelf;

    /// <summary>1 is its authored size.</summary>
    [Authored] public float scaleFactor = 1;

    /// <summary>It has the new size at once, without growing to it.</summary>
    [Authored] public bool immediate;

    /// <summary>Played at the target.</summary>
    [Authored, PlaysOnce] public FXInfoBase? fxInfo;

    /// <summary>Given at the passive's level.</summary>
    [Authored] public List<BuffAsset> listBuff = [];

    public override bool Apply(in PassiveSkillEventData data, int level)
    {
        if (scaleFactor == 0) return false;
        if (GetTarget(targetTeam, data) is not { } target) return true;

        target.ChangeScale(level == 0 ? 1 : scaleFactor, immediate);
        foreach (var buff in listBuff) target.AddNewBuff(buff, level, data.me);
        FXHandler.CreateInstance(fxInfo, target.Placement);
        return true;
    }
}
