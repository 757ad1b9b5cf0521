using System.Reflection;
using Dapper;

namespace Velmora.Data;

// Passes a row's columns to a stored procedure, as parameters of the same names.
public static partial class IDatabaseExt
{
    public static void PropertiesToDynamicParam(
        this DynamicParameters param, object row, IReadOnlyList<PropertyInfo> columns)
    {
        foreach (var column in columns) param.Add(column.Name, column.GetValue(row));
    }

    public static void AddExplicitKeysToDynamicParam(this DynamicParameters param, object row) =>
        param.PropertiesToDynamicParam(row, DatabasePropertyCache.GetExplicitKeys(row.GetType()));

    /// <summary>Adds the auto-increment key, or without one the explicit keys.</summary>
    public static void AddKeysToDynamicParam(this DynamicParameters param, object row)
    {
        var numbered = DatabasePropertyCache.GetKeys(row.GetType());
        param.PropertiesToDynamicParam(
            row, numbered.Count > 0 ? numbered : DatabasePropertyCache.GetExplicitKeys(row.GetType()));
    }

    public static void AddUpdateValuesToDynamicParam(this DynamicParameters param, object row) =>
        param.PropertiesToDynamicParam(row, DatabasePropertyCache.GetUpdatablePropertyList(row.GetType()));

    /// <summary>
    /// The SELECT that stands in for a procedure such as "P_GdItem_SEL_200101": its table, filtered by the parameters.
    /// </summary>
    public static string Select_SPtoSQL(string name, DynamicParameters? param)
    {
        if (name.Split('_') is not ["P", var table, "SEL", ..])
            throw new InvalidOperationException($"The local store has no procedure {name}");
        var conditions = param?.ParameterNames.Select(p => $"{p}=@{p}").ToList() ?? [];
        return $"select * from {table}" + (conditions.Count > 0 ? " where " + string.Join(" AND ", conditions) : "");
    }
}
