using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>
/// The device id is the only key to a guest's game, and the built-in server keeps all games in one file. When either is
/// lost, the next sign-in would begin a new game, so a player who returns to his server is asked before.
/// </summary>
static class LostProgress
{
    /// <summary>Names the file that is missing or damaged; null when nothing is lost.</summary>
    /// <param name="returning">The channel of the last sign-in.</param>
    public static async Task<LocalizedKeyArgs?> Find(PlatformLoginBase? returning)
    {
        if (RememberedSignIn.HasLostGuest) return new("GuestKey_Lost", Folders.Readable(Device.UniqueIdFile));
        // It may also run for scenes that are started directly, while the game plays on another one.
        if (returning is null || !BuiltInServer.IsInUse || BuiltInServer.HasAccount is not { } hasAccount) return null;
        return await hasAccount(returning.externalLoginID) ? null : new("SavedGame_Lost", BuiltInServer.Store);
    }

    /// <summary>Ends when the player goes on or quits. A box closed without an answer is shown again.</summary>
    public static IEnumerator<Wait?> AskUntilAnswered(LocalizedKeyArgs question)
    {
        bool goesOn = false;
        while (!goesOn && !Runtime.QuitAsked)
        {
            var box = UISystem.Instance.ShowMsgBox<UIMessageBox_YesNo>();
            // Quitting is the main button: a hasty Enter must not cost the game.
            box?.SetData(question, new("GuestKey_Quit"), new("GuestKey_GoOn"), ZURAdmin.QuitApp, () => goesOn = true);
            do yield return null; while (box);
        }
    }
}
