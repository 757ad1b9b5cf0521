using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;
using static Velmora.Data.ItemGradeAbilityInfo;

namespace Velmora.Stage;

/// <summary>
/// The skills that a hero's level has opened, learnt or not: they fill his slots and the HUD's buttons.
/// </summary>
public static class SkillSlots
{
    const int FirstButtonSlot = EntitySkillManager.ACTIVE_SKILL_START_INDEX;

    /// <param name="level">The hero level that opens the skills.</param>
    public static void Fill(Velmora_HUD hud, DB_Character character, Unit unit, int level)
    {
        if (unit.Object.Get<EnityController_VorrinStyle>() is not { } controller) return;
        int slot = FirstButtonSlot, chargeSlot = FirstButtonSlot;
        hud.SelectActiveSkillContainer();

        var rows = GameInfoManager.Instance.ability.GetActiveSkill(character.characterType)
            .OrderBy(row => row.openLevel)
            .ToList();
        foreach (var row in rows)
        {
            if (row.LoadAsset<BattleSkillAsset>() is not { } skill) continue;
            bool isOpen = level >= row.openLevel;
            if (isOpen) unit.skillManager.SetSkill(slot, skill, row.ID);
            if (isOpen && row.ID == character.GetCurrentActiveSkill()) chargeSlot = slot;
            int button = slot - FirstButtonSlot;
            var unlock = UnlockText.AtHeroLevel(character.characterType, row.openLevel);
            hud.SetSkillData(unit, controller, button, skill, isOpen, unlock, controller.ReadyChargeSkillByBtn);
            slot++;
        }
        SetSkillLevels(character, unit, rows.Where(row => level >= row.openLevel));
        hud.SetSkillUI(controller, chargeSlot);
    }

    /// <summary>
    /// Sets the levels of the hero's skills: what he has learnt, and what his gear adds whatever its level.
    /// </summary>
    static void SetSkillLevels(DB_Character character, Unit unit, IEnumerable<AbilityInfo> openSkills)
    {
        unit.skillManager.ResetSkillLevel();
        foreach (var row in openSkills)
            if (character.FindSkill(row.ID) is { } learnt) AddLevels(row, learnt.SkillLevel);

        foreach (var bonus in GameDataManager.Instance.curCharacterEquipItems.SelectMany(item => item.gradeAbility))
            if (bonus.AbilityType == EItemGradeAbilityType.eSkill)
                AddLevels(GameInfoManager.Instance.ability.Get(bonus.Param0), bonus.Param1);

        void AddLevels(AbilityInfo? row, long levels)
        {
            if (row?.LoadAsset<BattleSkillAsset>() is { } skill)
                unit.skillManager.AddSkillLevel(skill.Name, (int)levels);
        }
    }

    /// <summary>Only a skill of the hero's own class fits.</summary>
    public static void SetDoubleTapSkill(DB_Character character, Unit unit, AbilityInfo row)
    {
        if (row.HeroType == character.characterType && row.LoadAsset<BattleSkillAsset>() is { } skill)
            unit.skillManager.SetSkill(EntitySkillManager.DOUBLETAP_SKILL_INDEX, skill);
    }
}
