using Dapper;

namespace Velmora.Server;

/// <summary>
/// The result of an account's last run. It is stored in the transaction that pays the run,
/// so the answer can be repeated and the boss card picked even after a restart of the server.
/// </summary>
static class EndedRuns
{
    /// <summary>Stores the result. Call it last: the stored answer holds the changes made so far.</summary>
    public static void Save(RequestScope my, StagePlayData run, END_GAME_ACK answer, bool hasCard)
    {
        answer.changes = AssetChangeData.assetChangeData;
        Write(my, new()
        {
            AccountUID = my.AccountUID,
            StartTicks = run.startData.StartTime.Ticks,
            AnswerJSON = Json.Write(answer),
            CardWorld = hasCard ? (int)run.world : DB_EndedRun.NoCard,
        });
    }

    /// <summary>Fills in the stored answer. Refuses when the last run was another one.</summary>
    public static void Repeat(RequestScope my, StagePlayData run, END_GAME_ACK answer)
    {
        var ended = Read(my).OrRefuse();
        Refusal.Unless(ended.StartTicks == run.startData.StartTime.Ticks, No.Gone);
        var first = Json.Read<END_GAME_ACK>(ended.AnswerJSON).OrRefuse();
        answer.history = first.history;
        answer.uidChar = first.uidChar;
        answer.lastPlayWorld = first.lastPlayWorld;
        answer.rank = first.rank;
        answer.newHeroType = first.newHeroType;
        Refresh(my, first.changes);
        AssetChangeData.assetChangeData = first.changes;
        my.BeginPassSeason();       // sends the pass of this month, in place of that of the run's
    }

    /// <summary>
    /// Reads all changed rows anew, since the account may have been played on. Only the amounts stay: they tell what
    /// the run has brought.
    /// </summary>
    static void Refresh(RequestScope my, AssetChangeData changes)
    {
        using var connection = my.Store.GetConnection(0);
        foreach (object row in RowsOf(changes))
            if (!TableRows.Refresh(connection, row) && row is DB_Item gone) gone.ItemCount = 0;
        changes.accountPost.RemoveAll(letter => letter.PostState != 0);
    }

    static IEnumerable<object> RowsOf(AssetChangeData changes) =>
        from field in typeof(AssetChangeData).GetFields()
        let value = field.GetValue(changes)
        from change in value as IEnumerable<object> ?? [value]
        where change is not (null or StagePlayData)
        select change switch
        {
            ItemChangeData { item: var item } => item,
            AutoRechargeItemChangeData { autoRechargeItemData: var counter } => counter,
            _ => change,
        };

    /// <summary>Uses up the boss card. Refuses when there is none.</summary>
    /// <returns>The world whose equipment the card gives.</returns>
    public static EWorld TakeCard(RequestScope my)
    {
        var ended = Read(my).OrRefuse();
        Refusal.Unless(ended.CardWorld != DB_EndedRun.NoCard, No.Gone);
        var world = (EWorld)ended.CardWorld;
        ended.CardWorld = DB_EndedRun.NoCard;
        Write(my, ended);
        return world;
    }

    static DB_EndedRun? Read(RequestScope my)
    {
        const string Query = "select * from GdEndedRun where AccountUID=@AccountUID";
        using var connection = my.Store.GetConnection(0);
        return connection.QueryFirstOrDefault<DB_EndedRun>(Query, new { my.AccountUID });
    }

    static void Write(RequestScope my, DB_EndedRun ended)
    {
        using var connection = my.Store.GetConnection(0);
        connection.MergeSP(ended, "");
    }
}
