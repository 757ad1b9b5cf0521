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

    static bool HadKey => File.Exists(Device.UniqueIdFile) || ClientSession.Instance.eLoginChannelCode != ELoginChannelCode.eNone;

    /// <summary>Ends when the player goes on without the key, or quits to restore it. A box closed without an answer returns.</summary>
    public static IEnumerator<Wait?> AskUntilAnswered()
    {
        bool goesOn = false;
        while (!goesOn && !Runtime.QuitAsked)
        {
            var box = UISystem.Instance.ShowMsgBox<UIMessageBox_YesNo>("UIMessageBox_YesNo");
            var question = new LocalizedKeyArgs("GuestKey_Lost", Device.UniqueIdFile);
            box?.SetData(question, new("GuestKey_GoOn"), new("GuestKey_Quit"), () => goesOn = true, ZURAdmin.QuitApp);
            do yield return null; while (box);
        }
    }
}
