/*
 * Checks that a request is stored whole or not at all when its process dies. The test starts this
 * same assembly as a second program, whose Main writes requests in an endless loop and prints a
 * number after each commit. The test kills it at a random moment, then compares the store with the
 * last number printed. The store is kept between kills, so each new writer goes on from what the
 * last one left.
 */
using System.Diagnostics;
using Dapper;
using Velmora.Account;

namespace Velmora.Data.Tests;

public class StoreKillTests
{
    [Fact]
    public void A_killed_program_leaves_every_request_whole_or_absent()
    {
        using var temp = new TempStore();
        var folder = Path.GetDirectoryName(temp.Store.databaseFilePath)!;
        var random = new Random(1);
        for (int kill = 0; kill < 6; kill++)
        {
            string[] program = ["exec", typeof(StoreWriter).Assembly.Location, folder];
            var start = new ProcessStartInfo(Environment.ProcessPath!, program) { RedirectStandardOutput = true };
            using var writer = Process.Start(start)!;
            // Waiting for the first number makes sure that the account exists and one request is
            // through before the kill.
            long told = long.Parse(writer.StandardOutput.ReadLine()!);
            Thread.Sleep(random.Next(40));
            writer.Kill();
            writer.WaitForExit();
            // What follows the last line end may be half a number, so it is dropped: "12\n13\n1"
            // gives 13.
            foreach (var line in writer.StandardOutput.ReadToEnd().Split('\n')[..^1]) told = long.Parse(line);

            using var connection = temp.Store.GetConnection(0);
            var state = connection.QuerySingle<(long, long, long, long)>(StoreWriter.State);
            Assert.Equal((state.Item1, state.Item1, state.Item1, state.Item1), state);
            // One more than was told is right too: the kill may fall between the commit and the
            // printing.
            Assert.InRange(state.Item1, told, told + 1);
        }
    }
}

/// <summary>
/// Writes requests until it is killed. Each makes four places of the store count one further, and is told once it is
/// done.
/// </summary>
static class StoreWriter
{
    public const string State = """
        select
            (select AccountExp from GdAccount),
            (select count(*) from GdItem),
            (select max(ItemCount) from GdItem),
            (select AchieveCount from GdAchieve)
        """;

    static void Main(string[] args)
    {
        var store = new SingleDBVelmora(args[0]);
        using var context = new ThreadContext { Store = store }.Enter();
        ServerActionLogData.BeginActionLogData("write", default, 1, 1, 0, 0);
        // Null means that there is no account yet, so only the first writer inserts one.
        if (store.GetConnection(0).ExecuteScalar<long?>("select AccountExp from GdAccount") is not { } count)
        {
            count = 0;
            TableRows.Insert(store.GetConnection(0), new DB_Account { AccountUID = 1 });
        }
        while (true)
        {
            count++;
            using (var request = store.BeginRequest())
            {
                store.InsertItem(new() { AccountUID = 1, ItemCount = count });
                store.UpdateAchieve(new() { AccountUID = 1, AchieveCount = count });
                store.UpdateAccount(new() { AccountUID = 1, AccountExp = count });
                request.Commit();
            }
            Console.WriteLine(count);
        }
    }
}
