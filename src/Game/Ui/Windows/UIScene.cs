namespace Velmora.Ui;

/// <summary>
/// A full-screen window. Opening it closes all popups; closing it shows the scene window below, or else
/// <see cref="UISystem.defaultScene"/>.
/// </summary>
public class UIScene : UIBase
{
    protected override UISystem.UIDef.EType Kind => UISystem.UIDef.EType.Scene;
}
