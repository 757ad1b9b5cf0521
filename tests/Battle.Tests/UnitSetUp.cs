namespace Velmora.Battle.Tests;

/// <summary>Brings units into the state that a test needs.</summary>
public static class UnitSetUp
{
    /// <summary>Keeps the unit from walking and striking by itself.</summary>
    public static Unit Passive(this Unit unit)
    {
        unit.Object.Get<EnityController_SimpleAI>()!.Enabled = false;
        return unit;
    }

    /// <summary>Changes the unit's base stats, and fills its health.</summary>
    public static Unit With(this Unit unit, Action<StatInfo> change)
    {
        change(unit.statManager.baseStat);
        unit.statManager.baseStat.dirty = true;
        unit.statManager.SetHP(unit.statManager.MaxHP);
        return unit;
    }

    /// <summary>Gives the unit attack 100 and no critical hits, so that its damage can be read in percent.</summary>
    public static Unit Plain(this Unit unit) =>
        unit.With(stat => { stat.atk_p = 100; stat.atk_m = 0; stat.critical_ratio = -1; });

    public static int Lost(this Entity unit) => (int)unit.statManager.MaxHP - unit.statManager.hp;

    /// <summary>A skill without an animation that plays this script at its aim.</summary>
    public static BattleSkillAsset Skill(TimeScriptList script) => new()
    {
        skill = new()
        {
            needTarget = false,
            input = new() { inputType = SkillUseInputInfo.InputType.GroundPosition },
            target = new() { targetTeam = TargetTeam.eEnemy, radius = 1 },
            timeScript = script,
        },
    };

    public static SkillExcuteFailReason Use(this Entity unit, BattleSkillAsset skill, Entity aim) =>
        unit.skillManager.ExcuteSkill(skill, aim, aim.Position);
}
