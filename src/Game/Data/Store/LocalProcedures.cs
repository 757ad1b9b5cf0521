using System.Data;
using Dapper;

namespace Velmora.Data;

/// <summary>
/// Emulates stored procedures in SQLite. Plain selects are derived from the name; the others are listed here.
/// </summary>
sealed class LocalProcedures : IProcedures
{
    static readonly Dictionary<string, string> statements = new()
    {
        [DB_AccountPost.SP_Select] =
            "select * from GdPost where AccountUID=@AccountUID and PostUID>@BeforeLastPostUID order by PostUID",
        [DB_AccountPost.SP_DeleteState] = "update GdPost set PostState=@PostState where PostUID=@PostUID",
        // The clock may be wrong, and set back later. Then letters that nobody has claimed must still be there, and
        // copies of letters to everybody too, or those would come again.
        [DB_AccountPost.SP_DeleteByDate] = """
            delete from GdPost
            where AccountUID=@AccountUID and DeltionDate<@DeltionDate and SystemSendUID=0 and PostState<>0
            """,
        [DB_SystemPost.SP_SelectAll] = "select * from db_systemposts where SendEndDate>=@CheckDate",

        // The list shows friends as they are now, not as they were when they became friends.
        [DB_Friend.SP_SelectAll] = """
            select f.AccountUID, f.FriendAccountUID, f.FriendRelation,
                coalesce(a.NickName, f.FriendNickName) FriendNickName,
                coalesce(a.LastLoginTime, f.FriendLastLoginTime) FriendLastLoginTime,
                coalesce(a.AccountExp, f.FriendAccountExp) FriendAccountExp
            from GdFriend f left join GdAccount a on a.AccountUID=f.FriendAccountUID where f.AccountUID=@AccountUID
            """,

        // A friendship is stored in both directions.
        [DB_Friend.SP_Insert] = """
            insert into GdFriend (AccountUID, FriendAccountUID, FriendNickName, FriendRelation, FriendLastLoginTime)
            select me, friend, coalesce(a.NickName, ''), relation, coalesce(a.LastLoginTime, '1900-01-01 00:00:00')
            from (select @AccountUID me, @FriendAccountUID friend, @FriendRelation_Me relation
                union all select @FriendAccountUID, @AccountUID, @FriendRelation_Friend)
            left join GdAccount a on a.AccountUID=friend where true
            on conflict do update set FriendRelation=excluded.FriendRelation
            """,
    };

    public List<T> Run<T>(IDbConnection connection, string name, DynamicParameters param, out int result)
    {
        result = 0;
        return (statements.TryGetValue(name, out var statement)
            ? connection.Query<T>(statement, param)
            : connection.Query<T>(name, new Conditions(name, param), commandType: CommandType.Text)).AsList();
    }

    /// <summary>
    /// Builds the SQL only after all parameters are on the command. Before that, those that were passed as an object
    /// have no names yet, and a missing condition would read the rows of all accounts.
    /// </summary>
    sealed class Conditions(string name, DynamicParameters param) : SqlMapper.IDynamicParameters
    {
        public void AddParameters(IDbCommand command, SqlMapper.Identity identity)
        {
            param.RemoveUnused = false;
            ((SqlMapper.IDynamicParameters)param).AddParameters(command, identity);
            command.CommandText = IDatabaseExt.Select_SPtoSQL(name, param);
        }
    }
}
