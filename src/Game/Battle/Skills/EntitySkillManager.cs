namespace Velmora.Battle;

/// <summary>
/// A unit's skills: its slots and levels. Using, cooldowns, swaps and passives have files of their own.
/// </summary>
[ContentKind]
public sealed partial class EntitySkillManager
{
    public const int SWIPE_SKILL_INDEX_ = 0, DOUBLETAP_SKILL_INDEX = 1, ACTIVE_SKILL_START_INDEX = 2;

    /// <summary>
    /// Seconds for which the AI walks after its target to bring
    /// a skill into reach. After that it takes one that reaches.
    /// </summary>
    const float Pursuit = 4;

    /// <summary>
    /// The skill that the unit uses when no other is ready. Its range tells how near the unit walks to its target.
    /// </summary>
    [Authored] public BattleSkillAsset? baseAttack;

    /// <summary>
    /// The unit's skills. For a hero, their order is that of the slots:
    /// swipe, double tap, then the buttons. A monster chooses among them.
    /// </summary>
    [Authored] public List<BattleSkillAsset> skills = [];

    /// <summary>The skill that a boss plays as his entrance; none = he just stands there.</summary>
    [Authored] public BattleSkillAsset? bossDirectingSkill;

    /// <summary>
    /// Rules by which the AI chooses a skill; the first one that offers
    /// a ready skill wins. If there are any, the AI ignores "skills".
    /// </summary>
    [Authored] public List<BattleSkillSelector> listSkillSelector = [];

    /// <summary>The AI may choose skills other than the base attack.</summary>
    public bool autoSkill = true;

    readonly List<(BattleSkillAsset Asset, long AbilityID)> skillsID = [];
    readonly Dictionary<string, int> skillLevelData = [];
    readonly SideScripts sideScripts = new();

    /// <summary>The only skills that the AI may use; none = it may use all.</summary>
    List<BattleSkillAsset>? autoSkillLimit;

    Entity myEntity = null!;

    /// <summary>Seconds since the unit's last skill was over.</summary>
    float freeTime;

    public void Init(Entity entity) => ChangeOwner(entity);

    public void ChangeOwner(Entity entity) => myEntity = entity;

    /// <summary>
    /// Makes room in the lists, so that this many skills and passives can cool down or run at once without garbage.
    /// </summary>
    internal void MakeRoom(int count)
    {
        cooling.MakeRoom(count);
        passives.MakeRoom(count);
        sideScripts.MakeRoom(count);
    }

    // ---- slots and levels ----

    /// <summary>Puts a skill into a slot, or into a new one after the last. Any further index does nothing.</summary>
    public void SetSkill(int index, BattleSkillAsset asset, long abilityID = -1)
    {
        if (index > skills.Count) return;
        if (index == skills.Count) skills.Add(asset);
        else Replace(index, asset);
        if (abilityID != -1) skillsID.Add((asset, abilityID));
    }

    /// <summary>Replaces the skill in a slot. Auto play must not find the old one any more.</summary>
    void Replace(int index, BattleSkillAsset asset)
    {
        var old = skills[index];
        if (old != asset) skillsID.RemoveAll(entry => entry.Asset == old);
        skills[index] = asset;
    }

    public BattleSkillAsset? GetSkill(int index) => skills.GetAt(index);

    public BattleSkillAsset? GetSkill(ESkillType eSkillType)
    {
        foreach (var asset in skills)
            if (asset.skill.Kind == eSkillType) return asset;
        return null;
    }

    public void AddSkillLevel(string name, int level) =>
        skillLevelData[name] = skillLevelData.GetValueOrDefault(name) + level;

    public int GetSkillLevel(string name) => skillLevelData.GetValueOrDefault(name, 1);

    public void ResetSkillLevel() => skillLevelData.Clear();

    // ---- the AI's choice ----

    /// <summary>Allows the AI only the skills that these abilities have put into slots.</summary>
    public void SetAutoSkillList(List<long> abilityIDs)
    {
        (autoSkillLimit ??= []).Clear();
        foreach (var (asset, id) in skillsID)
            if (abilityIDs.Contains(id)) autoSkillLimit.Add(asset);
    }

    /// <summary>What the AI should use next: a ready skill, else the base attack if that is ready.</summary>
    public BattleSkillAsset? PopSkill()
    {
        var allowed = myEntity.QASwitches;
        if (autoSkill && allowed.IsSkillEnable() && ChooseSkill() is { } skill) return skill;
        return baseAttack && allowed.IsBaseAttackEnable() && !IsCooling(baseAttack.skill) ? baseAttack : null;
    }

    BattleSkillAsset? ChooseSkill() => listSkillSelector.Count > 0 ? SkillByRule() : AnyReadySkill();

    BattleSkillAsset? SkillByRule()
    {
        foreach (var selector in listSkillSelector)
        {
            if (selector.SelectSkill(myEntity, myEntity.target) is not { } skill) continue;
            if (autoSkillLimit?.Contains(skill) != false) return skill;
        }
        return null;
    }

    /// <summary>Whether the skill is ready, and the unit is near enough or may still get there.</summary>
    internal bool CanChoose(SkillInfo skill, Entity? enemy) =>
        !IsCooling(skill)
        && (freeTime < Pursuit || enemy is null || IsTargetInsideRange(skill, myEntity, enemy, enemy.Position));

    BattleSkillAsset? AnyReadySkill()
    {
        var candidates = autoSkillLimit ?? skills;
        bool isRandom = autoSkillLimit is not null || (!myEntity.HasController && candidates.Count >= 3);
        if (isRandom) Chance.Shuffle(candidates);
        foreach (var asset in candidates)
            if (!IsCooling(asset.skill) && (!myEntity.HasController || IsEnoughCost(asset.skill))) return asset;
        return null;
    }

    // ---- scripts beside the state machine ----

    /// <summary>Runs a skill's script without changing what the unit is doing.</summary>
    /// <param name="bExternalTimeScript">The script runs on an object of its own, and so outlives the unit.</param>
    public void ExcuteExtraRunner(SkillUseData use, bool bExternalTimeScript)
    {
        if (!bExternalTimeScript) sideScripts.Start(use);
        else BattleTimeScriptExcuterBehaviour.CreateInstance(use.activatorEntity.Placement, use, use.skill?.timeScript);
    }

    public void CancelExtraRunners() => sideScripts.Cancel();

    public void ReleaseExtraRunners() => sideScripts.Release();

    public void UpdateTime(float deltaTime)
    {
        freeTime = myEntity.currentState.IsWalkOrIdle() ? freeTime + deltaTime : 0;
        StepSkillChanges(deltaTime);
        UpdateCooltime(deltaTime);
        sideScripts.UpdateTime(deltaTime);
        RemoveSpentPassives();
    }
}
