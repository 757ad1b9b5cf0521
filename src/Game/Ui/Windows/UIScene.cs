namespace Velmora.Ui;

/// <summary>A window that fills the screen. Opening it closes all popups; closing it shows the scene window below, else the screen behind all windows.</summary>
public class UIScene : UIBase
{
    protected override UISystem.UIDef.EType Kind => UISystem.UIDef.EType.Scene;
}
