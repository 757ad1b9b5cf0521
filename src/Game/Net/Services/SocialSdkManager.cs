namespace Velmora.Net;

/// <summary>Initialises a social network's SDK. None is built in, so it is ready at once.</summary>
public sealed class SocialSdkManager : MonoSingleton<SocialSdkManager>
{
    /// <summary>Starts the SDK, and calls the given action when it is ready.</summary>
    public static Action<Action> Sdk { get; } = static ready => ready();

    protected override void OnStarted() => Sdk(static () => { });
}
