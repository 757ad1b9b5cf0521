/*
 * Times one store request from its beginning to its commit, on a new store in a temporary folder.
 * The account and its gold are inserted beforehand, outside the timing. Each run then changes both
 * and writes an item, an achievement and a daily quest.
 */
namespace Velmora.Benchmarks;

/// <summary>Measures what the account store costs.</summary>
static class StoreFigures
{
    /// <summary>Measures a request that changes five rows, such as a reward of a stage.</summary>
    public static Figure Request()
    {
        var folder = Directory.CreateTempSubdirectory("store").FullName;
        var store = new SingleDBVelmora(folder);
        using var context = new ThreadContext { Store = store }.Enter();
        var account = new DB_Account { AccountUID = 1001 };
        using (var connection = store.GetConnection(0)) TableRows.Insert(connection, account);
        ServerActionLogData.BeginActionLogData("start", default, account.AccountUID, 1, 0, 0);
        var gold = store.InsertItem(new() { AccountUID = account.AccountUID, ItemID = 10002 });

        double median = Figure.MedianTime(1000, () =>
        {
            using var request = store.BeginRequest();
            AssetChangeData.assetChangeData = new();
            ServerActionLogData.BeginActionLogData("request", default, account.AccountUID, 1, 0, 0);
            // Gold and account outlive the run, so their counts go on rising and each run has
            // changed values to write. The achievement takes its count from the gold just raised.
            gold.ItemCount++;
            account.AccountExp++;
            store.UpdateAccount(account);
            store.UpdateItem(gold, 1);
            store.InsertItem(new() { AccountUID = account.AccountUID, ItemID = 7, ItemCount = 1 });
            store.UpdateAchieve(
                new() { AccountUID = account.AccountUID, AchieveGroupID = 1, AchieveCount = gold.ItemCount });
            store.UpdateDailyQuest(new() { AccountUID = account.AccountUID, QuestID = 1, EventCount = 1 });
            // A failed commit ends the measurement, so that its time cannot pass for a figure.
            if (!request.Commit()) throw new InvalidOperationException("The request failed");
        });

        store.ResetDB();
        Directory.Delete(folder, true);
        return new("store.request", median, "ms");
    }
}
