using static Velmora.Data.AchieveInfo.AchieveActionType;

namespace Velmora.GameData.Balance;

/// <summary>Days of a typical player: two visits of 25 minutes each, an hour at the very first.</summary>
sealed class Life
{
    const int Visits = 2, FirstVisitMinutes = 60, VisitMinutes = 25, HoursBetween = 8, HoursOfNight = 15;

    /// <summary>Wanders through menus, reads, chooses.</summary>
    const float SecondsBetweenRuns = 45;

    const long Savings = 50000;

    static GameInfoManager Tables => GameInfoManager.Instance;

    readonly Random luck;
    readonly StageInfo[][] chapters;
    readonly Dictionary<AchieveInfo.AchieveActionType, long> counted = [];
    readonly HashSet<long> achieved = [];
    readonly List<long> bought = [];
    float tickets = 60, passKills, strengthAtDefeat;
    int passLevel;

    public Player Player { get; } = new();

    /// <summary>Chapters cleared, over all worlds; those of hard difficulty follow.</summary>
    public int Cleared { get; private set; }

    public int Runs { get; private set; }
    public int Defeats { get; private set; }
    public int Day { get; private set; }

    /// <summary>Runs that each chapter took until it was cleared.</summary>
    public List<int> Tries { get; } = [0];

    /// <summary>The hero with whom each chapter was cleared.</summary>
    public List<Outfit> FirstClears { get; } = [];

    public Life(int seed)
    {
        luck = new(seed);
        chapters = [.. Tables.stage.GetStageGroup(DungeonType.WORLD)!.table!.GetCurrent().Values.Chunk(Worlds.StagesOfChapter)];
        Player.Get(new DB_Item { ItemID = Weapons.All.Single(w => w is { Wearer: EHeroType.eQuessa, Slot: EEquipType.eWeapon }).ID(1), ItemCount = 1, ItemGrade = EItemGrade.eMagic }, "welcome");
        Player.Get(Money.Gold, 1000, "welcome");
        Player.Get(Money.Gems, 100, "welcome");
    }

    public void LiveOneDay()
    {
        Day++;
        var stamp = Tables.quest.attendanceTable.Find((Day - 1) % 25 + 1)!;
        Player.Get(stamp.ItemID, stamp.ItemCount, "stamps");
        for (int visit = 0; visit < Visits; visit++)
        {
            float hours = visit > 0 ? HoursBetween : Day > 1 ? HoursOfNight : 0;
            Rest(hours);
            Visit((Day == 1 && visit == 0 ? FirstVisitMinutes : VisitMinutes) * 60);
        }
        FinishDay();
    }

    void Rest(float hours)
    {
        tickets = Math.Max(tickets, Math.Min(60, tickets + hours * 10));
        using (Rolls()) Player.Get(ItemInfoManager.CalcTimeReward((long)Math.Min(720, hours * 60)), "idle time");
    }

    void Visit(float seconds)
    {
        while (seconds > 0 && tickets >= ItemInfoManager.PLAY_TICKET_USE_COUNT)
        {
            tickets -= ItemInfoManager.PLAY_TICKET_USE_COUNT;
            seconds -= Run() + SecondsBetweenRuns;
            Player.Improve(luck);
        }
        Spend();
    }

    /// <summary>Tries the next chapter; after a defeat older ones, until the hero has become a little stronger.</summary>
    float Run()
    {
        const float Stronger = 1.08f;
        bool isNext = Cleared < chapters.Length && Player.Strength() > strengthAtDefeat * Stronger;
        int no = isNext ? Cleared : Math.Max(0, Cleared - 1);
        var outcome = Fight.Play(Player.Rate(), chapters[no], luck);
        Runs++;
        Tries[^1]++;
        if (isNext && outcome.IsWon) FirstClears.Add(Player.Outfit());
        Earn(chapters[no], outcome);
        if (!outcome.IsWon)
        {
            Defeats++;
            if (isNext) strengthAtDefeat = Player.Strength();
        }
        else if (isNext) Clear();
        return outcome.Seconds;
    }

    void Clear()
    {
        if (Cleared < Tables.quest.lstClearMissionTable.Count)
            foreach (var (item, count) in Tables.quest.lstClearMissionTable[Cleared].rewards) Player.Get(item, count, "first clears");
        Cleared++;
        strengthAtDefeat = 0;
        Tries.Add(0);
    }

    void Earn(StageInfo[] chapter, Fight.Outcome outcome)
    {
        var stats = Player.Stats();
        foreach (var (stage, coins) in chapter.Zip(outcome.Coins))
        {
            // Each coin brings its share of the experience, cut to a whole number: 130 over 22 coins pays 110.
            Player.AccountExp += coins * (long)(stage.AccountExp * (1 + stats.dungeonExpRatio) / coins);
            Player.HeroExp += coins * (long)(stage.CharExp * (1 + stats.dungeonExpRatio) / coins);
            Player.Get(Money.Gold, (long)(stage.Gold * (1 + stats.dungeonGoldRatio)), "stages");
        }
        int world = (int)chapter[0].World + 1;
        using (Rolls())
        {
            for (int kill = 0; kill < outcome.Kills; kill++) Draw($"몬스터드롭_월드{world}");
            if (outcome.IsWon)
            {
                Draw($"월드던전_기타_월드{world}");
                // The card after a boss costs tickets; who has few leaves it face down.
                if (tickets >= 15)
                {
                    tickets -= ItemInfoManager.CARD_SELECT_TICKET_COUNT;
                    Draw($"보스드롭_장비_월드{world}");
                }
            }
        }
        Count(eKillMonster, outcome.Kills);
        Count(eDungeonClear, outcome.IsWon ? 1 : 0);
        passKills += outcome.Kills;
    }

    void Draw(string reward) => Player.Get(Tables.reward.GetRewardInfo(reward)!.GetRandomReward(), "drops");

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
        tickets += Player.Purse[Tickets.Play];
        Player.Purse.Pay(Tickets.Play, Player.Purse[Tickets.Play], "runs");
        Player.Improve(luck);
    }

    /// <summary>Uses the free tickets of the side dungeons.</summary>
    void PlayDungeons()
    {
        const int Visits = 2, KillsOfNight = 80, ChampionsBeaten = 3;
        using var rolls = Rolls();
        if (IsOpen(Tickets.Survival))
            for (int kill = 0; kill < Visits * KillsOfNight; kill++) { Draw("몬스터드랍_서바이벌_주문서"); Draw("몬스터드랍_서바이벌_룬"); Draw("몬스터드랍_서바이벌_펫"); }
        if (IsOpen(Tickets.Elite))
            for (int boss = 0; boss < Visits * ChampionsBeaten; boss++) { Draw("몬스터드랍_정예던전_스킬강화주문서"); Draw("몬스터드랍_정예던전_장비주문서"); }
    }

    bool IsOpen(long ticket) => Player.AccountLevel >= Tables.autoRechargeItem.FindByItemID(ticket)!.AccountLv;

    /// <summary>All tasks but the rematch, with the milestones that they reach; the post, two short breaks and what the shop gives away.</summary>
    void DoTasks()
    {
        const int Breaks = 2;
        const long GemBreak = 21, Doormat = 82, FreeTurn = 11;
        var all = Tables.quest.table_DailyQuest.GetCurrent().Values;
        long points = 0;
        foreach (var task in all.Where(t => t.ActionType is not (eDailyQuestExp or eBossOnlyDungeonPlay)))
        {
            points += task.RewardActionCount;
            Player.Get(task.ItemID, task.ItemCount, "daily tasks");
        }
        foreach (var milestone in all.Where(t => t.ActionType == eDailyQuestExp && t.Count <= points)) Player.Get(milestone.ItemID, milestone.ItemCount, "daily tasks");
        foreach (var (item, count) in Tables.quest.table.Find(Missions.Post)!.rewards) Player.Get(item, count, "daily tasks");

        for (int n = 0; n < Breaks; n++) Take(GemBreak, "short breaks");
        Take(Doormat, "shop gifts");
        Take(FreeTurn, "shop gifts");
    }

    void CollectAchievements()
    {
        counted[eAccountLevel] = Player.AccountLevel;
        counted[eCharacterLevel] = Player.HeroLevel;
        counted[eAccountAbility] = Player.TalentLevels;
        foreach (var step in Tables.quest.table_Achieve.GetCurrent().Values)
            if (counted.GetValueOrDefault(step.ActionType) >= step.Param0 && achieved.Add(step.ID))
                using (Rolls()) Player.Get(Tables.reward.GetRewardInfo(step.RewardStringKey)!.GetRandomReward(), "achievements");
    }

    void Count(AchieveInfo.AchieveActionType action, int times) => counted[action] = counted.GetValueOrDefault(action) + times;

    /// <summary>Gems: first the hamper, then in turn gear, a relic, an egg and something royal. Gold that nothing else takes buys runes.</summary>
    void Spend()
    {
        const long Hamper = 81, GearOnce = 11, RoyalGear = 13, Relic = 14, Runes = 31, Egg = 61;
        long[] wishes = [GearOnce, Relic, Egg, RoyalGear];
        if (!bought.Contains(Hamper)) Buy(Hamper);
        while (Buy(wishes[bought.Count % wishes.Length])) { }
        while (Player.Purse[Money.Gold] > Savings && Buy(Runes)) { }
    }

    bool Buy(long offer)
    {
        var row = Tables.shop.table.Find(offer)!;
        if (!Player.Purse.Pay(row.PriceItemID, row.Price, "shop")) return false;
        bought.Add(offer);
        Take(offer, "shop");
        return true;
    }

    /// <summary>The goods of an offer, however they were paid.</summary>
    void Take(long offer, string why)
    {
        var row = Tables.shop.table.Find(offer)!;
        Count(row.AchieveAction, 1);
        if (row.ItemID > 0) Player.Get(row.ItemID, row.ItemCount, why);
        else using (Rolls()) Player.Get(Tables.reward.GetRewardInfo(row.RewardStringID)!.GetRandomReward(), why);
    }

    ZManagedRandom.ZManagedRandomBlock Rolls() => new ZManagedRandom(luck.Next()).Use();
}
