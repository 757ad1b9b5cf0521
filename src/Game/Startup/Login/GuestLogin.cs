namespace Velmora.Startup;

/// <summary>Plays at once, known by the device.</summary>
public sealed class GuestLogin : LoginBehaviour
{
    protected override PlatformLoginBase Provider => PlatformLoginGuest.Instance;
}
