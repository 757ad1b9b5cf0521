namespace Velmora.Stage;

/// <summary>While it is enabled the player only watches: he has neither controls nor HUD.</summary>
public sealed class Cutscene : ControlLock
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowHud(false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ShowHud(true);
    }

    static void ShowHud(bool shown) => Velmora_HUD.Instance?.mainCanvas.Active = shown;
}
