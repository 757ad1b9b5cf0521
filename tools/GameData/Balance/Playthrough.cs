using Velmora.Server;
using static Velmora.Data.AchieveInfo.AchieveActionType;

namespace Velmora.GameData.Balance;

/// <summary>Days of a typical player: two visits of 25 minutes each, an hour at the very first.</summary>
sealed partial class Playthrough
{
    const int Visits = 2, FirstVisitMinutes = 60, VisitMinutes = 25, HoursBetween = 8, HoursOfNight = 15;

    /// <summary>Seconds between two runs, in which the player wanders through menus, reads and chooses.</summary>
    const float SecondsBetweenRuns = 45;

    /// <summary>
    /// How much of the dodging bot's harm the player takes. The walking
    /// bot takes two to three times as much as the dodging one.
    /// </summary>
    const float Clumsiness = 1.6f;

    static GameInfoManager Tables => GameInfoManager.Instance;

    /// <summary>What the server gives by itself.</summary>
    static readonly ServerContent server = ServerContent.Read(File.ReadAllText(GameTables.ServerFile));

    readonly Random luck;
    readonly StageInfo[][] chapters = Chapters;
    float tickets = Counters.AtStart(Tickets.Play), passKills;
    int runsAtLastClear;
    bool hasLost;

    /// <summary>The stages of each chapter, in the order in which players meet them: normal, then hard.</summary>
    public static StageInfo[][] Chapters =>
        [.. Tables.stage.GetStageGroup(DungeonType.WORLD)!.table!.GetCurrent().Values.Chunk(Chapter.Length)];

    public Player Player { get; } = new();

    /// <summary>The number of chapters that were cleared, over all worlds; those of hard difficulty follow.</summary>
    public int Cleared => FirstClears.Count;

    public int Runs { get; private set; }
    public int Defeats { get; private set; }
    public int Day { get; private set; }

    public List<FirstClear> FirstClears { get; } = [];

    /// <param name="Chapter">The chapter's number, from 1 on.</param>
    /// <param name="Runs">
    /// The number of runs that the chapter took, together with those of older chapters in between.
    /// </param>
    public sealed record FirstClear(int Chapter, int Day, int Runs, HeroBuild Hero);

    public Playthrough(int seed)
    {
        luck = new(seed);
        foreach (var gift in server.startItems)
        {
            var item = new DB_Item { ItemID = gift.ItemID, ItemCount = gift.ItemCount, ItemGrade = gift.ItemGrade };
            Player.Get(item, "welcome");
        }
    }

    public void PlayOneDay()
    {
        Day++;
        var stamps = Tables.quest.attendanceTable;
        var stamp = stamps.Find((Day - 1) % stamps.GetCurrent().Count + 1)!;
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
        tickets = Counters.After(hours, Tickets.Play, tickets);
        long idleMinutes = (long)Counters.After(hours, ItemInfoManager.TIME_REWARD_TICKET_ID, 0);
        using (Rolls()) Player.Get(ItemInfoManager.CalcTimeReward(idleMinutes), "idle time");
    }

    void Visit(float seconds)
    {
        while (seconds > 0 && tickets >= ItemInfoManager.PLAY_TICKET_USE_COUNT)
        {
            tickets -= ItemInfoManager.PLAY_TICKET_USE_COUNT;
            seconds -= Run() + SecondsBetweenRuns;
            // The guide leads newcomers past their letters, into the first run.
            if (Runs == 1) OpenWelcomeLetters();
            Player.Improve(luck);
        }
        Spend();
    }

    void OpenWelcomeLetters()
    {
        foreach (var letter in server.welcomePosts) Player.Get(letter.ItemID, letter.ItemCount, "welcome");
    }

    /// <summary>Plays a run of the next chapter; after a defeat one of the chapter before.</summary>
    float Run()
    {
        int no = Math.Clamp(hasLost ? Cleared - 1 : Cleared, 0, chapters.Length - 1);
        bool isNext = no == Cleared;
        var outcome = Fight.Play(Player.Rate(), chapters[no], luck, Clumsiness);
        Runs++;
        Defeats += outcome.IsWon ? 0 : 1;
        hasLost = isNext && !outcome.IsWon;
        var build = Player.CurrentBuild();
        Earn(chapters[no], outcome);
        if (isNext && outcome.IsWon) Clear(build);
        return outcome.Seconds;
    }

    void Clear(HeroBuild build)
    {
        if (Tables.quest.lstClearMissionTable.ElementAtOrDefault(Cleared) is { } mission)
            GetAll(mission.rewards, "first clears");
        FirstClears.Add(new(Cleared + 1, Day, Runs - runsAtLastClear, build));
        runsAtLastClear = Runs;
    }

    void Earn(StageInfo[] chapter, Fight.Outcome outcome)
    {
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
        // Each coin brings its part of the experience, cut to a whole number: 130 over 22 coins pays 110.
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

    ZManagedRandom.ZManagedRandomBlock Rolls() => new ZManagedRandom(luck.Next()).Use();
}
