namespace Velmora.Net;

/// <summary>Starts the services around the game, once it is sure that they can run.</summary>
public sealed class CloudServicesManager : MonoSingleton<CloudServicesManager>
{
    /// <summary>Looks whether the services can run here, and gives the reason when they can't. Our own need nothing.</summary>
    public static Func<Task<string>> CheckDependencies { get; set; } = static () => Task.FromResult("");

    protected override void OnStarted() => Run(StartServices());

    static IEnumerator<Wait?> StartServices()
    {
        var check = CheckDependencies();
        if (!check.IsCompleted) yield return Wait.For(check);
        if (check.Result != "")
        {
            Debug.LogError("The services can't run : " + check.Result);
            yield break;
        }
        DebugInitializer.Initialize();
        LogCollectorInit.Instance.Init();
        PushNotification.Instance.InitializeService();
        RemoteConfigInit.Instance.InitializeService(excuteCache: true);
    }
}
