using Xunit.Abstractions;
using static Velmora.Play.Tests.Traveller;

namespace Velmora.Play.Tests;

/// <summary>
/// The traveller through all chapters and over the end of a season, without any short cut. It takes many minutes, and
/// is run by hand: LIFE_SEED=1 dotnet test tests/Play.Tests -c Release --filter LongLife. It keeps a diary of each run
/// and a table of the chapters in "Life 1.txt", beside the tests' program.
/// </summary>
public sealed class LongLifeTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>The player's day: two visits, and a longer one at the very first.</summary>
    const int FirstVisitMinutes = 60, VisitMinutes = 25, HoursBetween = 8;

    /// <summary>The most days that a chapter may take. Who needs longer is stuck.</summary>
    const int MostDaysOfChapter = 7;

    const long GoldSavings = 40_000;

    /// <summary>When the player starts: six days before the seasons of pass and rank game end.</summary>
    static readonly DateTime firstStart = new(2031, 6, 25, 8, 20, 0, DateTimeKind.Utc);

    static readonly string? seed = Environment.GetEnvironmentVariable("LIFE_SEED");

    readonly Traveller player = new(int.Parse(seed!), firstStart);
    readonly StreamWriter diary = new(Path.Combine(AppContext.BaseDirectory, $"Life {seed}.txt")) { AutoFlush = true };
    readonly List<string> table = [];
    int day, dayOfLastClear, purchases, runsInDiary;

    sealed class ByHandAttribute : FactAttribute
    {
        public ByHandAttribute() => Skip = seed is null ? "Only by hand, with LIFE_SEED" : null;
    }

    public void Dispose()
    {
        table.ForEach(diary.WriteLine);
        table.ForEach(output.WriteLine);
        diary.Dispose();
        player.Dispose();
    }

    [ByHand]
    public void He_gets_through_all_chapters_and_into_the_next_season()
    {
        long firstSeason = My.battlePass.dbBattlePass.SeasonNumber;
        player.Wait(1);
        while (!Chapters[^1].IsCleared || My.battlePass.dbBattlePass.SeasonNumber == firstSeason)
        {
            var morning = firstStart.AddDays(day++);
            if (day > 1) player.ComeBackAt(morning);
            Visit(day == 1 ? FirstVisitMinutes : VisitMinutes);
            player.ComeBackAt(morning.AddHours(HoursBetween));
            TakeSideTrips();
            Visit(VisitMinutes);
            diary.WriteLine($"He wears {string.Join(", ", Worn.Where(IsGear).Select(Describe).Order())}");
            Assert.True(day - dayOfLastClear < MostDaysOfChapter, $"He is stuck: {player.Adventures[^1]}");
        }
    }

    void Visit(int minutes)
    {
        var end = player.Now.AddMinutes(minutes);
        player.GoHome();
        Tidy();
        while (player.Now < end && HasTickets && !Chapters[^1].IsCleared)
        {
            // After a defeat he plays the chapter before once more.
            int next = Chapters.FindLastIndex(chapter => chapter.IsOpen);
            bool hasLost = player.Adventures[^1] is { IsWon: false } last && last.IsIn(Chapters[next]);
            player.Play(Chapters[hasLost ? Math.Max(0, next - 1) : next]);
            Tidy();
        }
    }

    void TakeSideTrips()
    {
        EHeroType[] party = [EHeroType.eQuessa, EHeroType.eIronveil, EHeroType.eOluma];
        if (MayEnter(DungeonType.ELITE)) player.Enter(DungeonType.ELITE, party[0]);
        if (MayEnter(DungeonType.SURVIVAL)) player.Enter(DungeonType.SURVIVAL, party);
        player.Choose(party[0]);
        if (player.Guides.Contains("RankMode")) player.PlayRankGame();
    }

    /// <summary>Spends what is left: gems on gear and relics in turn, gold on scrolls and runes.</summary>
    void Tidy()
    {
        WriteDiary();
        player.ClaimAll();
        while (player.Buy("Equip", purchases % 2 == 0 ? RoyalRummage : DustyChest)) purchases++;
        player.Improve();
        player.Buy("강화상점", Scrolls, GoldSavings);
        player.Buy("룬상점", RunePouch, GoldSavings);
        player.AssertAccountEqualsFreshSignIn();
        player.GoHome();
    }

    static bool IsGear(DB_Item item) => item.info!.ItemType == EItemType.eEquip;

    /// <summary>An item as its slot and tier/grade/level.</summary>
    static string Describe(DB_Item item) =>
        $"{item.info!.EquipType} {item.info.EquipTier}/{(int)item.ItemGrade}/{item.ItemLevel}";

    void WriteDiary()
    {
        var stats = HeroStats.curCharFinalStat;
        string hero = $"level {My.GetLevel()}, attack {stats.ATK_P:0}, health {stats.MAX_HP:0}, gold {Bag.Gold}";
        foreach (var run in player.Adventures.Skip(runsInDiary))
            diary.WriteLine($"day {day}: {run.Dungeon} {run.Chapter} {(run.IsWon ? "won" : $"lost in {run.Stage}")}, "
                + $"{run.Seconds:0} s, least health {run.LeastHealth:P0}; {hero} {run.Stuck}");
        runsInDiary = player.Adventures.Count;

        foreach (var chapter in Chapters.Skip(table.Count).TakeWhile(chapter => chapter.IsCleared))
        {
            var tries = player.Adventures.FindAll(run => run.IsIn(chapter));
            int won = tries.FindIndex(run => run.IsWon);
            table.Add($"{chapter.Label}: day {day}, try {won + 1}, least health {tries[won].LeastHealth:P0}; {hero}");
            dayOfLastClear = day;
        }
    }
}
