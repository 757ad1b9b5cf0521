namespace Velmora.Net;

/// <summary>Counts what players do. Nothing comes back.</summary>
public interface IAnalyticsService
{
    /// <summary>Goes with all events from now on.</summary>
    void SetUserProperty(string name, string value);

    void Report(string name, params ReadOnlySpan<(string Name, object Value)> parameters);
}

/// <summary>Finds out which advertisement has brought a player.</summary>
public interface IAttributionService
{
    /// <inheritdoc cref="CrashReports.UserId"/>
    string UserId { set; }

    /// <param name="listener">Name of the scene object that hears from the service.</param>
    void Start(string key, string listener);

    void Report(string name, params ReadOnlySpan<(string Name, object Value)> parameters);
}
