namespace Velmora.Ui;

/// <summary>A window above the page, and above other popups.</summary>
public class UIPopup : UIBase
{
    protected override UISystem.UIDef.EType Kind => UISystem.UIDef.EType.Popup;
}
