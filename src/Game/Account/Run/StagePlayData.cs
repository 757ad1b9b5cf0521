using Velmora.Data;

namespace Velmora.Account;

/// <summary>A run: one dungeon, stage after stage, with one hero. It travels and is stored whole.</summary>
public sealed class StagePlayData : IRunData
{
    public StartData startData = new();
    public StageData stageData = new();
    public HistoryData historyData = new();
    public StageStartData stageStartData = new();

    /// <summary>-1 = no run.</summary>
    public int stage = -1;

    public long instantAbilityPoint;
    public string lastStageName = "";

    public DungeonType DungeonType => startData.DungeonType;
    public EDifficulty difficulty => startData.difficulty;
    public int worldID => startData.worldID;
    public bool bossInfiniteBattle => startData.bossInfiniteBattle;
    public IDropStreams? dropStreams => stageStartData;

    public float playTime => historyData.playTime + stageData.playTime;
    public int level => Math.Max(historyData.rogueLikeLevel, stageData.rogueLikeLevel);
    public long uidChar => historyData.uidChar;

    /// <summary>When this is a newer state of the same stage, the stage goes on: what it brought so far is known only here.</summary>
    public StagePlayData WithStageOf(StagePlayData running)
    {
        if (stage == running.stage && startData.StartTime == running.startData.StartTime)
            (stageData, stageStartData, lastStageName, instantAbilityPoint) = (running.stageData, running.stageStartData, running.lastStageName, running.instantAbilityPoint);
        return this;
    }

    /// <summary>With what the run began.</summary>
    public sealed class StartData
    {
        public DateTime StartTime = LocalDateTime.UtcNow;
        public DungeonType DungeonType;
        public EDifficulty difficulty;

        /// <summary>World × 100 + chapter.</summary>
        public int worldID = 1;

        public int merchantStage = 15;
        public int failCount;

        /// <summary>The run fights one boss over and over.</summary>
        public bool bossInfiniteBattle;

        public int rankGameScore = 1000;
    }

    /// <summary>What the present stage has brought so far.</summary>
    public sealed class StageData
    {
        public List<DB_Item> dropItems = [];
        public List<long> newAbility = [], deleteAbility = [], itemAbility = [];
        public float playTime;
        public long earningGold;
        public int accountExp, charExp;
        public long rogueLikeExp;
        public int rogueLikeLevel = 1;
        public int eliteKillCount, normalKillCount, bossKillCount;
        public float charHP, charMP;
    }

    /// <summary>What all finished stages brought.</summary>
    public sealed class HistoryData
    {
        public long uidChar;
        public List<long> listReserveChar = [], listPlayChar = [];
        public List<MerchantSelectData> merchantData = [];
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

    /// <summary>The random streams of the present stage. The server has the same.</summary>
    public sealed class StageStartData : IDropStreams
    {
        public ZManagedRandom? randomAbility, randomDropBoss, randomDropElite, randomDropEtc;
        public float stageLevelFactor = 1;

        ZManagedRandom? IDropStreams.randomDropBoss => randomDropBoss;
        ZManagedRandom? IDropStreams.randomDropEtc => randomDropEtc;
        float IDropStreams.stageLevelFactor => stageLevelFactor;
    }
}
