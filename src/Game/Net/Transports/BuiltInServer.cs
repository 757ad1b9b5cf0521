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

    /// <summary>The file with its accounts.</summary>
    public static string Store => SingleDBVelmora.FileIn(Folders.Persistent);

    /// <summary>
    /// Whether a returning player's account is still in the file. Asking changes nothing there. Null while it is not
    /// running.
    /// </summary>
    public static Func<ExternalLoginID, Task<bool>>? HasAccount { get; set; }

    /// <summary>
    /// The player's text for a server's refusal; "" for none. The built-in one's trouble with its file is his own: he
    /// reads which file it is, and what helps.
    /// </summary>
    public static string TextOf(string refusal)
    {
        var texts = StringManager.Instance;
        var ofFile = refusal.Replace("Server:", "File:");
        return IsInUse && texts.GetString(ofFile) != ""
            ? texts.GetStringFormat(ofFile, Store)
            : texts.GetString(refusal);
    }
}
