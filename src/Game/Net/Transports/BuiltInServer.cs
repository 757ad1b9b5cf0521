using Velmora.Data;

namespace Velmora.Net;

/// <summary>
/// The server inside this program. Its accounts are a file of the player, so some texts differ with it.
/// </summary>
public static class BuiltInServer
{
    /// <summary>
    /// Whether the game plays on the server inside the program, and not on a remote one that the build's settings name.
    /// </summary>
    public static bool IsInUse =>
        ZURAdminSetting.Instance?.settings.appInfoAddress.StartsWith(
            $"{ServerCarrier.Local}://", StringComparison.Ordinal) == true;

    /// <summary>
    /// The key of a text as it is true for this server. Where the usual
    /// text would be wrong, there is one more whose key ends in "_Here".
    /// </summary>
    public static string KeyHere(string key) => IsInUse ? $"{key}_Here" : key;

    /// <summary>The file with the accounts of this server, as players read it.</summary>
    public static string Store => Folders.Readable(SingleDBVelmora.FileIn(Folders.Persistent));

    /// <summary>
    /// Whether a returning player's account is still in the file. Asking changes nothing there. Null while it is not
    /// running.
    /// </summary>
    public static ref Func<ExternalLoginID, Task<bool>>? HasAccount => ref hasAccount.Value;
    static readonly PerRun<Func<ExternalLoginID, Task<bool>>?> hasAccount = new();

    /// <summary>
    /// The text for the player about a server's refusal; "" for none. If the built-in server has trouble with its file,
    /// he reads which file it is, and what helps.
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
