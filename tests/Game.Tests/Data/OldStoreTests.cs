using System.Data;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Velmora.Data.Tests;

/// <summary>
/// Players' stores outlive releases. The file is the store of a bot that played release 1.0.0 for two days.
/// </summary>
public class OldStoreTests
{
    [Theory]
    [MemberData(nameof(RecordTests.Stored), MemberType = typeof(RecordTests))]
    public void Todays_records_read_and_write_the_store_of_an_earlier_release(Type record) => CheckRows(record);

    // Columns of all types, as if they had come after that release.
    [Theory]
    [InlineData(typeof(DB_Item), "EquipSlot", "ItemGrade", "ItemGradeAbility", "ServerUpdateDate")]
    [InlineData(typeof(DB_Character), "IsOpen", "CharacterExp")]
    [InlineData(typeof(DB_CharacterWorldClear), "BestClearTime")]
    [InlineData(typeof(DB_EmailUser), "Salt")]
    public void A_column_that_is_new_has_its_default_in_old_rows(Type record, params string[] columns) =>
        CheckRows(record, columns);

    /// <summary>
    /// Reads the rows from the old file as it is, and then from the store that opens it: they must be the same. What
    /// the file lacks has its default in both.
    /// </summary>
    static void CheckRows(Type record, params string[] lacking)
    {
        using var temp = new TempStore("Store-1.0.0.sqlite");
        var table = TableRows.TableOf(record);
        List<object> old;
        using (var file = new SqliteConnection($"Data Source={temp.Store.databaseFilePath};Pooling=False"))
        {
            // A table that has come since holds nothing old.
            if (file.Query("select 1 from sqlite_schema where name=@table", new { table }).AsList() is []) return;
            foreach (var column in lacking) file.Execute($"alter table {table} drop column {column}");
            old = [.. RowsIn(file)];
        }

        using var connection = temp.Store.GetConnection(0);
        var added = Activator.CreateInstance(record)!;
        foreach (var row in RowsIn(connection).Append(added)) Assert.True(connection.MergeSP(row, ""));
        Assert.Equal(TextOf(old.Append(added)), TextOf(RowsIn(connection)));

        IEnumerable<object> RowsIn(IDbConnection store) => store.Query(record, $"select * from {table}");
    }

    /// <summary>A line for each row. New records don't say that their times are UTC; stored ones do.</summary>
    static string TextOf(IEnumerable<object> rows) =>
        string.Join('\n', rows.Select(row => Json.Write(row)).Order()).Replace("Z\"", "\"");
}
