using Dapper;
using Microsoft.Data.Sqlite;

namespace Velmora.Data;

/// <summary>Makes the store's tables, and adds the columns that records have got since the store was made.</summary>
public static class Schema
{
    /// <summary>
    /// Raise it when an older game would misread what this one stores: it then refuses the store. New tables and
    /// columns need no new version, since an older game leaves them alone.
    /// </summary>
    const int Version = 2;

    /// <summary>
    /// The client's copy of the account has these records too: whenever the store writes one, the answer brings it.
    /// </summary>
    public static IReadOnlyList<Type> Shared { get; } =
    [
        typeof(DB_Account), typeof(DB_AccountServerData), typeof(DB_AccountKeyValue), typeof(DB_AbilityData),
        typeof(DB_Character), typeof(DB_CharacterSkill), typeof(DB_CharacterWorldClear), typeof(DB_CharacterLastPlay),
        typeof(DB_Item), typeof(DB_AutoRechargeItem),
        typeof(DB_Achieve), typeof(DB_DailyQuest), typeof(DB_EventBingoCell),
        typeof(DB_BattlePass), typeof(DB_BattlePassClearData), typeof(DB_AccountRankGame), typeof(DB_RankGameQuest),
    ];

    /// <summary>
    /// Of these the client gets only what a rule tells it. Letters and friendships are written for other accounts too,
    /// and of its run and its answers to the terms the client knows more than the store.
    /// </summary>
    static readonly Type[] partlyShared =
    [
        typeof(DB_AccountPost), typeof(DB_Friend), typeof(DB_FriendRequest),
        typeof(DB_PlayData), typeof(DB_AccountAgree),
    ];

    /// <summary>These stay with the server.</summary>
    static readonly Type[] ofServer =
    [
        typeof(DB_Identity), typeof(DB_LoginKey), typeof(DB_EmailUser), typeof(DB_EmailSession), typeof(DB_NickName),
        typeof(DB_InviteNumber), typeof(DB_EndedRun), typeof(DB_RankSeason), typeof(DB_SystemPost),
        typeof(DB_ReleaseTick),
    ];

    /// <summary>All records with a table. Each is in the list that says how it reaches the client.</summary>
    static readonly Type[] records = [.. Shared, .. partlyShared, .. ofServer];

    public static bool IsIn(SqliteConnection connection) => VersionOf(connection) > 0;

    static int VersionOf(SqliteConnection connection) => connection.ExecuteScalar<int>("pragma user_version");

    public static void Complete(SqliteConnection connection)
    {
        connection.Execute("pragma journal_mode=wal");
        using var all = connection.BeginTransaction();
        if (VersionOf(connection) > Version) throw new TooNewException(connection.DataSource);
        connection.Execute(string.Join(";\n", records.Select(CreationTextOf)));
        AddNewColumns(connection);
        RankOrder.Create(connection);
        ListNames(connection);
        connection.Execute($"pragma user_version={Version}");
        all.Commit();
    }

    static string CreationTextOf(Type record) =>
        (string)record.GetProperty(nameof(DB_Account.CreateString))!.GetValue(null)!;

    /// <summary>Existing rows get the value that the column has in a new record.</summary>
    static void AddNewColumns(SqliteConnection connection)
    {
        const string Query = "select t.name, c.name from sqlite_schema t join pragma_table_info(t.name) c";
        var present = connection.Query<(string Table, string Column)>(Query).ToHashSet();
        foreach (var record in records)
        {
            var table = TableRows.TableOf(record);
            foreach (var column in DatabasePropertyCache.GetAllPropertyList(record))
                if (!present.Contains((table, column.Name)))
                    AddColumn(connection, table, column.Name, column.GetValue(Activator.CreateInstance(record)));
        }
    }

    static void AddColumn(SqliteConnection connection, string table, string name, object? inNewRecord)
    {
        // A default can't be passed as a parameter, so SQLite writes it as text first.
        var value = new DynamicParameters();
        value.Add("value", inNewRecord);
        var text = connection.ExecuteScalar<string>("select quote(@value)", value);
        connection.Execute($"alter table {table} add column \"{name}\" default {text}");
    }

    /// <summary>Lists the names that were chosen before there was a list, or in an older game since.</summary>
    static void ListNames(SqliteConnection connection)
    {
        connection.CreateFunction<string, string>("form_of", DB_NickName.FormOf, isDeterministic: true);
        connection.Execute("""
            insert into GdNickName (AccountUID, Form)
            select AccountUID, form_of(NickName) from GdAccount
            where NickName<>'' and AccountUID not in (select AccountUID from GdNickName)
            """);
    }
}
