using Velmora.Data;

namespace Velmora.Account;

/// <summary>The unfinished run of an account, kept as text, so that it can go on after the next sign-in.</summary>
public sealed class AccountPlayData : AccountPart
{
    /// <summary>None until there was a run.</summary>
    public DB_PlayData? db_PlayData;

    public AccountPlayData() { }
    public AccountPlayData(long accountUID, IDatabase? database) : base(accountUID, database) =>
        db_PlayData = Load<DB_PlayData>(DB_PlayData.SP_Select).FirstOrDefault();

    /// <summary>The run, its random streams at their beginnings. Without one, or when its text can't be read, an empty run.</summary>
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
