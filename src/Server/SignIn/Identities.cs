using Dapper;

namespace Velmora.Server;

/// <summary>Who may play which account. An account can have several identities, and never loses one.</summary>
static class Identities
{
    const int ShortestDeviceID = 32;
    const long FirstAccount = 1001;

    /// <summary>A name alone proves nothing: a guest has to know the secret id of his device, others have to be signed in on it.</summary>
    public static bool IsProven(SingleDBVelmora store, ExternalLoginID id, string deviceID) =>
        deviceID.Length >= ShortestDeviceID && IsProvenFor(store, id, Secrets.Hash(deviceID));

    /// <param name="device">The hash of its id.</param>
    public static bool IsProvenFor(SingleDBVelmora store, ExternalLoginID id, string device) => id.ChannelCode switch
    {
        ELoginChannelCode.Guest => Secrets.AreEqual(Secrets.Hash(id.AccountID), device),
        ELoginChannelCode.Email => EmailAccounts.IsSignedIn(store, id.AccountID, device),
        _ => false,
    };

    public static DB_Identity? Find(SingleDBVelmora store, ExternalLoginID id)
    {
        using var connection = store.GetConnection(0);
        return connection.QueryFirstOrDefault<DB_Identity>("select * from GdIdentity where ChannelCode=@Channel and AccountKey=@Key", new { Channel = id.ChannelCode.ToString(), Key = KeyOf(id) });
    }

    /// <summary>The identity's account. Who comes for the first time gets the number of a new one.</summary>
    public static long FindOrReserveAccount(RequestScope my, ExternalLoginID id)
    {
        if (Find(my.Store, id) is { } known) return known.AccountUID;
        using var connection = my.Store.GetConnection(0);
        long account = Math.Max(FirstAccount, connection.ExecuteScalar<long>("select coalesce(max(AccountUID), 0) + 1 from GdIdentity"));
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

    /// <summary>0 for an account that nobody has played yet.</summary>
    public static long ExpOf(SingleDBVelmora store, long account)
    {
        using var connection = store.GetConnection(0);
        return connection.ExecuteScalar<long?>("select AccountExp from GdAccount where AccountUID=@account", new { account }) ?? 0;
    }

    static string KeyOf(ExternalLoginID id) => id.ChannelCode == ELoginChannelCode.Guest ? Secrets.Hash(id.AccountID) : id.AccountID;
}
