using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Raises talents, which work for all heroes of an account.</summary>
static class Talents
{
    /// <summary>Raises a talent. The gold is spent even when the upgrade fails.</summary>
    public static void Upgrade(RequestScope my, UPGRADE_TALENT_REQ ask, UPGRADE_TALENT_ACK answer)
    {
        var talent = GameInfoManager.Instance.ability.Get(ask.talent_id).OrRefuse();
        int level = my.Talents.GetAbilityLevel(talent.ID);
        Refusal.Unless(talent.IsTalent);
        Refusal.Unless(talent.IsEnableLevelUp(my.Account.GetLevel(), level));
        my.Take(ItemInfoManager.ITEMID_GOLD, AbilityInfoManager.NeedGold(level));
        answer.ability = new() { AccountUID = my.AccountUID, AbilltyID = talent.ID, AbilltyLevel = level };
        answer.bSuccess = Chance.Of(AbilityInfoManager.SuccessRate(level));
        if (!answer.bSuccess) return;
        answer.ability = my.Talents.ChangeAbilityLevel(talent.ID, level + 1);
        my.Count(AchieveActionType.eAccountAbility, my.Talents.GetTotalAbilityLevel());
    }
}
