using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Shows what the time away has brought, and offers more of it for a video while there is one.</summary>
public sealed class UIMessageBox_TimeReward : UIMessageBox_ItemSlotGrid_YesNo
{
    [Authored] public Button btnAds = null!;

    /// <summary>Run once.</summary>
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
