namespace Velmora.Startup;

/// <summary>Signs in with an e-mail account, and asks for it when the device knows none.</summary>
public sealed class EmailLogin : LoginBehaviour
{
    protected override PlatformLoginBase Provider => PlatformLoginEmail.Instance;

    protected override void Begin()
    {
        if (Provider.IsLogined) Authenticate();
        else UIPopup_Email_Login.Open(onSignedIn: Authenticate);
    }
}
