using Dapper;

namespace Velmora.Server;

/// <summary>The keys by which players go on playing after they have signed in: one for each account, also over a restart of the server.</summary>
static class LoginKeys
{
    /// <summary>From now on no earlier key of the account opens anything.</summary>
    public static long Issue(RequestScope my, long account, string deviceID)
    {
        long key = Secrets.NewNumber();
        using var connection = my.Store.GetConnection(0);
        connection.MergeSP(new DB_LoginKey { AccountUID = account, KeyHash = Secrets.Hash(key), DeviceKey = Secrets.Hash(deviceID), IssueDate = my.Now }, "");
        return key;
    }

    public static bool Opens(SingleDBVelmora store, long key, long account) => Find(store, "AccountUID=@account", new { account }) is { } known && Secrets.AreEqual(known.KeyHash, Secrets.Hash(key));

    /// <summary>0 for a key that opens nothing.</summary>
    public static long AccountOf(SingleDBVelmora store, long key) => Find(store, "KeyHash=@hash", new { hash = Secrets.Hash(key) })?.AccountUID ?? 0;

    /// <summary>The hash of the id of the device on which the account was signed in to last.</summary>
    public static string? DeviceOf(SingleDBVelmora store, long account) => Find(store, "AccountUID=@account", new { account })?.DeviceKey;

    static DB_LoginKey? Find(SingleDBVelmora store, string condition, object values)
    {
        using var connection = store.GetConnection(0);
        return connection.QueryFirstOrDefault<DB_LoginKey>("select * from GdLoginKey where " + condition, values);
    }
}
