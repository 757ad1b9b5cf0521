/*
 * Handles requests to learn, raise and choose a hero's skills and to upgrade talents, whose levels
 * belong to the account. Checks run before my.Take, so a request they refuse costs nothing, and
 * the new state is written after the payment. Skill changes go to the hero's objects and to
 * my.Store, talent changes through my.Talents.
 */
using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Skills of heroes, and talents of the whole account.</summary>
static class Training
{
    public static void LearnSkill(RequestScope my, LEARN_SKILL_REQ ask, LEARN_SKILL_ACK answer)
    {
        var hero = my.Hero(ask.uidChar);
        var skill = GameInfoManager.Instance.ability.Get(ask.abilityID).OrRefuse();
        Refusal.Unless(skill.IsActiveSkill && skill.HeroType == hero.characterType && hero.IsEnableLearnSkill(skill));
        my.Take(ItemInfoManager.ITEMID_GOLD, AbilityInfoManager.SKILL_LEARN_GOLD);
        var learned = new DB_CharacterSkill
        {
            AccountUID = my.AccountUID, CharacterUID = hero.CharacterUID, SkillID = skill.ID, SkillLevel = 1,
        };
        // The list gets the object that the store returns, not the one built above.
        hero.lstActiveSkill.Add(my.Store.InsertCharacterSkill(learned));
        answer.uidChar = hero.CharacterUID;
    }

    public static void RaiseSkill(RequestScope my, SKILL_LEVELUP_REQ ask, SKILL_LEVELUP_ACK answer)
    {
        var skill = my.Hero(ask.uidChar).FindSkill(ask.skillID).OrRefuse();
        Refusal.Unless(!skill.IsMaxLevel);
        // Looked up by the level before the increment: row 1 pays for the step from 1 to 2. A
        // level without a row is refused before anything is taken.
        var cost = GameInfoManager.Instance.skillLevelUp.table.Find(skill.SkillLevel).OrRefuse(No.NotAllowed);
        my.Take(skill.info.OrRefuse().LevelUpItemID, cost.MaterialCount);
        skill.SkillLevel++;
        my.Store.UpdateCharacterSkill(skill);
    }

    public static void ChooseSkill(
        RequestScope my, CHAR_LONGTAP_SKILL_CHANGE_REQ ask, CHAR_LONGTAP_SKILL_CHANGE_ACK answer)
    {
        var hero = my.Hero(ask.uidChar);
        Refusal.Unless(hero.IsEnableUseSkill(ask.skillID));
        hero.ActiveSkillID = (int)ask.skillID;
        my.Store.UpdateCharacter(hero);
    }

    /// <summary>The gold is spent even when the upgrade fails.</summary>
    public static void UpgradeTalent(RequestScope my, UPGRADE_TALENT_REQ ask, UPGRADE_TALENT_ACK answer)
    {
        var talent = GameInfoManager.Instance.ability.Get(ask.talent_id).OrRefuse();
        int level = my.Talents.GetAbilityLevel(talent.ID);
        Refusal.Unless(talent.IsTalent && talent.IsEnableLevelUp(my.Account.GetLevel(), level));
        my.Take(ItemInfoManager.ITEMID_GOLD, AbilityInfoManager.NeedGold(level));
        // Filled in before the draw, so that a failed upgrade reports the unchanged level. At
        // level 4, price and chance are those for 4; failure answers 4, success replaces this with
        // the result of changing to 5.
        answer.ability = new() { AccountUID = my.AccountUID, AbilltyID = talent.ID, AbilltyLevel = level };
        answer.bSuccess = Chance.Of(AbilityInfoManager.SuccessRate(level));
        if (!answer.bSuccess) return;
        answer.ability = my.Talents.ChangeAbilityLevel(talent.ID, level + 1);
        my.Goals.UpdateAchieve(AchieveActionType.eAccountAbility, my.Talents.GetTotalAbilityLevel());
    }
}
