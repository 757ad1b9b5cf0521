using Velmora.Startup;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>From the open party to the one that an e-mail address owns.</summary>
public sealed class PartySwitchTests : IDisposable
{
    readonly Runner player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void The_party_can_be_switched_after_more_than_a_day_in_the_game()
    {
        player.SkipGuide();
        RegisterAddress();

        // The address belongs to another party.
        player.ChangeStore("update GdIdentity set AccountUID = 4000 where ChannelCode = 'Email'");
        ClientSession.Instance.Send_LOGIN_REQ(ClientSession.Instance.LoginID!);
        player.PassTime(TimeSpan.FromHours(30));

        UISystem.Instance.Show("UIPopup_AccountLink");
        player.Press("btnEmail");
        player.Press("btnYes");
        player.Until(() => Game.data.AccountUID == 4000);
    }

    /// <summary>Links a new address to the guest's party.</summary>
    void RegisterAddress()
    {
        bool isLinked = false;
        PlatformLoginEmail.Instance.CreateEmailUser("anna@example.com", "secret", onError: null, _ =>
        {
            PlatformLoginBase email = PlatformLoginEmail.Instance;
            ClientSession.Instance.Send_ACCOUNT_LINK_REQ(email.externalLoginID, _ => isLinked = true);
        });
        player.Until(() => isLinked);
    }
}
