/*
 * Answers three requests about the skills of one hero: learning a new one, raising a known one and
 * choosing the active one. Checks come first, then payment through my.Take where there is a price,
 * and only then the change to the hero in memory and in my.Store. A request that a check refuses
 * thus leaves the hero as he was.
 */
namespace Velmora.Server;

/// <summary>Learns, levels and chooses the skills of heroes.</summary>
static class HeroSkills
{
    public static void Learn(RequestScope my, LEARN_SKILL_REQ ask, LEARN_SKILL_ACK answer)
    {
        var hero = my.Hero(ask.uidChar);
        var skill = GameInfoManager.Instance.ability.Get(ask.abilityID).OrRefuse();
        Refusal.Unless(skill.IsActiveSkill);
        Refusal.Unless(skill.HeroType == hero.characterType);
        Refusal.Unless(hero.IsEnableLearnSkill(skill));
        my.Take(ItemInfoManager.ITEMID_GOLD, AbilityInfoManager.SKILL_LEARN_GOLD);
        var learned = new DB_CharacterSkill
        {
            AccountUID = my.AccountUID, CharacterUID = hero.CharacterUID, SkillID = skill.ID, SkillLevel = 1,
        };
        hero.lstActiveSkill.Add(my.Store.InsertCharacterSkill(learned));
        answer.uidChar = hero.CharacterUID;
    }

    public static void LevelUp(RequestScope my, SKILL_LEVELUP_REQ ask, SKILL_LEVELUP_ACK answer)
    {
        var skill = my.Hero(ask.uidChar).FindSkill(ask.skillID).OrRefuse();
        Refusal.Unless(!skill.IsMaxLevel);
        // The row is that of the present level, so it must be read before the increment: going
        // from 3 to 4 costs the material count of row 3.
        var cost = GameInfoManager.Instance.skillLevelUp.table.Find(skill.SkillLevel).OrRefuse(No.NotAllowed);
        my.Take(skill.info.OrRefuse().LevelUpItemID, cost.MaterialCount);
        skill.SkillLevel++;
        my.Store.UpdateCharacterSkill(skill);
    }

    public static void Choose(
        RequestScope my, CHAR_LONGTAP_SKILL_CHANGE_REQ ask, CHAR_LONGTAP_SKILL_CHANGE_ACK answer)
    {
        var hero = my.Hero(ask.uidChar);
        Refusal.Unless(hero.IsEnableUseSkill(ask.skillID));
        hero.ActiveSkillID = (int)ask.skillID;
        my.Store.UpdateCharacter(hero);
    }
}
