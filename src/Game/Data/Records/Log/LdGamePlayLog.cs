/*
 * Turns a finished run into one row of the action log. The row can come from
 * ServerActionLogData.NewDataLog, which has already put it into the thread's open log; Build then
 * fills that same object from the account, the run and the hero. Build does not set LogActionUID.
 */
namespace Velmora.Data;

/// <summary>How a run ended.</summary>
public sealed class LdGamePlayLog : DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public long AccountUID { get; set; }
    public int AccountLevel { get; set; }

    // These are filled in only for dungeons that one hero plays alone.
    public long CharacterUID { get; set; }
    public int CharacterLevel { get; set; }
    public int HeroType { get; set; }
    public int ActiveSkillID { get; set; }

    public string DungeonType { get; set; } = "";
    public int WorldID { get; set; }
    public int Difficulty { get; set; }
    public int ClearStage { get; set; }

    /// <summary>The number of the <see cref="EGameEndReason"/> with which the run ended.</summary>
    public int GameResult { get; set; }

    /// <summary>Seconds that the run took.</summary>
    public int GamePlayTime { get; set; }

    public DateTime GamePlayStartDate { get; set; }
    public DateTime GamePlayEndDate { get; set; }
    public int GameAchieveLevel { get; set; }

    public string GetInsertSP() => "P_LdGamePlayLog_INS_200201";

    public LdGamePlayLog Build(DB_Account account, DB_Character? hero, StagePlayData run, EGameEndReason reason)
    {
        AccountUID = account.AccountUID;
        AccountLevel = account.GetLevel();
        WorldID = run.worldID;
        Difficulty = (int)run.difficulty;
        GameResult = (int)reason;
        // Only a win counts the last stage: a run that ends at stage 7 stores 7 after a win and 6
        // for any other reason.
        ClearStage = reason == EGameEndReason.Win ? run.stage : run.stage - 1;
        GamePlayTime = (int)run.playTime;
        GamePlayStartDate = run.startData.StartTime;
        GamePlayEndDate = LocalDateTime.UtcNow;
        GameAchieveLevel = run.level;

        // Data. is needed because the property DungeonType hides the enum of that name in this
        // class.
        bool isWorld = run.DungeonType == Data.DungeonType.WORLD;
        DungeonType = (isWorld && run.bossInfiniteBattle ? Data.DungeonType.INFINITE_BOSS : run.DungeonType).ToString();
        // Tests the run's own type, not the stored text, so a world run logged as INFINITE_BOSS
        // still gets its hero columns.
        if (!isWorld && run.DungeonType != Data.DungeonType.ELITE) return this;
        CharacterUID = run.uidChar;
        // Without a hero the row keeps the run's CharacterUID, and the columns below stay 0.
        if (hero is not null)
        {
            CharacterLevel = hero.GetLevel();
            HeroType = hero.HeroType;
            ActiveSkillID = hero.ActiveSkillID;
        }
        return this;
    }
}
