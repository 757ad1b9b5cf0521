namespace Velmora.Net;

/// <summary>Passes a text on to friends. A desktop has no sheet for that: the text lies in the clipboard, and the player is told so.</summary>
public static class AndroidShare
{
    public static void ShareInviteCode(string nickName, string inviteCode) =>
        Share(StringManager.Instance.GetString("초대코드공유_TITLE"), StringManager.Instance.GetStringFormat("초대코드공유", nickName, inviteCode), ServiceSettings.Instance.storePage);

    public static void Share(string chooserTitle, string subject, string text)
    {
        Device.Clipboard.Text = $"{subject}\n{text}".Trim();
        ClientSession.Screen?.Say(new("공유_복사됨", Device.Clipboard.Text));
    }
}
