namespace Velmora.Benchmarks;

/// <summary>Measures what the rules of the game's data cost, over tables of the usual size.</summary>
static class DataFigures
{
    public static IEnumerable<Figure> All()
    {
        yield return LoadTables();

        var tables = new GameInfoManager { ReadFile = MeasuredTables.Read };
        using var context = new ThreadContext { Tables = tables }.Enter();
        tables.LoadAll();

        yield return Lookup(tables);
        yield return Drops(out var garbage);
        yield return garbage;
        yield return StatSum();
        yield return StoreFigures.Request();
    }

    /// <summary>
    /// Loads the game's own tables out of their bundle, for the first time in this process, as at every start. The
    /// figure is time of the processor, since there is no second try.
    /// </summary>
    static Figure LoadTables()
    {
        Runtime.Begin(Parts.Headless());
        Package.Open();
        ContentBundleLoader.LoadAll_FromStreamingAsset();
        var before = Environment.CpuUsage.TotalTime;
        GameInfoManager.Instance.LoadAll();
        var time = Environment.CpuUsage.TotalTime - before;
        Runtime.End();
        return new("tables.load", time.TotalMilliseconds, "ms");
    }

    static Figure Lookup(GameInfoManager tables)
    {
        const int Rows = 1000;
        long found = 0;
        return new("lookup", 1e6 / Rows * Figure.MedianTime(3000, () =>
        {
            for (int id = 1; id <= Rows; id++)
                found += tables.item.table.Find(id % MeasuredTables.Items + 1)!.EquipTier;
        }), "ns");
    }

    sealed class Run : IRunData, IDropStreams
    {
        public DungeonType DungeonType => DungeonType.WORLD;
        public EDifficulty difficulty => EDifficulty.eNormal;
        public EWorld world => EWorld.eWorld3;
        public bool bossInfiniteBattle => false;
        public IDropStreams dropStreams => this;
        public ZManagedRandom randomDropBoss { get; } = new(1);
        public ZManagedRandom randomDropEtc { get; } = new(2);
        public float stageLevelFactor => 0.5f;
    }

    /// <summary>Rolls what the kill of a boss brings, which rolls most. What it gives is no garbage.</summary>
    static Figure Drops(out Figure garbage)
    {
        const int Kills = 1000;
        var run = new Run();
        int given = 0;
        void KillAll()
        {
            for (int i = 0; i < Kills; i++)
                given += RewardManager.GetWroldDropItem(EWorld.eWorld3, run, MonsterGrade.eBoss).Count;
        }
        double time = Figure.MedianTime(300, KillAll);

        given = 0;
        long dropped = Allocated(KillAll);
        int each = given / Kills;
        long result = Allocated(() =>
        {
            for (int i = 0; i < Kills; i++)
            {
                var items = new List<DB_Item>();
                for (int n = 0; n < each; n++) items.Add(new());
            }
        });
        garbage = new("drops.garbage", (dropped - result) / Kills, "B");
        return new("drops", 1000 * time / Kills, "us");
    }

    static long Allocated(Action what)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        what();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>Sums the stats of nine worn items with rolled stats, twelve relics and five runes.</summary>
    static Figure StatSum()
    {
        const string Abilities = "eRare:eStat:1,eUnique:eStat:2";
        static List<DB_Item> Own(int first, int count) => [.. Enumerable.Range(first, count).Select(id => new DB_Item
        {
            ItemID = id, ItemLevel = 20 + id, ItemGrade = EItemGrade.eUnique, ItemGradeAbility = Abilities,
        })];
        var worn = Own(1, 9);
        var relics = Own(10, 12);
        var runes = Own(22, 5);
        return new("stat.sum", 1000 * Figure.MedianTime(3000, () =>
        {
            var sum = new StatInfo();
            StatInfo.CalcEquipStat(worn, sum, out _);
            StatInfo.CalcRelicStat(relics, sum);
            StatInfo.CalcRuneStat(runes, sum, 1);
        }), "us");
    }
}
