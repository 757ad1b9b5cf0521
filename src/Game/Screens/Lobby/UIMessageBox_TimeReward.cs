using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Shows the gathered time reward, and with adverts on offers more of it for a video.</summary>
public sealed class UIMessageBox_TimeReward : UIMessageBox_ItemSlotGrid_YesNo
{
    [Authored] public Button btnAds = null!;

    /// <summary>Called at the first press of the video button only.</summary>
    public Action? onAds;

    protected override void OnCreated()
    {
        btnAds.Click.Listen(OnAds);
        btnAds.Object.Active = RemoteConfigInit.Instance.GetBool("ads");
    }

    public void OnAds()
    {
        var watch = onAds;
        onAds = null;
        watch?.Invoke();
    }
}
