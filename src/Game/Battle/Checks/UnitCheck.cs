namespace Velmora.Battle;

/// <summary>Finds where a unit's skills and its figure don't fit each other, and where a foe is unfair.</summary>
/// <param name="model">The animator of its model; a hero's is that of a costume.</param>
/// <param name="moreSkills">The skills that the unit is given later, as the tables do with a hero.</param>
public sealed class UnitCheck(Entity unit, Animator model, IEnumerable<BattleSkillAsset> moreSkills) : IChecked
{
    /// <summary>Seconds: a clip starts a little way in, so a script can't use its very end.</summary>
    const float HeadStart = 0.02f;

    /// <summary>A plain blow lands within this many seconds of the moment at which its clip strikes.</summary>
    const float HitTolerance = 0.1f;

    readonly UnitAnimatorCheck animator = new(model.data!, model.Figure);

    bool IsFoe => unit.team != Entity.PLAYER_TEAM_NUMBER;

    public IEnumerable<string> FindMistakes()
    {
        foreach (var skill in AllSkills())
            foreach (var name in skill.animationList.DefaultIfEmpty(skill.animationName))
                Check(skill, name);

        bool isHero = unit.Object.Get<EnityController_InputBase>() is not null;
        return unit is Unit ? animator.FindMistakes(canBeHurt: IsFoe || isHero) : [];
    }

    /// <summary>The unit's skills together with the follow-ups that they lead to.</summary>
    List<SkillInfo> AllSkills()
    {
        var own = unit.skillManager;
        IEnumerable<BattleSkillAsset?> assets =
        [
            own.baseAttack, own.bossDirectingSkill, .. own.skills, .. moreSkills,
            .. own.listSkillSelector.SelectMany(rule => rule.listSkillAsset).Select(entry => entry.skillAsset),
        ];
        var skills = assets.OfType<BattleSkillAsset>().Select(asset => asset.skill).Distinct().ToList();
        for (int i = 0; i < skills.Count; i++)
        {
            var followUps = skills[i].timeScript.combo.Select(step => step.comboInfo.skillAsset.skill);
            skills.AddRange([.. followUps.Except(skills)]);
        }
        return skills;
    }

    void Check(SkillInfo skill, string stateName)
    {
        var state = animator.Find(stateName);
        if (IsFoe) CheckFairness(skill, state?.speed ?? 1);
        if (stateName == "") return;

        if (state is null)
            ContentCheck.TellAt(skill, $"{model.Figure?.Name} has no state or no clip for \"{stateName}\"");
        else if (stateName != skill.animationName && !state.tags.Contains(skill.animationName))
            ContentCheck.TellAt(skill, $"state \"{stateName}\" needs the tag \"{skill.animationName}\"");
        else CheckTimes(skill, state);
    }

    void CheckTimes(SkillInfo skill, AnimatorState state)
    {
        float seconds = animator.SecondsIn(state, skill.animationName);
        var followUp = skill.timeScript.FindCombo(ComboInfo.EComboInput.None);
        if (followUp is null && !animator.EndsInIdle(state))
            ContentCheck.TellAt(skill, $"state \"{state.name}\" never leads to \"Idle\", so the skill would never end");

        float end = Math.Min(seconds * state.speed - HeadStart, followUp?.ActionTime * state.speed ?? float.MaxValue);
        foreach (var step in skill.timeScript.GetAllScripts().Where(step => step.time > end))
            ContentCheck.TellAt(
                step, $"the step at {step.time:0.##} s never fires: \"{state.name}\" ends at {end:0.##} s");

        foreach (var step in skill.timeScript.fx.Where(step => IsCutShort(step, end)))
            ContentCheck.TellAt(step, $"the effect is stopped when \"{state.name}\" ends: it needs IgnoreCancel");

        if (skill == unit.skillManager.baseAttack?.skill) CheckStrike(skill, state);
    }

    static bool IsCutShort(TimeScript_SpawnFX step, float end) =>
        step.fxInfo is { IgnoreCancel: false, Duration: > 0 and var duration }
        && step.time + duration > end + HitTolerance;

    void CheckStrike(SkillInfo skill, AnimatorState state)
    {
        var blows = ScriptWalk.Of(skill)
            .Where(placed => placed is { Holder: ScriptHolder.Skill, Harm: not null })
            .ToList();
        if (blows.Count == 0 || animator.ClipOf(state)?.Mark("hit", -1) is not (>= 0 and var hit)) return;
        if (blows.Exists(blow => Math.Abs(blow.Step.time - hit) <= HitTolerance)) return;

        // Foes are written in real seconds, heroes in those of the clip.
        string when = $"{hit} s of its clip, which is after {hit / state.speed:0.##} s";
        ContentCheck.TellAt(blows[0].Step, $"\"{state.name}\" is seen to strike at {when}, but no blow lands then");
    }

    /// <summary>The radius of a model's body, which its collider gets in battle.</summary>
    internal static float RadiusOf(SceneObject model) =>
        (model.Get<CapsuleCollider>()?.Radius ?? 0) * model.Placement.LocalScale.X;

    void CheckFairness(SkillInfo skill, float pace)
    {
        float radius = RadiusOf(model.Object);
        var steps = ScriptWalk.Of(skill).ToList();
        bool hasMark = steps.Exists(placed => placed.IsMarked);
        foreach (var placed in steps)
        {
            string? mistake = !hasMark ? WarningCheck.NeedsMark(placed, pace)
                : placed.Holder == ScriptHolder.Skill ? WarningCheck.TooShort(placed, pace, radius)
                : null;
            if (mistake is not null) ContentCheck.TellAt(placed.Step, mistake);
        }
    }
}
