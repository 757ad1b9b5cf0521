using System.Collections.Concurrent;
using System.Reflection;

namespace Velmora.Data;

/// <summary>
/// The columns of each record class, by role. Every property with a public getter and setter is a column.
/// </summary>
public static class DatabasePropertyCache
{
    static readonly ConcurrentDictionary<Type, Cache> dicCache = new();

    /// <summary>The auto-increment keys.</summary>
    public static IReadOnlyList<PropertyInfo> GetKeys(Type row) => Of(row).DBKey;

    /// <summary>The keys that the program sets.</summary>
    public static IReadOnlyList<PropertyInfo> GetExplicitKeys(Type row) => Of(row).ExplicitKey;

    /// <summary>All columns but the keys.</summary>
    public static IReadOnlyList<PropertyInfo> GetSelectPropertyList(Type row) => Of(row).Select;

    /// <summary>The columns that an update procedure writes.</summary>
    public static IReadOnlyList<PropertyInfo> GetUpdatablePropertyList(Type row) => Of(row).Updatable;

    /// <summary>The columns that only an insert procedure writes.</summary>
    public static IReadOnlyList<PropertyInfo> GetImmutablePropertyList(Type row) => Of(row).Immutable;

    public static IReadOnlyList<PropertyInfo> GetAllPropertyList(Type row) => Of(row).All;

    /// <summary>The columns that the action log includes.</summary>
    public static IReadOnlyList<PropertyInfo> GetLogs(Type row) => Of(row).Log;

    /// <summary>
    /// Copies all but the keys between two rows of one class; rows of different classes stay as they are.
    /// </summary>
    public static void CopyMappedProperties(object target, object source)
    {
        if (target.GetType() == source.GetType()) Copy(GetSelectPropertyList(source.GetType()), target, source);
    }

    /// <summary>Copies every column of a record into a log row that derives from its class.</summary>
    public static void CopyLogProperties(object dest, object src) => Copy(GetAllPropertyList(src.GetType()), dest, src);

    static void Copy(IReadOnlyList<PropertyInfo> columns, object target, object source)
    {
        foreach (var column in columns) column.SetValue(target, column.GetValue(source));
    }

    static Cache Of(Type row) => dicCache.GetOrAdd(row, static r => new Cache(r));

    sealed class Cache
    {
        public readonly List<PropertyInfo> DBKey = [], ExplicitKey = [], Select = [], Updatable = [], Immutable = [],
            All = [], Log = [];

        public Cache(Type row)
        {
            foreach (var p in row.GetProperties(BindingFlags.Instance | BindingFlags.Public))
                if (p.GetGetMethod() is not null && p.GetSetMethod() is not null && !Is<ComputedAttribute>(p)) Sort(p);
        }

        void Sort(PropertyInfo column)
        {
            bool isKey = Is<KeyAttribute>(column), isExplicit = Is<ExplicitKeyAttribute>(column);
            bool isReadOnly = Is<DBReadOnlyAttribute>(column), isImmutable = Is<DBImmutableAttribute>(column);

            All.Add(column);
            if (isKey) DBKey.Add(column);
            if (isExplicit) ExplicitKey.Add(column);
            if (!isKey && !isExplicit) Select.Add(column);
            if (!isKey && !isExplicit && !isReadOnly && !isImmutable) Updatable.Add(column);
            if (isImmutable) Immutable.Add(column);
            if (column.GetCustomAttribute<DBLogAttribute>()?.logEnable ?? !isReadOnly) Log.Add(column);
        }

        static bool Is<TMark>(PropertyInfo property) where TMark : Attribute => property.IsDefined(typeof(TMark));
    }
}
