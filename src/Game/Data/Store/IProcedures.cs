using System.Data;
using Dapper;

namespace Velmora.Data;

/// <summary>Runs stored procedures by name, as in "P_GdItem_SEL_200101" (table, verb, date).</summary>
public interface IProcedures
{
    /// <summary>Runs a procedure and returns its rows.</summary>
    /// <param name="result">The procedure's return value; 0 = success.</param>
    List<T> Run<T>(IDbConnection connection, string name, DynamicParameters param, out int result);
}

/// <summary>The real stored procedures of a database server.</summary>
public sealed class DatabaseProcedures : IProcedures
{
    public List<T> Run<T>(IDbConnection connection, string name, DynamicParameters param, out int result)
    {
        param.Add("Result", dbType: DbType.Int32, direction: ParameterDirection.ReturnValue);
        var rows = connection.Query<T>(name, param, commandType: CommandType.StoredProcedure).AsList();
        result = param.Get<int>("Result");
        return rows;
    }
}
