using System.Net.Mail;
using System.Runtime.ExceptionServices;
using Dapper;

namespace Velmora.Server;

/// <summary>Signs players in by e-mail address.</summary>
sealed class EmailAccounts(GameServerCore core, Func<DateTime> clock)
{
    public const int LongestAddress = 254;
    const int ShortestPassword = 6;

    public enum Result { OK, SignInRefused, AddressTaken, WeakPassword, BadAddress, TooManyTries }

    /// <param name="UserID">Empty on failure, as is the session token, which is valid only on this device.</param>
    public readonly record struct Reply(Result Result, string UserID = "", string SessionToken = "");

    readonly SignInTries tries = new(clock);
    readonly PasswordHasher hasher = new();

    public async Task<Reply> Create(string deviceID, string email, string password)
    {
        if (!IsAddress(email)) return new(Result.BadAddress);
        if (password.Length < ShortestPassword) return new(Result.WeakPassword);
        var (salt, rounds, hash) = await hasher.Hash(password);
        var user = new DB_EmailUser
        {
            UserID = Secrets.NewText(), Email = email, Salt = salt, Iterations = rounds, RegDate = clock(), Hash = hash,
        };
        return await InStore(store =>
        {
            if (Find(store, email) is not null) return new(Result.AddressTaken);
            using (var connection = store.GetConnection(0)) TableRows.Insert(connection, user);
            return Begin(store, user, deviceID);
        });
    }

    static bool IsAddress(string email) =>
        email.Length <= LongestAddress
        && MailAddress.TryCreate(email, out var address) && address.Address == email && address.Host.Contains('.');

    /// <summary>Signs in. An unknown address and a wrong password give the same result in the same time.</summary>
    public async Task<Reply> SignIn(string deviceID, string email, string password)
    {
        if (!tries.Take(email)) return new(Result.TooManyTries);
        var user = await InStore(store => Find(store, email));
        bool matches = await hasher.Matches(password, user is null ? null : new(user.Salt, user.Iterations, user.Hash));
        if (user is null || !matches) return new(Result.SignInRefused);
        tries.Reset(email);
        return await InStore(store => Begin(store, user, deviceID));
    }

    public Task<Reply> Resume(string deviceID, string userID, string token) => InStore(store =>
    {
        if (FindSession(store, userID, Secrets.Hash(deviceID), token) is not { } session)
            return new Reply(Result.SignInRefused);
        session.LastUse = clock();
        using var connection = store.GetConnection(0);
        TableRows.Update(connection, session);
        return new(Result.OK);
    });

    public Task<Reply> SignOut(string deviceID, string userID, string token) => InStore(store =>
    {
        if (FindSession(store, userID, Secrets.Hash(deviceID), token) is not { } session)
            return new Reply(Result.SignInRefused);
        using var connection = store.GetConnection(0);
        TableRows.Delete(connection, session);
        return new(Result.OK);
    });

    /// <summary>The address that signs in to an account; empty if it has none.</summary>
    public static string AddressOf(SingleDBVelmora store, long account)
    {
        const string Query = """
            select u.Email from GdIdentity i join GdEmailUser u on u.UserID = i.AccountKey
            where i.AccountUID = @account and i.ChannelCode = @channel order by i.RegDate
            """;
        using var connection = store.GetConnection(0);
        return connection.QueryFirstOrDefault<string>(Query, new { account, channel = nameof(ELoginChannelCode.Email) })
            ?? "";
    }

    /// <summary>Whether the user has a session on that device.</summary>
    /// <param name="device">The hash of the device id.</param>
    public static bool IsSignedIn(SingleDBVelmora store, string userID, string device) =>
        FindSession(store, userID, device) is not null;

    Reply Begin(SingleDBVelmora store, DB_EmailUser user, string deviceID)
    {
        var token = Secrets.NewText();
        using var connection = store.GetConnection(0);
        var session = new DB_EmailSession
        {
            UserID = user.UserID, DeviceKey = Secrets.Hash(deviceID), TokenHash = Secrets.Hash(token),
            LastUse = clock(),
        };
        connection.MergeSP(session, "");
        return new(Result.OK, user.UserID, token);
    }

    static DB_EmailUser? Find(SingleDBVelmora store, string email)
    {
        using var connection = store.GetConnection(0);
        return connection.QueryFirstOrDefault<DB_EmailUser>(
            "select * from GdEmailUser where Email=@email", new { email });
    }

    static DB_EmailSession? FindSession(SingleDBVelmora store, string userID, string device, string? token = null)
    {
        using var connection = store.GetConnection(0);
        const string Query = "select * from GdEmailSession where UserID=@userID and DeviceKey=@device";
        var session = connection.QueryFirstOrDefault<DB_EmailSession>(Query, new { userID, device });
        return token is null || (session is not null && Secrets.AreEqual(session.TokenHash, Secrets.Hash(token)))
            ? session
            : null;
    }

    /// <summary>Runs a transaction on the server's thread, the only one that may use the store.</summary>
    Task<T> InStore<T>(Func<SingleDBVelmora, T> what) => core.Ask(() =>
    {
        var store = core.OpenDesk().World.Store;
        using var request = store.BeginRequest();
        var result = what(store);
        if (!request.Commit()) ExceptionDispatchInfo.Throw(request.Failure!);
        return result;
    });
}
