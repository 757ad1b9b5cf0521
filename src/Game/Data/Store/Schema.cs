using Dapper;
using Microsoft.Data.Sqlite;

namespace Velmora.Data;

/// <summary>Creates and migrates the store's tables. The file's user_version is the number of steps applied.</summary>
static class Schema
{
    // Never change a released step: add a new one.
    static readonly string[][] steps =
    [
        [
            DB_ReleaseTick.CreateString, DB_Account.CreateString, DB_Character.CreateString,
            DB_CharacterSkill.CreateString,
            DB_AbilityData.CreateString, DB_PlayData.CreateString, DB_AccountAgree.CreateString,
            DB_CharacterWorldClear.CreateString,
            DB_CharacterLastPlay.CreateString, DB_AutoRechargeItem.CreateString, DB_Item.CreateString,
            DB_AccountPost.CreateString,
            DB_BattlePass.CreateString, DB_BattlePassClearData.CreateString, DB_AccountServerData.CreateString,
            DB_Achieve.CreateString,
            DB_Friend.CreateString, DB_FriendRequest.CreateString, DB_DailyQuest.CreateString,
            DB_EventBingoCell.CreateString,
            DB_AccountRankGame.CreateString, DB_RankGameQuest.CreateString, DB_AccountKeyValue.CreateString,
            DB_SystemPost.CreateString,
            DB_Identity.CreateString, DB_LoginKey.CreateString, DB_EmailUser.CreateString, DB_EmailSession.CreateString,
        ],
        [DB_EndedRun.CreateString],
    ];

    public static bool IsIn(SqliteConnection connection) => VersionOf(connection) > 0;

    static int VersionOf(SqliteConnection connection) => connection.ExecuteScalar<int>("pragma user_version");

    public static void Complete(SqliteConnection connection)
    {
        connection.Execute("pragma journal_mode=wal");
        using var all = connection.BeginTransaction();
        int version = VersionOf(connection);
        if (version > steps.Length) throw new TooNewException(connection.DataSource);
        foreach (var text in steps.Skip(version).SelectMany(step => step)) connection.Execute(text);
        connection.Execute($"pragma user_version={steps.Length}");
        all.Commit();
    }
}
