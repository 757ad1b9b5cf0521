/*
 * Checks that FileTroubles names the cause of a failure from the exception alone. Each test case
 * looks up its action in causes, which provokes the failure on a file in a folder of its own,
 * through OpenAlone or Fill. Dispose then deletes the folder, so nothing may keep the file open.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Velmora.Data.Tests;

public sealed class FileTroubleTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("trouble").FullName;

    string Place => Path.Combine(folder, "file");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    // Each is brought about for real, since the numbers of errors are the system's own.
    static readonly Dictionary<FileTrouble, Action<FileTroubleTests>> causes = new()
    {
        [FileTrouble.InUse] = my =>
        {
            // The first handle must still be open when the second is asked for.
            using var first = my.OpenAlone();
            my.OpenAlone();
        },
        [FileTrouble.Damaged] = my =>
        {
            File.WriteAllText(my.Place, new('?', 5000));
            my.Fill("select 1");
        },
        [FileTrouble.DiskFull] = my => my.Fill("pragma max_page_count=3"),
        [FileTrouble.Forbidden] = my => my.Fill("pragma query_only=1"),
        [FileTrouble.Unknown] = my => my.Fill("something else"),
    };

    public static TheoryData<FileTrouble> Troubles => [.. causes.Keys];

    [Theory]
    [MemberData(nameof(Troubles))]
    public void A_failure_is_known_by_its_cause(FileTrouble trouble)
    {
        var failure = Record.Exception(() => causes[trouble](this));
        Assert.Equal(trouble, FileTroubles.Of(failure!));
    }

    [Fact]
    public void A_full_disk_is_known_by_plain_files_too()
    {
        // On Linux every write to this device fails for want of space. Systems without it skip the
        // check.
        const string FullDisk = "/dev/full";
        if (!File.Exists(FullDisk)) return;
        var failure = Record.Exception(() => File.WriteAllText(FullDisk, "a word"));
        Assert.Equal(FileTrouble.DiskFull, FileTroubles.Of(failure!));
    }

    FileStream OpenAlone() => new(Place, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);

    void Fill(string condition)
    {
        using var connection = new SqliteConnection($"Data Source={Place};Pooling=false");
        connection.Open();
        connection.Execute(condition);
        connection.Execute("create table T as select zeroblob(50000) X");
    }
}
