using System.Collections.Concurrent;
using System.Data;
using System.Reflection;
using Dapper;

namespace Velmora.Data;

/// <summary>Writes records straight into the tables of their classes, with every column that they have.</summary>
public static class TableRows
{
    static readonly ConcurrentDictionary<Type, Statements> known = new();

    /// <summary>Inserts the row, and fills in its auto-increment key.</summary>
    public static void Insert(IDbConnection connection, object row)
    {
        var statements = Of(row);
        var numbered = DatabasePropertyCache.GetKeys(row.GetType());
        if (numbered.Count == 0) connection.Execute(statements.Insert, row);
        else numbered[0].SetValue(row, connection.ExecuteScalar<long>(statements.Insert, row));
    }

    /// <summary>Updates the row that has the same keys; false when there is none.</summary>
    public static bool Update(IDbConnection connection, object row) => connection.Execute(Of(row).Update, row) > 0;

    /// <summary>Reads the columns of the row anew; false when it is gone.</summary>
    public static bool Refresh(IDbConnection connection, object row)
    {
        if (connection.Query(row.GetType(), Of(row).Select, row).FirstOrDefault() is not { } present) return false;
        DatabasePropertyCache.CopyMappedProperties(row, present);
        return true;
    }

    /// <summary>Deletes the row that has the same keys; false when there was none.</summary>
    public static bool Delete(IDbConnection connection, object row) => connection.Execute(Of(row).Delete, row) > 0;

    public static string TableOf(Type row) =>
        row.GetCustomAttribute<TableAttribute>()?.Name ?? $"{row.Name.ToLowerInvariant()}s";

    static Statements Of(object row) => known.GetOrAdd(row.GetType(), static type => new(type));

    sealed class Statements
    {
        public readonly string Insert, Update, Select, Delete;

        public Statements(Type row)
        {
            var table = TableOf(row);
            var numbered = DatabasePropertyCache.GetKeys(row).Select(p => p.Name).ToList();
            var given = DatabasePropertyCache.GetAllPropertyList(row).Select(p => p.Name).Except(numbered).ToList();
            var keys = " where "
                + Pairs([.. numbered, .. DatabasePropertyCache.GetExplicitKeys(row).Select(p => p.Name)], " and ");

            var columns = string.Join(", ", given.Select(Quoted));
            var values = string.Join(", ", given.Select(c => "@" + c));
            var updated = DatabasePropertyCache.GetSelectPropertyList(row).Select(p => p.Name).ToList();
            Insert = $"insert into {table} ({columns}) values ({values})"
                + (numbered.Count > 0 ? " returning " + numbered[0] : "");
            Update = $"update {table} set {Pairs(updated, ", ")}{keys}";
            Select = $"select * from {table}{keys}";
            Delete = $"delete from {table}{keys}";
        }

        static string Pairs(List<string> columns, string between) =>
            string.Join(between, columns.Select(c => $"{Quoted(c)}=@{c}"));
        static string Quoted(string column) => $"\"{column}\"";
    }
}
