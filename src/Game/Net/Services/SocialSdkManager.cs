namespace Velmora.Net;

/// <summary>Starts the kit of a social network with the game. There is none, so nothing has to be waited for.</summary>
public sealed class SocialSdkManager : MonoSingleton<SocialSdkManager>
{
    /// <summary>Is told what to call when it is ready.</summary>
    public static Action<Action> Sdk { get; set; } = static ready => ready();

    protected override void OnStarted() => Sdk(static () => { });
}
