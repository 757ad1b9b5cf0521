using System.Data.Common;
using Dapper;

namespace Velmora.Server;

/// <summary>Maps sign-in identities to accounts. An account can have several, and never loses one.</summary>
static class Identities
{
    const int ShortestDeviceID = 32;
    const long FirstAccount = 1001;

    /// <summary>
    /// Whether the identity is proven: a guest's by the secret device id, an e-mail user's by a session on the device.
    /// </summary>
    public static bool IsProven(SingleDBVelmora store, ExternalLoginID id, string deviceID) =>
        deviceID.Length >= ShortestDeviceID && IsProvenFor(store, id, Secrets.Hash(deviceID));

    /// <param name="device">The hash of the device id.</param>
    public static bool IsProvenFor(SingleDBVelmora store, ExternalLoginID id, string device) => id.ChannelCode switch
    {
        ELoginChannelCode.Guest => Secrets.AreEqual(Secrets.Hash(id.AccountID), device),
        ELoginChannelCode.Email => EmailAccounts.IsSignedIn(store, id.AccountID, device),
        _ => false,
    };

    public static DB_Identity? Find(SingleDBVelmora store, ExternalLoginID id)
    {
        using var connection = store.GetConnection(0);
        return Find(connection, id);
    }

    static DB_Identity? Find(DbConnection connection, ExternalLoginID id)
    {
        const string Query = "select * from GdIdentity where ChannelCode=@channel and AccountKey=@key";
        var values = new { channel = id.ChannelCode.ToString(), key = KeyOf(id) };
        return connection.QueryFirstOrDefault<DB_Identity>(Query, values);
    }

    /// <summary>
    /// Whether the store still knows a returning player. The store is neither changed nor kept open, so that
    /// a copy can be put in its place.
    /// </summary>
    public static bool HasAccount(SingleDBVelmora store, ExternalLoginID id)
    {
        using var connection = store.OpenToLook();
        return connection is not null && Find(connection, id) is not null;
    }

    /// <summary>The identity's account number. A new identity gets the next free one.</summary>
    public static long FindOrReserveAccount(RequestScope my, ExternalLoginID id)
    {
        if (Find(my.Store, id) is { } known) return known.AccountUID;
        Refusal.Unless(my.Desk.NewAccounts.TryUse(my.Connection.From), No.Crowd);
        using var connection = my.Store.GetConnection(0);
        long account = Math.Max(
            FirstAccount, connection.ExecuteScalar<long>("select coalesce(max(AccountUID), 0) + 1 from GdIdentity"));
        Add(my, id, account);
        return account;
    }

    public static void Add(RequestScope my, ExternalLoginID id, long account)
    {
        using var connection = my.Store.GetConnection(0);
        TableRows.Insert(connection, new DB_Identity
        {
            ChannelCode = id.ChannelCode.ToString(),
            AccountKey = KeyOf(id),
            AccountUID = account,
            Email = id.Email.Length <= EmailAccounts.LongestAddress ? id.Email : "",
            RegDate = my.Now,
        });
    }

    /// <summary>The account's experience; 0 for one that nobody has played yet.</summary>
    public static long ExpOf(SingleDBVelmora store, long account)
    {
        using var connection = store.GetConnection(0);
        return connection.ExecuteScalar<long?>(
            "select AccountExp from GdAccount where AccountUID=@account", new { account }) ?? 0;
    }

    static string KeyOf(ExternalLoginID id) =>
        id.ChannelCode == ELoginChannelCode.Guest ? Secrets.Hash(id.AccountID) : id.AccountID;
}
