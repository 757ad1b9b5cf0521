using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Makes a unit larger or smaller, with the buffs that go with its new size.</summary>
public sealed class PassiveSkillAsset_ChangeScale : PassiveSkillAsset
{
    /// <summary>Whose size changes. eSelf: the owner; eAlly: its first ally; eEnemy: the event's other unit.</summary>
    [Authored] public TargetTeam targetTeam = TargetTeam.eSelf;

    /// <summary>The factor of the unit's size; 1 = as authored.</summary>
    [Authored] public float scaleFactor = 1;

    /// <summary>The unit has its new size at once, instead of growing to it.</summary>
    [Authored] public bool immediate;

    /// <summary>The effect that is played at the target.</summary>
    [Authored, PlaysOnce] public FXInfoBase? fxInfo;

    /// <summary>The buffs that the unit gets with its new size, at the passive's level.</summary>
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
