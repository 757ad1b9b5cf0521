namespace Velmora.Net;

/// <summary>Starts the cloud services once their dependencies are available.</summary>
public sealed class CloudServicesManager : MonoSingleton<CloudServicesManager>
{
    /// <summary>Finds out why the services can't run here; "" = they can, as the built-in ones always do.</summary>
    public static Func<Task<string>> CheckDependencies { get; } = static () => Task.FromResult("");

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
