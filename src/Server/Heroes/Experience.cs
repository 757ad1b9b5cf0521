using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Adds experience and handles level-ups.</summary>
static class Experience
{
    public static void AddAccountExp(this RequestScope my, long exp)
    {
        int before = my.Account.GetLevel();
        my.Account.IncreaseExp(exp, my.Store);
        if (my.Account.GetLevel() == before) return;
        my.Inventory.InsertAutoRechargeItem(my.Account.GetLevel());
        my.CountLevels();
    }

    public static void AddHeroExp(this RequestScope my, DB_Character hero, long exp)
    {
        int before = hero.GetLevel();
        hero.ChangeExp(exp);
        my.Store.UpdateCharacter(hero);
        if (hero.GetLevel() != before) my.CountLevels();
    }

    /// <summary>
    /// Counts the levels of the account and of its best hero, which achievements show from the first day on.
    /// </summary>
    public static void CountLevels(this RequestScope my)
    {
        my.StoredGoals.UpdateAchieve(AchieveActionType.eAccountLevel, my.Account.GetLevel());
        my.StoredGoals.UpdateAchieve(
            AchieveActionType.eCharacterLevel, my.Heroes.characters.Max(hero => hero.GetLevel()));
    }
}
