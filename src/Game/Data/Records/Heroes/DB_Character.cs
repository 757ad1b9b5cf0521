namespace Velmora.Data;

/// <summary>A hero of an account, with the skills, clears and last plays that belong to it.</summary>
[Table("GdCharacter")]
public sealed class DB_Character : IRecord<DB_Character>
{
    public const string SP_SelectAll = "P_GdCharacter_SEL_200501";
    public const string SP_Insert = "P_GdCharacter_INS_200501";
    public const string SP_Update = "P_GdCharacter_UPD_200501";

    [Key] public long CharacterUID { get; set; }
    [ExplicitKey] public long AccountUID { get; set; }

    /// <summary>The number of the hero's <see cref="EHeroType"/>.</summary>
    [ExplicitKey] public int HeroType { get; set; }

    /// <summary>The highest hero mission that is done; -1 = none.</summary>
    public int ClearMissionID { get; set; } = -1;

    public int ActiveSkillID { get; set; }
    public long CharacterExp { get; set; }
    public int PlayCount { get; set; }
    public bool IsOpen { get; set; }

    // These lists are stored in tables of their own, and sent along with the hero.
    [Computed] public List<DB_CharacterWorldClear> lstWorldClear { get; set; } = [];
    [Computed] public List<DB_CharacterLastPlay> lstLastPlay { get; set; } = [];
    [Computed] public List<DB_CharacterSkill> lstActiveSkill { get; set; } = [];

    public EHeroType characterType => (EHeroType)HeroType;
    public UnitInfo? unitInfo => field ??= GameInfoManager.Instance.unit.table.Find(HeroType);

    public bool IsEnablePlay => IsOpen || !RemoteConfigInit.Instance.GetBool("Start_OneCharacter");

    public int GetLevel() => GameInfoManager.Instance.characterExp.TotalExpToLevel(CharacterExp);
    public bool IsMaxLevel => GetLevel() >= GameInfoManager.Instance.characterExp.maximumLevel;

    /// <summary>Progress towards the next level, 0 to 1.</summary>
    public float GetExpRate()
    {
        GameInfoManager.Instance.characterExp.TotalExpToLevelRemainRate(CharacterExp, out _, out float progress);
        return progress;
    }

    public void ChangeExp(long change) => CharacterExp += change;

    public bool IsClearedMission(long mission) => ClearMissionID >= mission;

    // ---- skills ----

    public DB_CharacterSkill? FindSkill(long abilityID) => lstActiveSkill.Find(s => s.SkillID == abilityID);
    public bool IsEnableUseSkill(long abilityID_) => FindSkill(abilityID_) is not null;
    public bool IsEnableLearnSkill(AbilityInfo info) => GetLevel() >= info.openLevel && FindSkill(info.ID) is null;

    /// <summary>The selected skill, or the first learnt one if that is not learnt; 0 = the hero has no skill.</summary>
    public long GetCurrentActiveSkill()
    {
        if (!IsEnableUseSkill(ActiveSkillID)) ActiveSkillID = (int)(lstActiveSkill.FirstOrDefault()?.SkillID ?? 0);
        return ActiveSkillID;
    }

    // ---- worlds ----

    public DB_CharacterLastPlay? FindLastPlayData(DungeonType dungeonType_) =>
        FindLastPlayData(dungeonType_.ToString());
    public DB_CharacterLastPlay? FindLastPlayData(string dungeonType_) =>
        lstLastPlay.Find(p => p.DungeonType == dungeonType_);

    public DB_CharacterWorldClear? FindWorldClearData(
        DungeonType dungeonType_, EDifficulty difficulty_, EWorld world, int chapterNo) =>
        FindWorldClearData(dungeonType_.ToString(), difficulty_, world, chapterNo);

    public DB_CharacterWorldClear? FindWorldClearData(
        string dungeonType_, EDifficulty difficulty_, EWorld world, int chapterNo)
    {
        int worldID = new Chapter(difficulty_, world, chapterNo).WorldID;
        return lstWorldClear.Find(
            c => c.WorldID == worldID && c.Difficulty == (int)difficulty_ && c.DungeonType == dungeonType_);
    }

    /// <summary>The highest stage that the hero has cleared in a chapter; 0 = none.</summary>
    public int GetClearedStageNo(DungeonType dungeonType_, EDifficulty difficulty_, EWorld world, int chapterNo) =>
        FindWorldClearData(dungeonType_, difficulty_, world, chapterNo)?.BestClearStage ?? 0;

    /// <summary>Whether the hero has cleared the whole chapter.</summary>
    public bool HasCleared(Chapter chapter) =>
        GetClearedStageNo(DungeonType.WORLD, chapter.Difficulty, chapter.World, chapter.No) == Chapter.Length;

    public void CopyFrom(DB_Character other)
    {
        ClearMissionID = other.ClearMissionID;
        ActiveSkillID = other.ActiveSkillID;
        CharacterExp = other.CharacterExp;
        IsOpen = other.IsOpen;
    }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdCharacter` (
            `CharacterUID` INTEGER PRIMARY KEY AUTOINCREMENT,
            `AccountUID` INTEGER NOT NULL,
            `HeroType` INTEGER NOT NULL,
            `ClearMissionID` INTEGER NOT NULL,
            `ActiveSkillID` INTEGER NOT NULL,
            `CharacterExp` INTEGER NOT NULL,
            `PlayCount` INTEGER NOT NULL,
            `IsOpen` BOOL NOT NULL DEFAULT 0,
            UNIQUE (`AccountUID`, `HeroType`))
        """;
}
