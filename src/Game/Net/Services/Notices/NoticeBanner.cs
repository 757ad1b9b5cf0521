namespace Velmora.Net;

/// <summary>A notification banner at the top of the screen. It closes after a while, or on a click.</summary>
public sealed class NoticeBanner : UiComponent
{
    /// <summary>Seconds that the banner stays.</summary>
    [Authored] public float length = 6;

    [Authored] public Text textTitle = null!, textBody = null!;

    double end;

    public void SetData(LocalNotification notice)
    {
        textTitle.Content = notice.Title;
        textBody.Content = notice.Body;
        end = Clock.RealTime + length;
    }

    protected override void OnFrame()
    {
        if (Clock.RealTime >= end) Close();
    }

    [Bindable] public void Close() => Object.Destroy();
}
