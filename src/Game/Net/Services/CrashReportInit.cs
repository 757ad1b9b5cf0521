namespace Velmora.Net;

/// <summary>Starts the cloud services. Place it in a scene.</summary>
public sealed class CrashReportInit : Component
{
    protected override void OnStarted() => CloudServicesManager.Instance.Init();
}
