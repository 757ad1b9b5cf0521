using static Velmora.Data.AchieveInfo;
using static Velmora.Data.AchieveInfo.AchieveActionType;

namespace Velmora.GameData.Balance;

/// <summary>What the player does between the runs of a day: tasks, achievements, side dungeons and the shop.</summary>
sealed partial class Playthrough
{
    const long Savings = 50000;

    readonly Dictionary<AchieveActionType, long> counted = [];
    readonly HashSet<long> achieved = [];
    readonly List<long> bought = [];
    int passLevel;

    void FinishDay()
    {
        PlayDungeons();
        DoTasks();
        CollectAchievements();
        while (Tables.battlePass.GetPassInfo(1, passLevel + 1) is { } level && passKills >= level.KillCount)
        {
            passLevel++;
            Player.Get(level.FreeRewardID, level.FreeRewardCount, "pass");
        }
        tickets += Player.Ledger[Tickets.Play];
        Player.Ledger.Pay(Tickets.Play, Player.Ledger[Tickets.Play], "runs");
        Player.Improve(luck);
    }

    /// <summary>Uses the free tickets of the side dungeons.</summary>
    void PlayDungeons()
    {
        const int KillsOfNight = 80, ChampionsBeaten = 3;
        using var rolls = Rolls();
        for (long kills = FreeVisits(Tickets.Survival) * KillsOfNight; kills > 0; kills--)
        {
            Draw("몬스터드랍_서바이벌_주문서");
            Draw("몬스터드랍_서바이벌_룬");
            Draw("몬스터드랍_서바이벌_펫");
        }
        for (long bosses = FreeVisits(Tickets.Elite) * ChampionsBeaten; bosses > 0; bosses--)
        {
            Draw("몬스터드랍_정예던전_스킬강화주문서");
            Draw("몬스터드랍_정예던전_장비주문서");
        }
    }

    /// <summary>How often a day a side dungeon is free; never before the account's level opens it.</summary>
    long FreeVisits(long ticket)
    {
        var counter = Counters.Of(ticket);
        return Player.AccountLevel >= counter.AccountLv ? counter.maxCount : 0;
    }

    /// <summary>
    /// Does all tasks but the rematch, with the milestones that they reach;
    /// takes the post, two short breaks and what the shop gives away.
    /// </summary>
    void DoTasks()
    {
        const int Breaks = 2;
        var all = Tables.quest.table_DailyQuest.GetCurrent().Values;
        var tasks = all.Where(task => task.ActionType is not (eDailyQuestExp or eBossOnlyDungeonPlay)).ToArray();
        long points = tasks.Sum(task => task.RewardActionCount);
        var milestones = all.Where(task => task.ActionType == eDailyQuestExp && task.Count <= points);

        foreach (var done in tasks.Concat(milestones)) Player.Get(done.ItemID, done.ItemCount, "daily tasks");
        GetAll(Tables.quest.table.Find(DailyMission.ID)!.rewards, "daily tasks");

        for (int n = 0; n < Breaks; n++) Take(Offers.PocketGems, "short breaks");
        Take(Offers.Doormat, "shop gifts");
        Take(Offers.GearTurn, "shop gifts");
    }

    void CollectAchievements()
    {
        counted[eAccountLevel] = Player.AccountLevel;
        counted[eCharacterLevel] = Player.HeroLevel;
        counted[eAccountAbility] = Player.TalentLevels;
        foreach (var step in Tables.quest.table_Achieve.GetCurrent().Values)
            if (counted.GetValueOrDefault(step.ActionType) >= step.Param0 && achieved.Add(step.ID))
                using (Rolls()) Draw(step.RewardStringKey, "achievements");
    }

    void Count(AchieveActionType action, int times) =>
        counted[action] = counted.GetValueOrDefault(action) + times;

    /// <summary>
    /// Spends gems: first on the hamper, then in turn on gear, a relic, an
    /// egg and something royal. Gold that nothing else takes buys runes.
    /// </summary>
    void Spend()
    {
        long[] wishes = [Offers.GearTurn, Offers.RelicChest, Offers.Egg, Offers.RoyalGear];
        if (!bought.Contains(Offers.WelcomeHamper)) Buy(Offers.WelcomeHamper);
        while (Buy(wishes[bought.Count % wishes.Length])) { }
        while (Player.Ledger[Money.Gold] > Savings && Buy(Offers.RunePouch)) { }
    }

    bool Buy(long offer)
    {
        var row = Tables.shop.table.Find(offer)!;
        if (!Player.Ledger.Pay(row.PriceItemID, row.Price, "shop")) return false;
        bought.Add(offer);
        Take(offer, "shop");
        return true;
    }

    /// <summary>Takes the goods of an offer, however they were paid.</summary>
    void Take(long offer, string why)
    {
        var row = Tables.shop.table.Find(offer)!;
        Count(row.AchieveAction, 1);
        if (row.ItemID > 0) Player.Get(row.ItemID, row.ItemCount, why);
        else using (Rolls()) Draw(row.RewardStringID, why);
    }
}
