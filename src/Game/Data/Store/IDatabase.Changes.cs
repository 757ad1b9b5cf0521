/*
 * Writes changed account records and collects them for the answer to the client. A typical
 * operation hands its row to Update or Merge, which open a connection of their own, write through
 * IDatabaseExt and return the same object; Note or an assignment then puts it into the change set.
 * As the write comes first, one that throws leaves nothing noted. Letters are not noted, and the
 * daily reset by procedure notes its quests before the call.
 */
using Dapper;

namespace Velmora.Data;

// The operations of the store, one for each kind of change.
public abstract partial class IDatabase
{
    /// <summary>
    /// Read anew at each use, because the change set belongs to the thread while a store can serve
    /// several; a cached reference could mix their changes.
    /// </summary>
    static AssetChangeData Changes => AssetChangeData.assetChangeData;

    // ---- account ----

    public DB_Account UpdateAccount(DB_Account row) => Changes.dbAccount = Update(row, DB_Account.SP_Update);

    /// <summary>
    /// A merge covers both cases, so inserting and updating are the same operation here.
    /// </summary>
    public DB_AbilityData InsertAbility(DB_AbilityData row) => UpdateAbility(row);
    public DB_AbilityData UpdateAbility(DB_AbilityData row) =>
        Note(Merge(row, DB_AbilityData.SP_Merge), Changes.ability);

    public DB_AccountServerData UpdateAccountServerData(DB_AccountServerData row)
    {
        // Replaces whatever date the caller set, and does so before the merge so that the stored
        // and the noted row agree.
        row.ServerUpdateDate = DateTime.UtcNow;
        return Note(Merge(row, DB_AccountServerData.SP_Merge), Changes.serverData);
    }

    public DB_AccountKeyValue UpdateKeyValue(DB_AccountKeyValue row) => Note(Merge(row, ""), Changes.keyvalue);

    // ---- items ----

    public DB_Item InsertItem(DB_Item row)
    {
        // The insert fills in the auto-increment key, so it must run before the row is noted and
        // logged.
        using (var connection = GetConnection(0)) connection.InsertSP(DB_Item.SP_Insert, row);
        // A new item's whole count is its change: a stack of 5 is noted as +5.
        return Note(row, row.ItemCount);
    }

    /// <summary>
    /// The delta is only noted and logged, not applied, so the caller sets ItemCount first: going
    /// from 10 to 7 takes a row with 7 and a delta of -3.
    /// </summary>
    public DB_Item UpdateItem(DB_Item row, long deltaAmount_) => Note(Update(row, DB_Item.SP_Update), deltaAmount_);

    public DB_Item DeleteItem(DB_Item row, long deltaAmount_)
    {
        using (var connection = GetConnection(0)) connection.DeleteSP(DB_Item.SP_Delete, row);
        // Set after the delete, so that the change set and the log show an empty stack. The
        // caller's object changes too.
        row.ItemCount = 0;
        return Note(row, deltaAmount_);
    }

    public DB_AutoRechargeItem InsertAutoRechargeItem(DB_AutoRechargeItem row) =>
        Note(Merge(row, DB_AutoRechargeItem.SP_Merge), row.LastCount);

    /// <summary>
    /// Neither number alters the row: deltaAmount_ goes to the change set, chargeCount only to the
    /// action log.
    /// </summary>
    public DB_AutoRechargeItem UpdateAutoRechargeItem(DB_AutoRechargeItem row, long chargeCount, long deltaAmount_)
    {
        Note(Merge(row, DB_AutoRechargeItem.SP_Merge), deltaAmount_);
        ServerActionLogData.NewDataLog<LdAutoreReChargeLog>().CopyFromDatabase(row).ChargeCount = (int)chargeCount;
        return row;
    }

    // ---- heroes ----

    public DB_Character InsertCharacter(DB_Character row) =>
        Note(Merge(row, DB_Character.SP_Insert), Changes.character);
    /// <summary>
    /// Unlike a merge, this needs an existing row; in the local store a missing one fails the open
    /// request.
    /// </summary>
    public DB_Character UpdateCharacter(DB_Character row) =>
        Note(Update(row, DB_Character.SP_Update), Changes.character);

    public DB_CharacterSkill InsertCharacterSkill(DB_CharacterSkill row) => UpdateCharacterSkill(row);
    public DB_CharacterSkill UpdateCharacterSkill(DB_CharacterSkill row)
    {
        Note(Merge(row, DB_CharacterSkill.SP_Merge), Changes.characterSkill);
        ServerActionLogData.NewDataLog<LdCharacterSkillLog>().CopyFromDatabase(row);
        return row;
    }

    public DB_CharacterLastPlay InsertCharacterLastPlay(DB_CharacterLastPlay row) => UpdateCharacterLastPlay(row);
    public DB_CharacterLastPlay UpdateCharacterLastPlay(DB_CharacterLastPlay row) =>
        Note(Merge(row, DB_CharacterLastPlay.SP_Merge), Changes.characterLastPlay);

    public DB_CharacterWorldClear InsertCharacterWorldClear(DB_CharacterWorldClear row, bool IsFail) =>
        UpdateCharacterWorldClear(row, IsFail);

    /// <summary>
    /// Stores a clear, or a failure. A stored procedure counts plays
    /// and failures itself; without one, the row's counts are stored.
    /// </summary>
    public DB_CharacterWorldClear UpdateCharacterWorldClear(DB_CharacterWorldClear row, bool IsFail)
    {
        // Only a stored procedure gets this parameter; MergeSP ignores it when it writes straight
        // into the table.
        var param = new DynamicParameters();
        param.Add("IsFail", IsFail);
        return Note(Merge(row, DB_CharacterWorldClear.SP_Merge, param), Changes.characterWorldClear);
    }

    // ---- post ----

    /// <summary>Stores whether the letter's item has been taken.</summary>
    public DB_AccountPost DeleteAccountPost(DB_AccountPost row)
    {
        var param = new DynamicParameters();
        param.Add("PostUID", row.PostUID);
        param.Add("PostState", row.PostState);
        // Runs by name even where spEnable is false, so the store's procedures must know this one.
        // A result other than 0 is judged a failure.
        using (var connection = GetConnection(0)) connection.DeleteSP_WithParam(DB_AccountPost.SP_DeleteState, param);
        return row;
    }

    /// <summary>Deletes the account's letters that expired before that time.</summary>
    public void DeleteAccountPostByDate(long AccountUID, DateTime utcNow)
    {
        var param = new DynamicParameters();
        param.Add("AccountUID", AccountUID);
        param.Add("DeltionDate", utcNow);
        using var connection = GetConnection(0);
        connection.DeleteSP_WithParam(DB_AccountPost.SP_DeleteByDate, param);
    }

    // ---- quests and seasons ----

    public DB_Achieve UpdateAchieve(DB_Achieve row) => Note(Merge(row, DB_Achieve.SP_Merge), Changes.achieve);
    public DB_DailyQuest UpdateDailyQuest(DB_DailyQuest row) =>
        Note(Merge(row, DB_DailyQuest.SP_Merge), Changes.dailyQuest);

    /// <summary>Stores the quests after their daily reset. A stored procedure resets them all in one call.</summary>
    public void ResetDailyQuest(long AccountUID, List<DB_DailyQuest> quests)
    {
        if (!spEnable)
        {
            foreach (var row in quests) UpdateDailyQuest(row);
            return;
        }
        // The procedure gets only the account and its rows are not read back, so the quests passed
        // in must already be in their reset state.
        Changes.dailyQuest.AddRange(quests);
        var param = new DynamicParameters();
        param.Add("AccountUID", AccountUID);
        using var connection = GetConnection(0);
        connection.InsertSP_WithParamResult(DB_DailyQuest.SP_Reset, param);
    }

    public DB_EventBingoCell UpdateBingoCell(DB_EventBingoCell row) =>
        Note(Merge(row, DB_EventBingoCell.SP_Merge), Changes.bingoCell);
    /// <summary>
    /// The change set has a single slot for this, so a second update replaces the first, whereas
    /// the lists keep both.
    /// </summary>
    public DB_BattlePass UpdateBattlePass(DB_BattlePass row) => Changes.battlePass = Merge(row, DB_BattlePass.SP_Merge);
    public DB_BattlePassClearData UpdateBattlePassClearData(DB_BattlePassClearData row) =>
        Changes.battlePassClearData = Merge(row, DB_BattlePassClearData.SP_Merge);
    public DB_AccountRankGame UpdateAccountRankGame(DB_AccountRankGame row) =>
        Changes.dbRankGame = Merge(row, DB_AccountRankGame.SP_Merge);
    public DB_RankGameQuest Update_RankGameQuest(DB_RankGameQuest row) =>
        Note(Merge(row, DB_RankGameQuest.SP_Merge), Changes.rankGameQuests);

    // ---- writing rows, and adding them to the change set ----

    T Update<T>(T row, string procedure) where T : class
    {
        // The result of UpdateSP is not passed on, because that method itself reports a missing
        // row to the open request.
        using var connection = GetConnection(0);
        connection.UpdateSP(row, procedure);
        return row;
    }

    /// <summary>
    /// In the local store a failed write is logged and fails the open request instead of throwing,
    /// so the caller still gets its row back and notes it.
    /// </summary>
    T Merge<T>(T row, string procedure, DynamicParameters? param = null) where T : class
    {
        using var connection = GetConnection(0);
        connection.MergeSP(row, procedure, param);
        return row;
    }

    /// <summary>
    /// Keeps the object itself, not a copy: later changes to the row show in the change set, and a
    /// row noted twice is listed twice.
    /// </summary>
    static T Note<T>(T row, List<T> changed)
    {
        changed.Add(row);
        return row;
    }

    static DB_Item Note(DB_Item row, long deltaAmount)
    {
        // The comment is read at this moment, so it must be set before the item operation is
        // called.
        Changes.itemChange.Add(
            new() { item = row, deltaAmount = deltaAmount, comment = AssetChangeData.changeComment });
        ServerActionLogData.NewDataLog<LdItemLog>().CopyFromDatabase(row).ChangeItemCount = deltaAmount;
        return row;
    }

    /// <summary>
    /// Writes no action log; UpdateAutoRechargeItem adds its own, since only it knows the charge
    /// count.
    /// </summary>
    static DB_AutoRechargeItem Note(DB_AutoRechargeItem row, long deltaAmount)
    {
        Changes.autoRecharge.Add(new() { autoRechargeItemData = row, deltaAmount = deltaAmount });
        return row;
    }
}
