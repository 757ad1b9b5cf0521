using System.Runtime.InteropServices;
using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Slows or freezes units and their objects for a while. The script's next steps wait a frame.</summary>
public sealed class TargetEffectorAsset_TimeStop : TargetEffectorAsset
{
    const float BannerTime = 1;

    /// <summary>Seconds that the slow time lasts, unless the step gives a number of its own.</summary>
    [Authored] public float duration;

    /// <summary>Only units and objects this near to the script's parent are slowed; 0 = everywhere.</summary>
    [Authored] public float range;

    /// <summary>The speed of their time: 1 = as usual, 0 = frozen.</summary>
    [Authored] public float timeScale;

    /// <summary>Whose units and objects are slowed: one of eSelf, eAlly and eEnemy, or eNone for everybody's.</summary>
    [Authored] public TargetTeam targetTeam;

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        using var caught = new Scratch<BattleObject>();
        foreach (var unit in Entity.activeEntities)
            if (Reaches(unit, generator, use.activatorEntity)) caught.List.Add(unit);
        foreach (var spawned in BattleObject.activeObject)
            if (Reaches(spawned, generator, use.activatorEntity)) caught.List.Add(spawned);

        float seconds = param is { floatValue: not 0 } ? param.floatValue : duration;
        GameTimeManager.Instance.ChangeTimeScale(CollectionsMarshal.AsSpan(caught.List), seconds, timeScale);
        BattleScene.Instance?.Hud?.ShowCharActiveSkillUI(BannerTime);
        return false;
    }

    bool Reaches(BattleObject candidate, Placement generator, Entity user) =>
        candidate.entityOwner is { } owner
        && (targetTeam == TargetTeam.eNone || owner.WhoIsThis(user) == targetTeam)
        && (range == 0 || Vector3.Distance(candidate.Position, generator.Position) <= range);
}
