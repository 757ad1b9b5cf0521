/*
 * Makes its own checks before the first Take, so a request that they refuse has cost the player
 * nothing.
 */
namespace Velmora.Server;

/// <summary>Trades the items that the daily mission asks for against its reward.</summary>
static class DailyMission
{
    public static void TakeReward(RequestScope my, DAILY_MISSION_REWARD_REQ ask, DAILY_MISSION_REWARD_ACK answer)
    {
        var mission = GameInfoManager.Instance.quest.table.Find(ask.missionID).OrRefuse();
        // The first sub-quest is the price: Param0 is the item, Param1 how many of it.
        var wish = (mission.subQuest?.FirstOrDefault()).OrRefuse();
        Refusal.Unless(mission.HeroType == EHeroType.eAccount);
        Refusal.Unless(ask.missionTicketID == ItemInfoManager.ITEMID_DAILY_MISSION_TICKET);
        my.Take(wish.Param0, wish.Param1);
        my.Take(ItemInfoManager.ITEMID_DAILY_MISSION_TICKET, 1);
        foreach (var (item, count) in mission.rewards) my.Give(item, count);
    }
}
