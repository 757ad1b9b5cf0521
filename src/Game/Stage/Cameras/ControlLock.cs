using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>
/// Takes the controls from the player while it is enabled: stick, touches and keys. Locks may overlap, and one that
/// is destroyed with its scene gives the controls back.
/// </summary>
public class ControlLock : Component
{
    static readonly PerRun<int> locks = new();

    protected override void OnEnabled()
    {
        if (++locks.Value == 1) AllowControls(false);
    }

    protected override void OnDisabled()
    {
        if (--locks.Value == 0) AllowControls(true);
    }

    static void AllowControls(bool allowed)
    {
        Gestures.Enabled = allowed;
        if (Velmora_Joystick.Instance is not { } stick) return;
        stick.controller?.IsEnableControll = allowed;

        // The controller shows the stick again by itself.
        if (!allowed) stick.Hide();
    }
}
