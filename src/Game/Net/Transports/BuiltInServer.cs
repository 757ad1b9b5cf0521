using Velmora.Data;

namespace Velmora.Net;

/// <summary>
/// The server inside this program. Its accounts are a file of the player, so some texts differ with it.
/// </summary>
public static class BuiltInServer
{
    /// <summary>False when the build's settings name a remote server.</summary>
    public static bool IsInUse =>
        ZURAdminSetting.Instance?.settings.appInfoAddress.StartsWith(
            $"{ServerCarrier.Local}://", StringComparison.Ordinal) == true;

    /// <summary>The key of a text that is untrue with this server: its twin, which ends in "_Here", is not.</summary>
    public static string KeyHere(string key) => IsInUse ? $"{key}_Here" : key;

    /// <summary>Tells that its account store can't be read, and names the file.</summary>
    public static LocalizedKeyArgs StoreUnreadable =>
        new("Store_Unreadable", SingleDBVelmora.FileIn(Folders.Persistent));
}
