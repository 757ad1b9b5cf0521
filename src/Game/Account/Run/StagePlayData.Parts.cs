using Velmora.Data;

namespace Velmora.Account;

// What a run consists of.
public sealed partial class StagePlayData
{
    /// <summary>With what the run began.</summary>
    public sealed class StartData
    {
        public DateTime StartTime = LocalDateTime.UtcNow;
        public DungeonType DungeonType;
        public EDifficulty difficulty;

        /// <summary>World × 100 + chapter.</summary>
        public int worldID = 1;

        /// <summary>Where the merchant waits.</summary>
        public int merchantStage = 15;

        /// <summary>Runs that the hero has lost here since the last win.</summary>
        public int failCount;

        /// <summary>The run fights one boss over and over.</summary>
        public bool bossInfiniteBattle;

        public int rankGameScore = DB_AccountRankGame.MIN_SCORE;

        public EWorld eWorld => (EWorld)(worldID / 100);
        public int chapterNo => Math.Max(worldID % 100, 1);
    }

    /// <summary>What the present stage has brought so far.</summary>
    public sealed class StageData
    {
        public List<DB_Item> dropItems = [];
        public List<long> newAbility = [], deleteAbility = [];

        /// <summary>Those that come with what the hero wears.</summary>
        public List<long> itemAbility = [];

        public float playTime;
        public long earningGold;
        public int accountExp, charExp;
        public long rogueLikeExp;
        public int rogueLikeLevel = 1;
        public int eliteKillCount, normalKillCount, bossKillCount;
        public float charHP, charMP;

        public int killCount => eliteKillCount + normalKillCount + bossKillCount;
    }

    /// <summary>What all finished stages brought, and who fights.</summary>
    public sealed class HistoryData
    {
        public long uidChar;

        /// <summary>Heroes still to come, the present one first, and those that have fallen.</summary>
        public List<long> listReserveChar = [], listPlayChar = [];

        public List<MerchantSelectData> merchantData = [];

        /// <summary>The hero may still be revived.</summary>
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

    /// <summary>The random streams of the present stage. Only their seeds travel: read from text, they begin anew.</summary>
    public sealed class StageStartData : IDropStreams
    {
        public ZManagedRandom? randomAbility, randomDropBoss, randomDropElite, randomDropEtc;
        public float stageLevelFactor = 1;

        ZManagedRandom? IDropStreams.randomDropBoss => randomDropBoss;
        ZManagedRandom? IDropStreams.randomDropEtc => randomDropEtc;
        float IDropStreams.stageLevelFactor => stageLevelFactor;

        /// <summary>New seeds for all streams.</summary>
        public void Reset(float stageLevelFactor)
        {
            this.stageLevelFactor = stageLevelFactor;
            (randomAbility, randomDropBoss, randomDropElite, randomDropEtc) = (New(), New(), New(), New());

            static ZManagedRandom New() => new(Chance.Within(0, int.MaxValue));
        }

        /// <summary>The same seeds once more.</summary>
        public StageStartData FromBeginning()
        {
            return new()
            {
                randomAbility = Again(randomAbility), randomDropBoss = Again(randomDropBoss),
                randomDropElite = Again(randomDropElite), randomDropEtc = Again(randomDropEtc), stageLevelFactor = stageLevelFactor,
            };

            static ZManagedRandom? Again(ZManagedRandom? stream) => stream is null ? null : new(stream.seed);
        }
    }
}
