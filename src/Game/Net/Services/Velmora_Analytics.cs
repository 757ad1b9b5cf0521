namespace Velmora.Net;

/// <summary>Tells the analytics service what players do.</summary>
public static class Velmora_Analytics
{
    /// <param name="name">"Account", or the kind of the hero.</param>
    public static void LevelUp(string name, int level) { }
}
