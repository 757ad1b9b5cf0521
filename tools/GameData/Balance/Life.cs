/*
 * Simulates one player's days on the loaded game tables, with all luck drawn from one seed.
 * LiveOneDay alternates Rest, which refills tickets and pays for idle time, with Visit, which
 * plays runs until time or tickets run out. Run sends the hero's rating through Fight.Play, pays
 * the loot by Earn and moves on by Clear after a first win. The tables must be in place on the
 * thread before a Life is made, as Lives.Begin sees to.
 */
using static Velmora.Data.AchieveInfo.AchieveActionType;

namespace Velmora.GameData.Balance;

/// <summary>Days of a typical player: two visits of 25 minutes each, an hour at the very first.</summary>
sealed partial class Life
{
    const int Visits = 2, FirstVisitMinutes = 60, VisitMinutes = 25, HoursBetween = 8, HoursOfNight = 15;

    /// <summary>Wanders through menus, reads, chooses.</summary>
    const float SecondsBetweenRuns = 45;

    static GameInfoManager Tables => GameInfoManager.Instance;

    static readonly Gear firstWeapon =
        Weapons.All.Single(gear => gear is { Wearer: EHeroType.eQuessa, Slot: EEquipType.eWeapon });

    /// <summary>
    /// Feeds the fights, the draws and the player's upgrades, so one call more or less changes all
    /// that follows for the same seed.
    /// </summary>
    readonly Random luck;
    readonly StageInfo[][] chapters;
    /// <summary>
    /// strengthAtDefeat is the hero's strength after he last lost the next chapter, or 0 if he
    /// hasn't lost it yet.
    /// </summary>
    float tickets = 60, passKills, strengthAtDefeat;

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
        var stages = Tables.stage.GetStageGroup(DungeonType.WORLD)!.table!.GetCurrent().Values;
        // Chapters follow the order of the table, so Cleared is also the index of the next one.
        chapters = [.. stages.Chunk(Worlds.StagesOfChapter)];

        var weapon = new DB_Item { ItemID = firstWeapon.ID(1), ItemCount = 1, ItemGrade = EItemGrade.eMagic };
        Player.Get(weapon, "welcome");
        Player.Get(Money.Gold, 1000, "welcome");
        Player.Get(Money.Gems, 100, "welcome");
    }

    public void LiveOneDay()
    {
        Day++;
        // Stamps repeat after 25 days: day 25 takes row 25, day 26 takes row 1 again.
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
        // Ten tickets an hour, up to 60: 20 become 60 after 8 hours. The outer Max keeps a stock
        // above the cap, so 75 stay 75.
        tickets = Math.Max(tickets, Math.Min(60, tickets + hours * 10));
        // Idle time counts for 12 hours at most: a night of 900 minutes pays for 720.
        using (Rolls()) Player.Get(ItemInfoManager.CalcTimeReward((long)Math.Min(720, hours * 60)), "idle time");
    }

    void Visit(float seconds)
    {
        // Any time left is enough to start a run, so the last one may end after the visit should.
        while (seconds > 0 && tickets >= ItemInfoManager.PLAY_TICKET_USE_COUNT)
        {
            tickets -= ItemInfoManager.PLAY_TICKET_USE_COUNT;
            seconds -= Run() + SecondsBetweenRuns;
            Player.Improve(luck);
        }
        Spend();
    }

    /// <summary>
    /// Tries the next chapter; after a defeat older ones, until the hero has become a little stronger.
    /// </summary>
    float Run()
    {
        const float Stronger = 1.08f;
        // After a defeat at strength 100 the next chapter has to wait until the hero is above 108.
        bool isNext = Cleared < chapters.Length && Player.Strength() > strengthAtDefeat * Stronger;
        int no = isNext ? Cleared : Math.Max(0, Cleared - 1);
        var outcome = Fight.Play(Player.Rate(), chapters[no], luck);
        Runs++;
        Tries[^1]++;
        // Recorded before Earn, so that this run's loot isn't part of the outfit. TypicalHeroes
        // reads the list by chapter index, which needs one entry per cleared chapter.
        if (isNext && outcome.IsWon) FirstClears.Add(Player.Outfit());
        Earn(chapters[no], outcome);
        if (!outcome.IsWon)
        {
            Defeats++;
            // Measured after Earn, so gear found in the lost run doesn't count towards getting
            // stronger.
            if (isNext) strengthAtDefeat = Player.Strength();
        }
        else if (isNext) Clear();
        return outcome.Seconds;
    }

    /// <summary>
    /// The mission is looked up before Cleared rises, since its index is that of the chapter just
    /// won; a chapter without one gives nothing. Resetting the strength lets the next chapter be
    /// tried at once.
    /// </summary>
    void Clear()
    {
        if (Tables.quest.lstClearMissionTable.ElementAtOrDefault(Cleared) is { } mission)
            GetAll(mission.rewards, "first clears");
        Cleared++;
        strengthAtDefeat = 0;
        Tries.Add(0);
    }

    void Earn(StageInfo[] chapter, Fight.Outcome outcome)
    {
        // Zip stops at the shorter side, so stages without an entry in Coins pay nothing.
        foreach (var (stage, coins) in chapter.Zip(outcome.Coins)) Earn(stage, coins);

        int world = (int)chapter[0].World + 1;
        using (Rolls())
        {
            for (int kill = 0; kill < outcome.Kills; kill++) Draw($"몬스터드롭_월드{world}");
            if (outcome.IsWon) DrawFromBoss(world);
        }
        Count(eKillMonster, outcome.Kills);
        Count(eDungeonClear, outcome.IsWon ? 1 : 0);
        passKills += outcome.Kills;
    }

    void Earn(StageInfo stage, int coins)
    {
        // Each coin brings its share of the experience, cut to a whole number: 130 over 22 coins pays 110.
        var stats = Player.Stats();
        float exp = 1 + stats.dungeonExpRatio, gold = 1 + stats.dungeonGoldRatio;
        Player.AccountExp += coins * (long)(stage.AccountExp * exp / coins);
        Player.HeroExp += coins * (long)(stage.CharExp * exp / coins);
        Player.Get(Money.Gold, (long)(stage.Gold * gold), "stages");
    }

    void DrawFromBoss(int world)
    {
        Draw($"월드던전_기타_월드{world}");

        // The card after a boss costs tickets; who has few leaves it face down.
        if (tickets < 15) return;
        tickets -= ItemInfoManager.CARD_SELECT_TICKET_COUNT;
        Draw($"보스드롭_장비_월드{world}");
    }

    void Draw(string reward, string why = "drops") =>
        Player.Get(Tables.reward.GetRewardInfo(reward)!.GetRandomReward(), why);

    void GetAll(IEnumerable<(int Item, int Count)> rewards, string why)
    {
        foreach (var (item, count) in rewards) Player.Get(item, count, why);
    }

    /// <summary>
    /// Takes one number from luck to seed the table draws made until the block is disposed, which
    /// keeps them repeatable. Callers hold it with using.
    /// </summary>
    ZManagedRandom.ZManagedRandomBlock Rolls() => new ZManagedRandom(luck.Next()).Use();
}
