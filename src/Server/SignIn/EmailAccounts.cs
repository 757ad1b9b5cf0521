/*
 * Creates e-mail users, checks their passwords and keeps their sessions, each for one user on one
 * device. Create and SignIn first take a turn with the hasher, do the slow password work outside
 * the store, and end in Begin, which hands out a session token. The client shows that token later
 * to Resume or SignOut. These four reach the store through InStore, one transaction at a time,
 * while the static AddressOf and IsSignedIn use the store that their caller passes in.
 */
using System.Net.Mail;
using System.Runtime.ExceptionServices;
using Dapper;
using Velmora.NetLink;

namespace Velmora.Server;

record Credentials(string DeviceID, string Email, string Password);
/// <summary>
/// Holds the token in plain text, as the client shows it; the store has only its hash.
/// </summary>
record EmailSession(string DeviceID, string UserID, string SessionToken);

/// <summary>Signs players in by e-mail address.</summary>
sealed class EmailAccounts(GameServerCore core, Func<DateTime> clock)
{
    public const int LongestAddress = 254;
    const int ShortestPassword = 6;

    /// <summary>
    /// SignInRefused also answers Resume and SignOut when no session fits, without telling whether
    /// user, device or token was wrong.
    /// </summary>
    public enum Result { OK, SignInRefused, AddressTaken, WeakPassword, BadAddress, TooManyTries }

    /// <param name="UserID">Empty on failure, as is the session token, which is valid only on this device.</param>
    public readonly record struct Reply(Result Result, string UserID = "", string SessionToken = "");

    readonly SignInTries tries = new(clock);
    readonly PasswordHasher hasher = new();

    /// <summary>The turns of remote networks with the hasher. A whole class can wait for its own.</summary>
    readonly Turns turns = new(atOnce: 2, new Quota(each: 40, inAll: 1000));

    public async Task<Reply> Create(Caller caller, Credentials given)
    {
        var (deviceID, email, password) = given;
        // The cheap checks come first, so that a malformed address or a short password costs
        // neither a turn nor a hash.
        if (!IsAddress(email)) return new(Result.BadAddress);
        if (password.Length < ShortestPassword) return new(Result.WeakPassword);
        using var turn = await turns.Take(caller.From, caller.HasGone);
        Refusal.Unless(core.NewAccounts.TryUse(caller.From), No.Crowd);
        var (salt, rounds, hash) = await hasher.Hash(password, caller.HasGone);
        var user = new DB_EmailUser
        {
            UserID = Secrets.NewText(), Email = email, Salt = salt, Iterations = rounds, RegDate = clock(), Hash = hash,
        };
        return await InStore(caller, store =>
        {
            // Looking and inserting share one transaction on the server's thread. Of two requests
            // that create the same address at once, the second therefore finds the first one's row
            // and gets AddressTaken.
            if (Find(store, email) is not null) return new(Result.AddressTaken);
            using (var connection = store.GetConnection(0)) TableRows.Insert(connection, user);
            return Begin(store, user, deviceID);
        });
    }

    /// <summary>
    /// TryCreate also accepts a display name in front of the address. The parsed address then
    /// differs from the input, so the comparison refuses it. A host without a dot, such as
    /// localhost, fails too.
    /// </summary>
    static bool IsAddress(string email) =>
        email.Length <= LongestAddress
        && MailAddress.TryCreate(email, out var address) && address.Address == email && address.Host.Contains('.');

    /// <summary>Signs in. An unknown address and a wrong password give the same result in the same time.</summary>
    public async Task<Reply> SignIn(Caller caller, Credentials given)
    {
        var (deviceID, email, password) = given;
        if (!IsAddress(email)) return new(Result.BadAddress);
        using var turn = await turns.Take(caller.From, caller.HasGone);
        // The try is taken before the password is checked, so that guesses sent together can't all
        // start before one is counted. A wrong password leaves it used, an exception gives it
        // back, and a success resets the count.
        if (!tries.Take(email, caller.From)) return new(Result.TooManyTries);
        DB_EmailUser? user;
        try { user = await FindWithPassword(caller, email, password); }
        catch
        {
            // Whoever hangs up while he waits has guessed nothing, and neither has a player whom the store lets down.
            tries.GiveBack(email, caller.From);
            throw;
        }
        if (user is null) return new(Result.SignInRefused);
        tries.Reset(email, caller.From);
        return await InStore(caller, store => Begin(store, user, deviceID));
    }

    async Task<DB_EmailUser?> FindWithPassword(Caller caller, string email, string password)
    {
        var user = await InStore(caller, store => Find(store, email));
        var stored = user is null ? null : new PasswordHash(user.Salt, user.Iterations, user.Hash);
        // An unknown address goes through the hasher too, with null as the stored hash. Returning
        // early would reveal by the shorter time that nobody has this address.
        return await hasher.Matches(password, stored, caller.HasGone) ? user : null;
    }

    public Task<Reply> Resume(Caller caller, EmailSession shown) => InStore(caller, store =>
    {
        if (FindSession(store, shown.UserID, Secrets.Hash(shown.DeviceID), shown.SessionToken) is not { } session)
            return new Reply(Result.SignInRefused);
        // Only the time of last use changes; the client goes on with the same token.
        session.LastUse = clock();
        using var connection = store.GetConnection(0);
        TableRows.Update(connection, session);
        return new(Result.OK);
    });

    public Task<Reply> SignOut(Caller caller, EmailSession shown) => InStore(caller, store =>
    {
        if (FindSession(store, shown.UserID, Secrets.Hash(shown.DeviceID), shown.SessionToken) is not { } session)
            return new Reply(Result.SignInRefused);
        using var connection = store.GetConnection(0);
        // Ends the session on this device alone. Signing out again with the same token gives
        // SignInRefused, as the row is gone.
        TableRows.Delete(connection, session);
        return new(Result.OK);
    });

    /// <summary>The address that signs in to an account; empty if it has none.</summary>
    public static string AddressOf(SingleDBVelmora store, long account)
    {
        // The join works because an e-mail identity's AccountKey is the UserID in plain text,
        // while a guest's is a hash. If the account has several e-mail identities, the one
        // registered first counts.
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
        // The plain token leaves only in this reply. Since the row holds just its hash, a client
        // that loses the token has to sign in again.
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

    /// <summary>
    /// Without a token, a row for the user and device is enough, as IsSignedIn needs it; with one,
    /// its hash must match the row's as well. The device must come already hashed.
    /// </summary>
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
    async Task<T> InStore<T>(Caller caller, Func<SingleDBVelmora, T> what)
    {
        using var turn = await core.Turns.Take(caller.From, caller.HasGone);
        return await core.Ask(() =>
        {
            var store = core.OpenDesk().World.Store;
            using var request = store.BeginRequest();
            var result = what(store);
            // A failed commit throws its cause with the stack trace kept, instead of returning the
            // result. Otherwise a client could receive a token whose session was never stored.
            if (!request.Commit()) ExceptionDispatchInfo.Throw(request.Failure!);
            return result;
        });
    }
}
