namespace Velmora.Net;

/// <summary>For a scene that starts the services around the game.</summary>
public sealed class CrashReportInit : Component
{
    protected override void OnStarted() => CloudServicesManager.Instance.Init();
}
