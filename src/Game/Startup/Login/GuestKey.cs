using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>
/// The device id is the only key to a guest's party. When it is lost, the first sign-in would make a new one and
/// leave the party behind, so the player is asked before.
/// </summary>
static class GuestKey
{
    public static bool IsLost => !Device.HasUniqueId && HadKey;

    static bool HadKey =>
        File.Exists(Device.UniqueIdFile) || ClientSession.Instance.eLoginChannelCode != ELoginChannelCode.eNone;

    /// <summary>Ends when the player goes on or quits. A box closed without an answer is shown again.</summary>
    public static IEnumerator<Wait?> AskUntilAnswered()
    {
        bool goesOn = false;
        while (!goesOn && !Runtime.QuitAsked)
        {
            var box = UISystem.Instance.ShowMsgBox<UIMessageBox_YesNo>("UIMessageBox_YesNo");
            var question = new LocalizedKeyArgs("GuestKey_Lost", Device.UniqueIdFile);
            // Quitting is the main button: a hasty Enter must not cost the party.
            box?.SetData(question, new("GuestKey_Quit"), new("GuestKey_GoOn"), ZURAdmin.QuitApp, () => goesOn = true);
            do yield return null; while (box);
        }
    }
}
