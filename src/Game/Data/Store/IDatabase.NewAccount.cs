using System.Data;
using Dapper;

namespace Velmora.Data;

// New accounts, and the action logs.
public abstract partial class IDatabase
{
    static readonly EHeroType[] startHeroes =
        [EHeroType.eIronveil, EHeroType.eQuessa, EHeroType.eOluma, EHeroType.eTavor];

    /// <summary>
    /// Loads the account, or creates it; null after an error. The caller must have authenticated the player.
    /// </summary>
    public virtual DB_Account? TryLogin(long AccountUID, string ChannelCode, string PlatformCode, string CountryCode)
    {
        using var connection = GetConnection(0);
        try
        {
            const string Query = "select * from GdAccount where AccountUID=@AccountUID";
            var account = connection.QueryFirstOrDefault<DB_Account>(Query, new { AccountUID });
            if (account is not null) return account;
            account = new() { AccountUID = AccountUID, IsNew = true, RegDate = LocalDateTime.UtcNow };
            TableRows.Insert(connection, account);
            CreateNewUserData(connection, AccountUID);
            return account;
        }
        catch (Exception e)
        {
            Debug.LogException(e);
            RequestConnection.Fail(connection, e);
            return null;
        }
    }

    /// <summary>Creates the four heroes of a new account, one of them unlocked.</summary>
    public void CreateNewUserData(IDbConnection connection, long accountUID_)
    {
        foreach (var hero in startHeroes) CreateNewChar(connection, accountUID_, hero, hero == EHeroType.eQuessa);
    }

    /// <summary>Creates a hero, with its level-1 skill learnt and selected.</summary>
    public DB_Character CreateNewChar(IDbConnection connection, long accountUID_, EHeroType eHeroType_, bool isOpen_)
    {
        var first = GameInfoManager.Instance.ability.GetActiveSkill(eHeroType_).Find(s => s.openLevel == 1);
        var row = new DB_Character
        {
            AccountUID = accountUID_, HeroType = (int)eHeroType_, IsOpen = isOpen_,
            ActiveSkillID = (int)(first?.ID ?? 0),
        };
        var hero = spEnable ? InsertByProcedure(connection, accountUID_, eHeroType_, isOpen_) : InsertCharacter(row);

        if (first is null)
        {
            Debug.LogError($"{eHeroType_} has no active skill for level 1");
            return hero;
        }
        var skill = new DB_CharacterSkill
        {
            AccountUID = accountUID_, CharacterUID = hero.CharacterUID, SkillID = first.ID, SkillLevel = 1,
        };
        hero.lstActiveSkill.Add(InsertCharacterSkill(skill));
        return hero;
    }

    static DB_Character InsertByProcedure(IDbConnection connection, long accountUID, EHeroType heroType, bool isOpen)
    {
        var param = new DynamicParameters();
        param.Add("AccountUID", accountUID);
        param.Add("HeroType", (int)heroType);
        param.Add("IsOpen", isOpen);
        var hero = connection.InsertSP_WithParam<DB_Character>(DB_Character.SP_Insert, param)
            ?? throw new InvalidOperationException($"{DB_Character.SP_Insert} gave no hero back");
        return Note(hero, Changes.character);
    }

    /// <summary>
    /// Stores a log, its master row and each of its changes only once. A store without procedures keeps no logs.
    /// </summary>
    public DB_ActionLog InsertActionLog(DB_ActionLog log)
    {
        if (!spEnable) return log;
        using var connection = GetLogConnection();
        if (!log.saved) connection.InsertSP(DB_ActionLog.P_LdLogActionMaster_INS, log);
        log.saved = true;
        foreach (var change in log.dataLogs)
        {
            change.LogActionUID = log.LogActionUID;
            connection.InsertSP_Log(change.GetInsertSP(), change);
        }
        log.dataLogs.Clear();
        return log;
    }
}
