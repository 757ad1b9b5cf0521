/*
 * Checks that signing in by e-mail over a plain http address ends with an error and sends nothing,
 * and that a guest can sign out without the account service.
 */
namespace Velmora.Startup.Tests;

public sealed class EmailTests
{
    [Fact]
    public void A_password_never_travels_in_the_open_and_the_player_gets_his_answer()
    {
        using var screen = new TitleScreen();
        bool isSent = false;
        // Stands in for the network and notes whether anything was sent.
        WebRoutes.Add("http", (_, _) =>
        {
            isSent = true;
            return Task.FromResult(new WebAnswer(200, "{}"));
        });
        try
        {
            ZURAdminSetting.Instance!.settings.appInfoAddress = "http://accounts.example.com/";
            var error = "";
            PlatformLoginEmail.Instance.SignInWithEmailAndPassword(
                "anna@example.com", "secret", name => error = name, null);
            screen.Until(() => error != "");
            Assert.False(isSent);
        }
        finally { WebRoutes.Remove("http"); }
    }

    [Fact]
    public void A_guest_leaves_without_asking_the_account_service()
    {
        using var screen = new TitleScreen();
        // An address nobody answers: had the service been asked, there would be no reply to wait
        // for.
        ZURAdminSetting.Instance!.settings.appInfoAddress = "nobody://";
        bool hasLeft = false;
        PlatformLoginEmail.Instance.SignOut(() => hasLeft = true);
        // No step is made in between, so SignOut has to call back before it returns.
        Assert.True(hasLeft);
    }
}
