/*
 * Puts the hero's skills into his slots and onto the HUD's buttons, then adds what his gear
 * grants. Equip first calls SetPlayerActiveSkill, which fills slots and buttons in step and hands
 * the opened rows to SetSkillLevels. It then calls _ApplyItemGradeAbility, which turns the gear's
 * enabled grade bonuses into abilities or a double-tap skill. Skill levels are stored under the
 * skill asset's name, not under the ability's ID.
 */
using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;
using static Velmora.Data.ItemGradeAbilityInfo;

namespace Velmora.Stage;

// The hero's skills: his buttons, their levels, and what his gear adds.
public sealed partial class Velmora_BattleScene
{
    const int FirstButtonSlot = EntitySkillManager.ACTIVE_SKILL_START_INDEX;

    /// <summary>Fills his skill slots and the HUD's buttons. Call it again when the buttons' layout changes.</summary>
    /// <param name="forceLevel">The hero level that opens the skills; -1 = his own.</param>
    public void SetPlayerActiveSkill(DB_Character character, Unit unit, int forceLevel = -1)
    {
        // Without this controller nothing is filled, and the skill levels stay as they were.
        if (unit.Object.Get<EnityController_VorrinStyle>() is not { } controller) return;
        int level = forceLevel < 0 ? character.GetLevel() : forceLevel;
        // The charge button falls back to the first slot when the hero's chosen skill is not open
        // or has no asset.
        int slot = FirstButtonSlot, chargeSlot = FirstButtonSlot;
        hud.SelectActiveSkillContainer();

        var rows = Tables.ability.GetActiveSkill(character.characterType).OrderBy(row => row.openLevel).ToList();
        foreach (var row in rows)
        {
            if (row.LoadAsset<BattleSkillAsset>() is not { } skill) continue;
            bool isOpen = level >= row.openLevel;
            if (isOpen) unit.skillManager.SetSkill(slot, skill, row.ID);
            if (isOpen && row.ID == character.GetCurrentActiveSkill()) chargeSlot = slot;
            int button = slot - FirstButtonSlot;
            var unlock = UnlockText.AtHeroLevel(character.characterType, row.openLevel);
            hud.SetSkillData(unit, controller, button, skill, isOpen, unlock, controller.ReadyChargeSkillByBtn);
            // A closed skill uses up its slot too, while a row without an asset uses none. With
            // skills opening at levels 1, 5 and 10, a level 5 hero gets the first two set and the
            // third only as a closed button.
            slot++;
        }
        SetSkillLevels(character, unit, rows.Where(row => level >= row.openLevel));
        hud.SetSkillUI(controller, chargeSlot);
    }

    /// <summary>What he has learnt, and what his gear adds whatever its level.</summary>
    static void SetSkillLevels(DB_Character character, Unit unit, IEnumerable<AbilityInfo> openSkills)
    {
        // The slots can be filled again for the same unit, so the levels start afresh instead of
        // piling up.
        unit.skillManager.ResetSkillLevel();
        foreach (var row in openSkills)
            if (character.FindSkill(row.ID) is { } learnt) AddLevels(row, learnt.SkillLevel);

        foreach (var bonus in Game.curCharacterEquipItems.SelectMany(item => item.gradeAbility))
            if (bonus.AbilityType == EItemGradeAbilityType.eSkill)
                AddLevels(Tables.ability.Get(bonus.Param0), bonus.Param1);

        void AddLevels(AbilityInfo? row, long levels)
        {
            if (row?.LoadAsset<BattleSkillAsset>() is { } skill)
                unit.skillManager.AddSkillLevel(skill.Name, (int)levels);
        }
    }

    void _ApplyItemGradeAbility(DB_Character character, Unit unit)
    {
        PlayData.stageData.itemAbility.Clear();
        var released =
            from item in Game.curCharacterEquipItems
            from bonus in item.gradeAbility
            where bonus.AbilityType == EItemGradeAbilityType.eAbility && bonus.IsEnable(item)
            select bonus.abilityInfo;

        // Bonuses whose ability is null drop out here.
        foreach (var row in released.OfType<AbilityInfo>())
        {
            if (row.IsDoubleTapSkill) SetDoubleTapSkill(character, unit, row);
            else GiveAbility(row.ID, showSystemMsg: false, recordToPlayData: false);
        }
    }

    static void SetDoubleTapSkill(DB_Character character, Unit unit, AbilityInfo row)
    {
        // A double-tap skill made for another hero type is skipped, and is not given as an
        // ordinary ability either.
        if (row.HeroType == character.characterType && row.LoadAsset<BattleSkillAsset>() is { } skill)
            unit.skillManager.SetSkill(EntitySkillManager.DOUBLETAP_SKILL_INDEX, skill);
    }
}
