namespace Velmora.Net;

/// <summary>Tells the analytics service what players do.</summary>
public static class Velmora_Analytics
{
    /// <summary>The game runs on this device for the first time.</summary>
    public static bool IsNewUser => Velmora_Options.IsFirstStart;

    /// <param name="name">"Account", or the kind of the hero.</param>
    public static void LevelUp(string name, int level) { }
}
