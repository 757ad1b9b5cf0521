namespace Velmora.Net;

/// <summary>Features that can be switched without a new version, with the values that they have of themselves.</summary>
public static class RemoteConfigInit
{
    static readonly Dictionary<string, bool> defaults = new()
    {
        ["Start_OneCharacter"] = true,
    };

    /// <summary>False for an unknown key.</summary>
    public static bool GetBool(string key) => defaults.GetValueOrDefault(key);
}
