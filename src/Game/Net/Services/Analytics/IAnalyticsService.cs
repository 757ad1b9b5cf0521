namespace Velmora.Net;

/// <summary>Receives analytics events.</summary>
public interface IAnalyticsService
{
    /// <summary>Sets a property that is sent with all later events.</summary>
    void SetUserProperty(string name, string value);

    void Report(string name, params ReadOnlySpan<(string Name, object Value)> parameters);
}

/// <summary>Finds out which advertisement has brought a player.</summary>
public interface IAttributionService
{
    /// <inheritdoc cref="CrashReports.UserId"/>
    string UserId { set; }

    /// <param name="listener">The name of the scene object that gets the service's callbacks.</param>
    void Start(string key, string listener);

    void Report(string name, params ReadOnlySpan<(string Name, object Value)> parameters);
}
