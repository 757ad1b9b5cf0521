/*
 * Loads an account's heroes and hangs their skills, clears and last plays on them, so that later
 * lookups go through the hero. The methods that record play find the hero by UID, change or add a
 * row in memory, and then write it to the store if there is one. The Merge methods take over rows
 * that the server changed. A hero's own row has to be merged before its skills, last plays and
 * clears, since those are dropped with a logged error while the hero is unknown.
 */
using Velmora.Data;

namespace Velmora.Account;

/// <summary>The heroes of an account, each with its skills, clears and last plays.</summary>
public sealed class AccountCharacters : AccountPart
{
    public List<DB_Character> characters = [];

    public AccountCharacters() { }
    public AccountCharacters(long accountUID, IDatabase? database) : base(accountUID, database)
    {
        characters = Load<DB_Character>(DB_Character.SP_SelectAll);
        // Each table is read once and grouped by hero, so the number of queries does not grow with
        // the number of heroes. A hero without rows in a group gets an empty list, not null.
        var clears = Load<DB_CharacterWorldClear>(DB_CharacterWorldClear.SP_SelectAll).ToLookup(c => c.CharacterUID);
        var plays = Load<DB_CharacterLastPlay>(DB_CharacterLastPlay.SP_SelectAll).ToLookup(p => p.CharacterUID);
        var skills = Load<DB_CharacterSkill>(DB_CharacterSkill.SP_SelectAll).ToLookup(s => s.CharacterUID);
        foreach (var hero in characters)
        {
            hero.lstWorldClear = [.. clears[hero.CharacterUID]];
            hero.lstLastPlay = [.. plays[hero.CharacterUID]];
            hero.lstActiveSkill = [.. skills[hero.CharacterUID]];
        }
    }

    public DB_Character? GetCharacter(long uid) => characters.Find(c => c.CharacterUID == uid);
    public DB_Character? FindByHeroType(EHeroType type)
    {
        // Called in every frame: a lambda would make garbage.
        foreach (var hero in characters) if (hero.characterType == type) return hero;
        return null;
    }

    /// <summary>
    /// For a hero that the account lacks the left side is null, which does not equal true, so the
    /// answer is false.
    /// </summary>
    public bool IsCharacterPlayable(EHeroType type) => FindByHeroType(type)?.IsEnablePlay == true;

    /// <summary>The highest stage that the hero has cleared in a chapter; 0 = none.</summary>
    public int GetClearedStageNo(
        DungeonType dungeonType, long uidChar, EDifficulty difficulty, EWorld world, int chapterNo) =>
        Expect(uidChar)?.GetClearedStageNo(dungeonType, difficulty, world, chapterNo) ?? 0;

    // ---- what a hero has done ----

    /// <summary>Remembers where the hero played last, so that the next visit begins there.</summary>
    public DB_Character? UpdateLastPlayData(long uidChar, DungeonType dungeonType, EDifficulty difficulty, EWorld world)
    {
        if (Expect(uidChar) is not { } hero) return null;
        // There is one row for each dungeon type, so a new visit overwrites the difficulty and
        // world of the one before.
        var play = hero.FindLastPlayData(dungeonType);
        if (play is null)
            hero.lstLastPlay.Add(
                play = new() { AccountUID = accountUID, CharacterUID = uidChar, DungeonType = dungeonType.ToString() });
        play.PalyDifficulty = (int)difficulty;
        play.PlayWorldID = (int)world;
        database?.UpdateCharacterLastPlay(play);
        return hero;
    }

    /// <summary>Counts a finished run, won or not.</summary>
    /// <param name="bestStageNo">The last stage that the hero cleared in it.</param>
    public DB_Character? UpdateClearStageNo(
        long uidChar, DungeonType dungeonType, EDifficulty difficulty, EWorld world, int chapterNo, float playTime,
        int bestStageNo)
    {
        if (Expect(uidChar) is not { } hero) return null;
        var clear = hero.FindWorldClearData(dungeonType, difficulty, world, chapterNo);
        if (clear is null)
            hero.lstWorldClear.Add(clear = new()
            {
                AccountUID = accountUID, CharacterUID = uidChar, DungeonType = dungeonType.ToString(),
                Difficulty = (int)difficulty,
                WorldID = new Chapter(difficulty, world, chapterNo).WorldID, BestClearTime = playTime,
            });
        // Only a run that reached exactly the last stage counts as won.
        bool isCleared = bestStageNo == LastStage(dungeonType, difficulty, world);
        clear.PlayCount++;
        // Counts failures in a row: after two lost runs it is 2, a third makes it 3, and a win
        // sets it back to 0.
        clear.FailCount = isCleared ? 0 : clear.FailCount + 1;
        // A worse run never lowers the record: with 8 stored, a run that ends at 5 leaves 8.
        clear.BestClearStage = Math.Max(clear.BestClearStage, bestStageNo);
        database?.UpdateCharacterWorldClear(clear, !isCleared);
        return hero;
    }

    /// <summary>The stage that ends a run: the last of the chapter in WORLD, else the last of the dungeon.</summary>
    static int LastStage(DungeonType dungeonType, EDifficulty difficulty, EWorld world) =>
        dungeonType == DungeonType.WORLD
            ? Chapter.Length
            : GameInfoManager.Instance.stage.GetTotalStageCount(dungeonType, difficulty, world);

    /// <summary>
    /// Overwrites the mission noted before, without comparing the two.
    /// </summary>
    public void UpdateClearedMission(long uidChar, long mission)
    {
        if (Expect(uidChar) is not { } hero) return;
        hero.ClearMissionID = (int)mission;
        database?.UpdateCharacter(hero);
        ServerActionLogData.NewDataLog<LdCharacterClearMissionLog>().CopyFromDatabase(hero);
    }

    // ---- what the server changed ----

    public void Merge(DB_Character row) => Upsert(characters, GetCharacter(row.CharacterUID), row);

    public void Merge(DB_CharacterSkill row)
    {
        if (Expect(row.CharacterUID, "can not find char") is { } hero)
            Upsert(hero.lstActiveSkill, hero.FindSkill(row.SkillID), row);
    }

    public void Merge(DB_CharacterLastPlay row)
    {
        if (Expect(row.CharacterUID, "can not find char") is { } hero)
            Upsert(hero.lstLastPlay, hero.FindLastPlayData(row.DungeonType), row);
    }

    public void Merge(DB_CharacterWorldClear row)
    {
        if (Expect(row.CharacterUID, "can not find char") is not { } hero) return;
        // Dungeon type, difficulty, world and chapter together identify a clear, so the same
        // chapter on another difficulty has its own row.
        var own =
            hero.FindWorldClearData(row.DungeonType, (EDifficulty)row.Difficulty, (EWorld)row.World, row.ChapterNo);
        Upsert(hero.lstWorldClear, own, row);
    }

    /// <summary>
    /// Logs an unknown UID and returns null, on which the callers stop or fall back to 0 instead of
    /// throwing.
    /// </summary>
    DB_Character? Expect(long uid, string otherwise = "Char class not found")
    {
        var hero = GetCharacter(uid);
        if (hero is null) Debug.LogError($"{otherwise} : {uid}");
        return hero;
    }
}
