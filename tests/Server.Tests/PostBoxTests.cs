namespace Velmora.Server.Tests;

public sealed class PostBoxTests : IDisposable
{
    readonly TestServer server = new(allowCheats: true);

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_clock_that_jumps_ahead_and_back_brings_no_letter_to_everybody_twice()
    {
        var newYear = new DateTime(2027, 1, 1, 12, 0, 0, DateTimeKind.Utc);
        server.Now = newYear;
        var player = server.SignInNewPlayer();
        var letter = Assert.Single(Letters());
        player.Ask<POSTBOX_CLAIM_ACK>(new POSTBOX_CLAIM_REQ { uidPost = letter.PostUID }).Good();

        foreach (int day in (int[])[60, 1])
        {
            server.Now = newYear.AddDays(day);
            player.SignIn();
        }
        Assert.Empty(Letters());

        IEnumerable<DB_AccountPost> Letters() =>
            player.Copy.account.postBox.accountPosts.Where(post => post.SystemSendUID == 6);
    }
}
