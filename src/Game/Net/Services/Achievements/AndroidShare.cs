namespace Velmora.Net;

/// <summary>
/// Shares a text. A desktop has no share sheet, so it is copied to the clipboard and the player is told.
/// </summary>
public static class AndroidShare
{
    public static void ShareInviteCode(string nickName, string inviteCode)
    {
        var title = StringManager.Instance.GetString("초대코드공유_TITLE");
        var text = StringManager.Instance.GetStringFormat("초대코드공유", nickName, inviteCode);
        Share(title, text, ServiceSettings.Instance.storePage);
    }

    public static void Share(string chooserTitle, string subject, string text)
    {
        Device.Clipboard.Text = $"{subject}\n{text}".Trim();
        ClientSession.Screen?.Say(new("공유_복사됨", Device.Clipboard.Text));
    }
}
