namespace Velmora.Startup;

/// <summary>Signs in with the device id alone.</summary>
public sealed class GuestLogin : LoginBehaviour
{
    protected override PlatformLoginBase Provider => PlatformLoginGuest.Instance;
}
