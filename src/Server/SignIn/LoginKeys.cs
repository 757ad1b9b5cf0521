using Dapper;

namespace Velmora.Server;

/// <summary>The key that authenticates a client after sign-in. One for each account; it outlasts a restart.</summary>
static class LoginKeys
{
    /// <summary>Makes a new key, which invalidates the account's old one.</summary>
    public static long Issue(RequestScope my, long account, string deviceID)
    {
        long key = Secrets.NewNumber();
        using var connection = my.Store.GetConnection(0);
        var row = new DB_LoginKey
        {
            AccountUID = account, KeyHash = Secrets.Hash(key), DeviceKey = Secrets.Hash(deviceID), IssueDate = my.Now,
        };
        connection.MergeSP(row, "");
        return key;
    }

    public static bool Opens(SingleDBVelmora store, long key, long account) =>
        Find(store, "AccountUID=@account", new { account }) is { } known
        && Secrets.AreEqual(known.KeyHash, Secrets.Hash(key));

    /// <summary>The account to which a login key belongs; 0 for an unknown key.</summary>
    public static long AccountOf(SingleDBVelmora store, long key) =>
        Find(store, "KeyHash=@hash", new { hash = Secrets.Hash(key) })?.AccountUID ?? 0;

    /// <summary>The hashed id of the device on which the account last signed in.</summary>
    public static string? DeviceOf(SingleDBVelmora store, long account) =>
        Find(store, "AccountUID=@account", new { account })?.DeviceKey;

    static DB_LoginKey? Find(SingleDBVelmora store, string condition, object values)
    {
        using var connection = store.GetConnection(0);
        return connection.QueryFirstOrDefault<DB_LoginKey>("select * from GdLoginKey where " + condition, values);
    }
}
