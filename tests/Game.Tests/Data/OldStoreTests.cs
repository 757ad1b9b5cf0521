using System.Data;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Velmora.Data.Tests;

/// <summary>
/// Players' stores outlive releases. Each file is the store of a bot that played for two days: one with release 1.0.0,
/// the next when stores had learnt names and invite numbers, the latest when they kept the seasons of a clock ahead.
/// After a change of records add one: its namesake in Server.Tests tells how.
/// </summary>
public class OldStoreTests
{
    const string First = "Store-1.0.0.sqlite", WithNames = "Store-1.0.0-names.sqlite",
        Latest = "Store-1.0.0-seasons.sqlite";

    [Fact]
    public void Columns_keep_their_names()
    {
        // The ranking is no record, and IsNew has never held anything.
        const string Query = """
            select t.name || '.' || c.name from sqlite_schema t join pragma_table_info(t.name) c
            where t.type='table' and t.name not in ('sqlite_sequence', 'GdRankPlace', 'GdRankCount') and c.name<>'IsNew'
            """;
        var today =
            from record in RecordTests.Records
            from column in DatabasePropertyCache.GetAllPropertyList(record)
            select $"{TableRows.TableOf(record)}.{column.Name}";
        using var temp = new TempStore(Latest);
        using var store = Open(temp);
        var lost = string.Join(", ", store.Query<string>(Query).Except(today));
        Assert.True(lost == "", $"Players would lose what their stores hold as {lost}. However odd, these names stay.");
    }

    [Theory]
    [MemberData(nameof(RecordTests.Stored), MemberType = typeof(RecordTests))]
    public void Todays_records_read_and_write_the_stores_of_earlier_releases(Type record)
    {
        CheckRows(First, record);
        CheckRows(WithNames, record);
        CheckRows(Latest, record);
    }

    // Columns of all types, as if they had come after that release.
    [Theory]
    [InlineData(typeof(DB_Item), "EquipSlot", "ItemGrade", "ItemGradeAbility", "ServerUpdateDate")]
    [InlineData(typeof(DB_Character), "IsOpen", "CharacterExp")]
    [InlineData(typeof(DB_CharacterWorldClear), "BestClearTime")]
    [InlineData(typeof(DB_EmailUser), "Salt")]
    public void A_column_that_is_new_has_its_default_in_old_rows(Type record, params string[] columns) =>
        CheckRows(First, record, columns);

    /// <summary>
    /// Reads the rows from the old file as it is, and then from the store that opens it: they must be the same. What
    /// the file lacks has its default in both.
    /// </summary>
    static void CheckRows(string file, Type record, params string[] lacking)
    {
        using var temp = new TempStore(file);
        var table = TableRows.TableOf(record);
        List<object> old;
        using (var store = Open(temp))
        {
            // A table that has come since holds nothing old.
            if (store.Query("select 1 from sqlite_schema where name=@table", new { table }).AsList() is []) return;
            foreach (var column in lacking) store.Execute($"alter table {table} drop column {column}");
            old = [.. RowsIn(store)];
        }

        using var connection = temp.Store.GetConnection(0);
        var added = Activator.CreateInstance(record)!;
        foreach (var row in RowsIn(connection).Append(added)) TempStore.Merge(connection, row);
        Assert.Equal(TextOf(old.Append(added)), TextOf(RowsIn(connection)));

        IEnumerable<object> RowsIn(IDbConnection store) => store.Query(record, $"select * from {table}");
    }

    /// <summary>Opens the file as it is, without what today's store would add to it.</summary>
    static SqliteConnection Open(TempStore temp) => new($"Data Source={temp.Store.databaseFilePath};Pooling=False");

    /// <summary>A line for each row. New records don't say that their times are UTC; stored ones do.</summary>
    static string TextOf(IEnumerable<object> rows) =>
        string.Join('\n', rows.Select(row => Json.Write(row)).Order()).Replace("Z\"", "\"");
}
