/*
 * Adds experience to the account or to one hero, and reports to the achievements only when the
 * level differs afterwards, so most of the work is skipped for a gain within a level.
 */
using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Adds experience and handles level-ups.</summary>
static class Growth
{
    public static void AddAccountExp(this RequestScope my, long exp)
    {
        int before = my.Account.GetLevel();
        my.Account.IncreaseExp(exp, my.Store);
        if (my.Account.GetLevel() == before) return;
        my.Inventory.InsertAutoRechargeItem(my.Account.GetLevel());
        my.Goals.UpdateAchieve(AchieveActionType.eAccountLevel, my.Account.GetLevel());
    }

    public static void AddHeroExp(this RequestScope my, DB_Character hero, long exp)
    {
        int before = hero.GetLevel();
        hero.ChangeExp(exp);
        my.Store.UpdateCharacter(hero);
        if (hero.GetLevel() == before) return;
        // A weaker hero's level-up reports the unchanged maximum, not his own level.
        int highestLevel = my.Heroes.characters.Max(c => c.GetLevel());
        my.Goals.UpdateAchieve(AchieveActionType.eCharacterLevel, highestLevel);
    }
}
