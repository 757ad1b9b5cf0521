namespace Velmora.Net;

/// <summary>Starts the install-attribution service. Place it in a scene.</summary>
public sealed class AttributionObject : Component
{
    protected override void OnCreated() => Scenes.Keep(Object);

    protected override void OnStarted() =>
        Velmora_Analytics.Attribution.Start(ServiceSettings.Instance.attributionKey, Name);
}
