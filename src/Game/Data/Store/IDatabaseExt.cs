using System.Data;
using Dapper;

namespace Velmora.Data;

/// <summary>
/// Reads and writes records on an open connection. Each call names the procedure that does the work;
/// where the database has none, the row goes straight into its table.
/// </summary>
public static partial class IDatabaseExt
{
    // ---- reading ----

    /// <summary>The row with the keys of the given one, or none.</summary>
    public static T? SelectSP<T>(this IDbConnection connection, string name, T row) where T : class
    {
        var param = new DynamicParameters();
        param.AddKeysToDynamicParam(row);
        var found = connection.SelectSP_WithParams<T>(name, param);
        if (found is null || !IDatabase.Instance.spEnable) return found;
        DatabasePropertyCache.CopyMappedProperties(row, found);
        return row;
    }

    public static List<T> SelectSPList<T>(this IDbConnection connection, string name, DynamicParameters? param = null)
        where T : class
    {
        param ??= new();
        var rows = Run<T>(connection, name, param, out _);
        if (IDatabase.Instance.spEnable) ReportStrangers(rows, name, param);
        return rows;
    }

    public static T? SelectSP_WithParams<T>(this IDbConnection connection, string name, DynamicParameters? param)
        where T : class =>
        Run<T>(connection, name, param, out _).FirstOrDefault();

    /// <summary>Logs an error when a procedure returns rows that don't match its parameters.</summary>
    static void ReportStrangers<T>(List<T> rows, string name, DynamicParameters param)
    {
        var asked = param.ParameterNames.ToList();
        foreach (var column in DatabasePropertyCache.GetAllPropertyList(typeof(T)))
        {
            if (!asked.Contains(column.Name)) continue;
            var expected = param.Get<object>(column.Name)?.ToString();
            foreach (var row in rows)
                if (column.GetValue(row)?.ToString() != expected) Debug.LogError($"{name} - need select {column.Name}");
        }
    }

    // ---- writing a row ----

    /// <summary>Inserts the row, and fills in its auto-increment key.</summary>
    public static void InsertSP<T>(this IDbConnection connection, string name, T row) where T : class
    {
        if (!IDatabase.Instance.spEnable) { TableRows.Insert(connection, row); return; }
        var type = row.GetType();
        var param = new DynamicParameters();
        param.AddExplicitKeysToDynamicParam(row);
        param.PropertiesToDynamicParam(row, DatabasePropertyCache.GetImmutablePropertyList(type));
        param.AddUpdateValuesToDynamicParam(row);
        foreach (var key in DatabasePropertyCache.GetKeys(type))
            param.Add(key.Name, key.GetValue(row), direction: ParameterDirection.Output);
        Run<T>(connection, name, param, out _);
        foreach (var key in DatabasePropertyCache.GetKeys(type)) key.SetValue(row, param.Get<long>(key.Name));
    }

    /// <summary>
    /// Updates the row. In the local store it returns true even
    /// when the row is missing, but the open request then fails.
    /// </summary>
    public static bool UpdateSP<T>(this IDbConnection connection, T row, string name, DynamicParameters? param = null)
        where T : class
    {
        if (!IDatabase.Instance.spEnable)
        {
            RequestConnection.Judge(connection, TableRows.Update(connection, row));
            return true;
        }
        param ??= new();
        param.AddKeysToDynamicParam(row);
        param.AddUpdateValuesToDynamicParam(row);
        return IsDone(connection, name, param);
    }

    /// <summary>Updates or inserts the row. An error is logged, returns false, and fails the open request.</summary>
    public static bool MergeSP<T>(this IDbConnection connection, T row, string name, DynamicParameters? param = null)
        where T : class
    {
        if (!IDatabase.Instance.spEnable) return MergeIntoTable(connection, row);
        param ??= new();
        param.AddKeysToDynamicParam(row);
        param.PropertiesToDynamicParam(row, DatabasePropertyCache.GetImmutablePropertyList(row.GetType()));
        param.AddUpdateValuesToDynamicParam(row);
        return IsDone(connection, name, param);
    }

    static bool MergeIntoTable(IDbConnection connection, object row)
    {
        try
        {
            if (!TableRows.Update(connection, row)) TableRows.Insert(connection, row);
            return true;
        }
        catch (Exception e)
        {
            Debug.LogException(e);
            RequestConnection.Fail(connection, e);
            return false;
        }
    }

    /// <summary>Deletes the row. A missing one returns false and fails the open request.</summary>
    public static bool DeleteSP<T>(this IDbConnection connection, string name, T row) where T : class
    {
        if (!IDatabase.Instance.spEnable) return RequestConnection.Judge(connection, TableRows.Delete(connection, row));
        var param = new DynamicParameters();
        param.PropertiesToDynamicParam(row, DatabasePropertyCache.GetKeys(row.GetType()));
        return IsDone(connection, name, param);
    }

    /// <summary>Stores a row of the action log. On an error the row is printed instead; nothing is thrown.</summary>
    public static void InsertSP_Log(this IDbConnection connection, string name, object logRow)
    {
        var columns = DatabasePropertyCache.GetLogs(logRow.GetType());
        try
        {
            var param = new DynamicParameters();
            param.PropertiesToDynamicParam(logRow, columns);
            Run<object>(connection, name, param, out _);
        }
        catch (Exception e)
        {
            Debug.LogException(e);
            foreach (var column in columns)
                Console.WriteLine($"{column.Name} - {column.PropertyType.Name} : {column.GetValue(logRow)}");
        }
    }

    // ---- by parameters alone ----

    public static T? InsertSP_WithParam<T>(this IDbConnection connection, string name, DynamicParameters? param)
        where T : class =>
        Run<T>(connection, name, param, out _).FirstOrDefault();

    /// <summary>Runs a procedure and returns its return value; 0 = success.</summary>
    public static int InsertSP_WithParamResult(this IDbConnection connection, string name, DynamicParameters? param)
    {
        Run<object>(connection, name, param, out int result);
        return result;
    }

    public static bool DeleteSP_WithParam(this IDbConnection connection, string name, DynamicParameters? param) =>
        IsDone(connection, name, param);

    static bool IsDone(IDbConnection connection, string name, DynamicParameters? param)
    {
        Run<object>(connection, name, param, out int result);
        return RequestConnection.Judge(connection, result == 0);
    }

    static List<T> Run<T>(IDbConnection connection, string name, DynamicParameters? param, out int result) =>
        IDatabase.Instance.procedures.Run<T>(connection, name, param ?? new(), out result);
}
