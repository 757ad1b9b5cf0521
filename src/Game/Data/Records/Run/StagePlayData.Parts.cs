namespace Velmora.Data;

// The records of which a run consists.
public sealed partial class StagePlayData
{
    /// <summary>What is fixed from the start of the run to its end.</summary>
    public sealed class StartData
    {
        public DateTime StartTime = LocalDateTime.UtcNow;

        /// <summary>The key of the request that started the run.</summary>
        public long runKey;

        public DungeonType DungeonType;
        public EDifficulty difficulty;

        /// <summary>The <see cref="Chapter.WorldID"/> of the run's chapter.</summary>
        public int worldID = 1;

        /// <summary>The stage at which the merchant appears.</summary>
        public int merchantStage = 15;

        /// <summary>How many runs the hero has lost here since his last win.</summary>
        public int failCount;

        /// <summary>The run fights one boss over and over.</summary>
        public bool bossInfiniteBattle;

        public int rankGameScore = DB_AccountRankGame.MIN_SCORE;

        public EWorld eWorld => Chapter.World;
        public int chapterNo => Chapter.No;

        /// <summary>The chapter of the run: the first one if its stored number names only a world.</summary>
        public Chapter Chapter
        {
            get
            {
                var stored = Chapter.FromWorldID(worldID, difficulty);
                return stored with { No = Math.Max(stored.No, 1) };
            }
        }
    }

    /// <summary>The results of the current stage so far.</summary>
    public sealed class StageData
    {
        public List<DB_Item> dropItems = [];
        public List<long> newAbility = [], deleteAbility = [];

        /// <summary>The abilities that the hero's equipment gives.</summary>
        public List<long> itemAbility = [];

        public float playTime;
        public long earningGold;
        public int accountExp, charExp;
        public long rogueLikeExp;
        public int rogueLikeLevel = 1;
        public int eliteKillCount, normalKillCount, bossKillCount;
        public float charHP, charMP;

        /// <summary>The hero has fallen in this stage, and nobody has revived him yet.</summary>
        public bool hasFallen;

        public int killCount => eliteKillCount + normalKillCount + bossKillCount;
    }

    /// <summary>The totals of all finished stages, and the heroes of the run.</summary>
    public sealed class HistoryData
    {
        public long uidChar;

        /// <summary>The heroes still alive, the current one first, and those that have died.</summary>
        public List<long> listReserveChar = [], listPlayChar = [];

        public List<MerchantSelectData> merchantData = [];

        /// <summary>The hero may still be revived for gems.</summary>
        public bool remainGemRevival = true;

        public List<long> abilityIDs = [];
        public List<DB_Item> dropItems = [];
        public List<string> listClearBossStage = [];
        public float playTime;
        public long earningGold;
        public int accountExp, charExp;
        public long rogueLikeExp;
        public int rogueLikeLevel = 1;
        public int killCount;
        public float charHP, charMP;
    }

    /// <summary>
    /// The current stage's random streams. Only their seeds are serialized, so they restart when loaded.
    /// </summary>
    public sealed class StageStartData : IDropStreams
    {
        public ZManagedRandom? randomAbility, randomDropBoss, randomDropElite, randomDropEtc;
        public float stageLevelFactor = 1;

        ZManagedRandom? IDropStreams.randomDropBoss => randomDropBoss;
        ZManagedRandom? IDropStreams.randomDropEtc => randomDropEtc;
        float IDropStreams.stageLevelFactor => stageLevelFactor;

        /// <summary>
        /// Draws new seeds. That of the abilities lasts for the run: the cards of a won stage are the same whether the
        /// server has recorded it yet or not.
        /// </summary>
        public void Reset(float stageLevelFactor)
        {
            this.stageLevelFactor = stageLevelFactor;
            randomAbility ??= New();
            randomDropBoss = New();
            randomDropElite = New();
            randomDropEtc = New();

            static ZManagedRandom New() => new(Chance.Within(0, int.MaxValue));
        }

        /// <summary>A copy whose streams restart from the same seeds.</summary>
        public StageStartData FromBeginning()
        {
            return new()
            {
                randomAbility = Again(randomAbility), randomDropBoss = Again(randomDropBoss),
                randomDropElite = Again(randomDropElite), randomDropEtc = Again(randomDropEtc),
                stageLevelFactor = stageLevelFactor,
            };

            static ZManagedRandom? Again(ZManagedRandom? stream) => stream is null ? null : new(stream.seed);
        }
    }
}
