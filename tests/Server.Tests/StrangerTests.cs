/*
 * Calls the server's account endpoint and entry connection in-process, with the caller's network
 * and hang-up token passed in by hand, to check that limits met by one network leave another
 * alone. Ask sends one account request and returns its Result text; the tests run such requests in
 * turn or many at once and count the outcomes. Tests that expect a sign-in to succeed create the
 * account first. xUnit builds a new instance for each test, so each has its own server and its own
 * limits.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text.Json;
using Velmora.NetLink;

namespace Velmora.Server.Tests;

/// <summary>What one busy stranger can spoil for players who are elsewhere: nothing.</summary>
public sealed class StrangerTests : IDisposable
{
    const string Address = "me@home.example", Password = "secret";

    static readonly RemoteNetwork home = new(IPAddress.Parse("192.0.2.1"));
    static readonly RemoteNetwork stranger = new(IPAddress.Parse("203.0.113.7"));

    readonly TestServer server = new();

    public void Dispose() => server.Dispose();

    async Task<string> Ask(
        string what, RemoteNetwork from, string email = Address, string password = Password,
        CancellationToken hasGone = default)
    {
        var body = JsonSerializer.SerializeToUtf8Bytes(new { DeviceID = "", Email = email, Password = password });
        var answer = await server.Core.AppInfo.Answer("POST", $"/Account/{what}", "", body, new(from, hasGone));
        return JsonDocument.Parse(answer.Body).RootElement.GetProperty("Result").GetString()!;
    }

    [Fact]
    public async Task Who_guesses_passwords_locks_out_only_himself()
    {
        await Ask("Create", home);
        for (int i = 0; i < 5; i++) Assert.Equal("SignInRefused", await Ask("SignIn", stranger, password: "wrong"));
        // The sixth try is refused although its password is right. Home then gets into the same
        // account, so the lock hangs on the network and not on the account.
        Assert.Equal("TooManyTries", await Ask("SignIn", stranger));
        Assert.Equal("OK", await Ask("SignIn", home));
    }

    [Fact]
    public async Task A_player_waits_for_his_own_turn_and_not_for_a_strangers_flood()
    {
        await Ask("Create", home);
        // ToList starts all 60 requests before home asks. 20 are turned away and 40 wait, so the
        // range below allows at most 20 of the waiting ones to be answered before home: 60 - 20 -
        // 20 = 20 still open.
        var flood = Enumerable.Range(0, 60).Select(i => Ask("SignIn", stranger, $"{i}@nowhere.example")).ToList();
        Assert.Equal("OK", await Ask("SignIn", home));
        Assert.InRange(flood.Count(one => !one.IsCompleted), 20, 40);
        Assert.Equal(20, (await Task.WhenAll(flood)).Count(result => result == "Server:Busy"));
    }

    [Fact]
    public async Task Who_hangs_up_while_he_waits_has_not_tried_and_costs_nothing()
    {
        await Ask("Create", home);
        using var impatience = new CancellationTokenSource();
        var tries = Enumerable.Range(0, 30).Select(_ => Ask("SignIn", home, hasGone: impatience.Token)).ToList();
        impatience.Cancel();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => Task.WhenAll(tries));
        // WhenAll ends only when every try has ended, so this count is final. Two at most may have
        // got through before the cancel.
        Assert.InRange(tries.Count(one => one.IsCompletedSuccessfully), 0, 2);
        Assert.Equal("OK", await Ask("SignIn", home));
    }

    [Fact]
    public void One_network_makes_new_accounts_for_a_school_but_not_for_ever()
    {
        CONNECT_ACK Come(RemoteNetwork from, string device = "") =>
            new TestClient(server) { From = from, DeviceID = device.PadLeft(32, '0') }.Connect();

        // Padding gives each number a 32-character device ID of its own. Device 100 comes back
        // after the limit is reached, so only unknown devices are turned away.
        for (int i = 1; i <= 100; i++) Come(stranger, $"{i}").Good();
        Assert.Equal("Server:Crowd", Come(stranger, "one more").errorDesc);
        Come(stranger, "100").Good();
        Come(home, "a friend").Good();
    }

    [Fact]
    public async Task The_log_tells_where_a_guesser_is_but_not_each_time_nor_what_he_typed()
    {
        var log = new ConcurrentQueue<string>();
        void Note(LogEntry entry) => log.Enqueue(entry.Message);
        Log.Written += Note;
        for (int i = 0; i < 2000; i++) await Ask("SignIn", stranger, "no address");
        await Ask("SignIn", home, password: "wrong");
        Log.Written -= Note;

        // At most about one in four of the 2000 equal refusals is written, yet the single one from
        // the other network must still appear.
        Assert.InRange(log.Count(line => line == "/Account/SignIn refused: BadAddress [203.0.113.7]"), 500, 600);
        Assert.Contains("/Account/SignIn refused: SignInRefused [192.0.2.1]", log);
        Assert.DoesNotContain(log, line => line.Contains("no address") || line.Contains(Address));
    }

    // Anybody can have a whole /48 of IPv6 addresses for nothing.
    [Theory]
    [InlineData("203.0.113.7", "::ffff:203.0.113.7", "203.0.113.7")]
    [InlineData("2001:db8:7:1::1", "2001:db8:7:ffff:9:9:9:9", "2001:db8:7::/48")]
    public void Addresses_that_one_customer_can_choose_from_count_as_one(string one, string other, string name)
    {
        // An IPv4 address in its IPv6 form equals the plain one. Of an IPv6 address only the first
        // three groups, 48 bits, decide.
        var network = new RemoteNetwork(IPAddress.Parse(one));
        Assert.Equal(network, new(IPAddress.Parse(other)));
        Assert.NotEqual(network, home);
        Assert.Equal(name, network.ToString());
    }
}
