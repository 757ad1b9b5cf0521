using Velmora.Data;

namespace Velmora.Account;

/// <summary>An account's unfinished run as JSON, so that it can be continued after the next sign-in.</summary>
public sealed class AccountPlayData : AccountPart
{
    /// <summary>The row of the unfinished run; null until the first run.</summary>
    public DB_PlayData? db_PlayData;

    public AccountPlayData() { }
    public AccountPlayData(long accountUID, IDatabase? database) : base(accountUID, database) =>
        db_PlayData = Load<DB_PlayData>(DB_PlayData.SP_Select).FirstOrDefault();

    /// <summary>
    /// Reads the run, which restarts its random streams. An empty run if there is none or it is unreadable.
    /// </summary>
    public StagePlayData GetObject()
    {
        if (string.IsNullOrEmpty(db_PlayData?.PlayDataJSON)) return new();
        try
        {
            return Json.Read<StagePlayData>(db_PlayData.PlayDataJSON) ?? new();
        }
        catch (Exception e)
        {
            Debug.LogException(e);
            return new();
        }
    }

    public void SetObject(StagePlayData? playData)
    {
        db_PlayData ??= new() { AccountUID = accountUID };
        db_PlayData.PlayDataJSON = playData is null ? "" : Json.Write(playData);
        if (database is null) return;
        using (var connection = database.GetConnection(0)) connection.MergeSP(db_PlayData, DB_PlayData.SP_Merge);
        AssetChangeData.assetChangeData.playData = playData;
    }
}
