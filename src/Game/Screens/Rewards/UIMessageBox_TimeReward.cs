using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Shows the gathered time reward, and offers twice as much for a short break.</summary>
public sealed class UIMessageBox_TimeReward : UIMessageBox_ItemSlotGrid_YesNo
{
    [Authored] public Button btnAds = null!;

    /// <summary>Called at the first press of the break button, and at no further ones.</summary>
    public Action? onAds;

    [Bindable]
    public void OnAds()
    {
        var watch = onAds;
        onAds = null;
        btnAds.Interactable = false;
        watch?.Invoke();
    }
}
