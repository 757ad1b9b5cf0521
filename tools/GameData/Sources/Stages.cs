namespace Velmora.GameData;

/// <summary>How hard the stages of the worlds are, and what they bring.</summary>
static class Stages
{
    /// <summary>Ids of the main dungeon's stages begin here.</summary>
    public const long FirstID = 1000000;

    /// <summary>
    /// How much stronger the foes are from one stage to the next, as
    /// a factor. A new chapter begins easier than the last one ended.
    /// </summary>
    const float OfStage = 1.07f;

    /// <summary>
    /// The extra health of the very first boss, as a factor. He would else fall before he has shown every pattern.
    /// </summary>
    const float FirstBoss = 1.5f;

    /// <summary>
    /// Factors for the last stage of a chapter at hard difficulty. The boss hits softer than what goes with the chapter,
    /// since no blow may take more than a quarter of a typical hero's health. He stands longer, and his followers hit
    /// harder.
    /// </summary>
    const float HardBossAttack = 0.76f, HardBossHealth = 1.12f, HardFollowerAttack = 2;

    /// <summary>
    /// The foes' attack. It follows their health as a typical hero's health follows his damage. Common foes hurt less,
    /// since nobody gets past them without a scratch.
    /// </summary>
    static float Attack(float health, bool isBoss) => 1 + (isBoss ? 0.24f : 0.11f) * (health - 1);

    /// <summary>Gold and experience at hard difficulty, as a factor of normal.</summary>
    const float HardBrings = 1.8f;

    /// <summary>What a stage brings in the first chapter, and how it grows with the chapters.</summary>
    const float Gold = 420, GoldOfChapter = 1.07f, Exp = 130, ExpOfChapter = 1.05f;

    /// <summary>
    /// The run's experience for each stage of a chapter. The boss brings none, since he comes after the last choice.
    /// </summary>
    static readonly int[] runExp = [110, 130, 150, 170, 190, 190, 190, 200, 200, 0];

    /// <summary>The stages in which the merchant may stand.</summary>
    static readonly int[] merchants = [3, 7];

    /// <summary>How many of a world's arenas are played in turn. Each chapter brings harder ones.</summary>
    const int ArenasAtOnce = 3;

    public static void Write(Tables to)
    {
        foreach (var difficulty in new[] { EDifficulty.eNormal, EDifficulty.eHard })
        {
            int depth = 0;
            foreach (var world in Worlds.All)
                foreach (var (no, chapter) in world.Chapters.Index())
                {
                    for (int stage = 1; stage <= Chapter.Length; stage++)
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

    /// <param name="chapterNo">The chapter's number in its world, from 0 on.</param>
    /// <param name="depth">The chapter's number through all worlds, from 0 on.</param>
    static void Add(
        Tables to, EDifficulty difficulty, World world, ChapterPlan chapter, int chapterNo, int stage, int depth)
    {
        int no = chapterNo * Chapter.Length + stage;
        bool isHard = difficulty == EDifficulty.eHard;
        float first = isHard ? chapter.Hard : chapter.Normal, brings = isHard ? HardBrings : 1;
        float growth = MathF.Pow(OfStage, stage - 1), health = first * growth;
        float attackGrowth = growth * (isHard ? 1 : chapter.Attack);
        float bossHealth = health * (isHard ? HardBossHealth : depth == 0 ? FirstBoss : 1);
        float bossAttack = Attack(first, isBoss: true) * attackGrowth * (isHard ? HardBossAttack : 1);
        bool isBoss = stage == Chapter.Length, isFirst = stage == 1;
        float attack = Attack(first, isBoss: false) * attackGrowth * (isHard && isBoss ? HardFollowerAttack : 1);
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
            HP_Multiple = Round(health), ATK_Multiple = Round(attack),
            Boss_HP_Multiple = Round(bossHealth), Boss_ATK_Multiple = Round(bossAttack),
        });
    }

    static EStageType TypeOf(int stage) =>
        stage == Chapter.Length ? EStageType.eBoss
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

    /// <summary>The portrait of a chapter's boss. A captain looks like the foe that he is a bigger one of.</summary>
    static string PortraitOf(World world, ChapterPlan chapter)
    {
        var boss = ArenaOf(world, chapter.Bosses[0]).Foes[0].Foe;
        return $"ui/portraits/{boss.Replace("captain_", "monster_")}";
    }

    static int Tens(float value) => (int)MathF.Round(value / 10) * 10;
    static float Round(float value) => MathF.Round(value, 2);
}
