namespace Velmora.GameData;

/// <summary>How hard the stages of the worlds are, and what they bring.</summary>
static class Stages
{
    /// <summary>Ids of the main dungeon's stages begin here.</summary>
    public const long FirstID = 1000000;

    /// <summary>Growth of the foes from one stage to the next. A new chapter begins easier than the last one ended.</summary>
    const float OfStage = 1.07f;

    /// <summary>Extra health of the very first boss, who would else fall before he has shown every pattern.</summary>
    const float FirstBoss = 1.5f;

    /// <summary>
    /// Attack follows the health of foes as a typical hero's health follows his damage. Common foes hurt less, since
    /// nobody gets past them without a scratch.
    /// </summary>
    static float Attack(float health, bool isBoss) => 1 + (isBoss ? 0.22f : 0.155f) * (health - 1);

    /// <summary>Gold and experience at hard difficulty, beside normal.</summary>
    const float HardBrings = 1.8f;

    /// <summary>What a stage brings in the first chapter, and how it grows with the chapters.</summary>
    const float Gold = 420, GoldOfChapter = 1.07f, Exp = 130, ExpOfChapter = 1.05f;

    /// <summary>Experience of the run for each stage of a chapter; the boss comes after the last choice.</summary>
    static readonly int[] runExp = [110, 130, 150, 170, 190, 190, 190, 200, 200, 0];

    /// <summary>Stages in which the merchant may stand.</summary>
    static readonly int[] merchants = [3, 7];

    /// <summary>So many of a world's arenas are played in turn; each chapter brings harder ones.</summary>
    const int ArenasAtOnce = 3;

    public static void Write(Tables to)
    {
        foreach (var difficulty in new[] { EDifficulty.eNormal, EDifficulty.eHard })
        {
            int depth = 0;
            foreach (var world in Worlds.All)
                foreach (var (no, chapter) in world.Chapters.Index())
                {
                    for (int stage = 1; stage <= Worlds.StagesOfChapter; stage++)
                        Add(to, difficulty, world, chapter, no, stage, depth);
                    depth++;
                }
        }
        foreach (var world in Worlds.All)
            foreach (var (no, chapter) in world.Chapters.Index())
                to.BossStage.Add(chapter.Bosses.Select(boss => new BossStageInfo
                {
                    BOSS_STAGE_ID = Pool(world, no), PrefabName = world.PathOf(ArenaOf(world, boss)),
                }));
    }

    /// <param name="chapterNo">From 0 on in the world.</param>
    /// <param name="depth">The same through all worlds.</param>
    static void Add(Tables to, EDifficulty difficulty, World world, Chapter chapter, int chapterNo, int stage, int depth)
    {
        int no = chapterNo * Worlds.StagesOfChapter + stage;
        bool isHard = difficulty == EDifficulty.eHard;
        float first = isHard ? chapter.Hard : chapter.Normal, brings = isHard ? HardBrings : 1;
        float growth = MathF.Pow(OfStage, stage - 1), health = first * growth;
        float bossHealth = !isHard && depth == 0 ? health * FirstBoss : health;
        bool isBoss = stage == Worlds.StagesOfChapter, isFirst = stage == 1;
        int exp = Tens(Exp * brings * MathF.Pow(ExpOfChapter, depth));

        to.WorldStage.Add(new StageInfo
        {
            ID = FirstID + (long)difficulty * 100000 + (long)world.Number * 1000 + no,
            DungeonType = DungeonType.WORLD, World = world.Number, Difficulty = difficulty, StageNo = no,
            StageType = TypeOf(stage),
            Prefab = isBoss
                ? $"BOSS_STAGE_ID:{Pool(world, chapterNo)}"
                : string.Join('\n', ArenasOf(world, chapterNo, stage).Select(world.PathOf)),
            TutorialPrefab = depth == 0 && isFirst && !isHard ? "world_corvane/Stage/Stage_Tutorial" : "",
            RogueLikeExp = runExp[stage - 1], AbilityPoint = 1,
            Gold = Tens(Gold * brings * MathF.Pow(GoldOfChapter, depth) * (isBoss ? 2 : 1)),
            AccountExp = exp, CharExp = exp,
            WorldImage = isFirst ? world.Image : "", BossImage = isFirst ? PortraitOf(world, chapter) : "",
            HP_Multiple = Round(health), ATK_Multiple = Round(Attack(first, isBoss: false) * growth),
            Boss_HP_Multiple = Round(bossHealth), Boss_ATK_Multiple = Round(Attack(first, isBoss: true) * growth),
        });
    }

    static EStageType TypeOf(int stage) =>
        stage == Worlds.StagesOfChapter ? EStageType.eBoss
        : merchants.Contains(stage) ? EStageType.eMerchant
        : EStageType.eNormal;

    /// <summary>The id under which the bosses of a chapter stand; each run meets one of them.</summary>
    static int Pool(World world, int chapterNo) => ((int)world.Number + 1) * 10 + chapterNo + 1;

    static IEnumerable<Arena> ArenasOf(World world, int chapterNo, int stage)
    {
        if (stage == Worlds.AngelStage) return [world.Angel];
        int known = 2 + chapterNo * world.Arenas.Length / world.Chapters.Length;
        if (stage > Worlds.AngelStage) known++;
        return world.Arenas.Take(known).TakeLast(ArenasAtOnce).SelectMany(arena => arena.WithTwin);
    }

    static Arena ArenaOf(World world, string boss) => world.Bosses.Single(arena => arena.Name == boss);

    /// <summary>A captain looks like the foe that he is a bigger one of.</summary>
    static string PortraitOf(World world, Chapter chapter)
    {
        var boss = ArenaOf(world, chapter.Bosses[0]).Foes[0].Foe;
        return $"ui/portraits/{boss.Replace("captain_", "monster_")}";
    }

    static int Tens(float value) => (int)MathF.Round(value / 10) * 10;
    static float Round(float value) => MathF.Round(value, 2);
}
