namespace Velmora.Play.Tests;

/// <summary>Takes the place of the analytics service, and keeps the names of the events from then on.</summary>
sealed class Reports : IAnalyticsService
{
    readonly List<string> seen = [];

    public Reports() => Velmora_Analytics.Service = this;

    public int CountOf(string name) => seen.Count(other => other == name);

    public void SetUserProperty(string name, string value) { }
    public void Report(string name, params ReadOnlySpan<(string Name, object Value)> parameters) => seen.Add(name);
}
