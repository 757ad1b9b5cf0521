namespace Velmora.Battle;

/// <summary>The joystick of the battle screen, with its hint and the gauge of a hold.</summary>
public sealed class Velmora_Joystick : Component
{
    [Authored] public Joystick joystick = null!;

    /// <summary>A pale stick that invites the player to pull. It disappears once he steers by keys.</summary>
    [Authored] public SceneObject joysticGuide = null!;

    /// <summary>The gauge that fills while a finger rests to ready a skill.</summary>
    [Authored] public Image chargeImg = null!;

    /// <summary>The canvas that holds the stick, the hint and the gauge. It is hidden while a skill is aimed.</summary>
    [Authored] public Canvas canvasJoystick = null!;

    /// <summary>The colours of the gauge while it fills, and when it is full.</summary>
    [Authored] public Colour filling = new(1, 0.89f, 0.42f), full = new(1, 0.32f, 0.22f);

    bool steersByKeys;

    public static Velmora_Joystick? Instance { get => field.OrNone(); private set; }

    public EnityController_VorrinStyle? controller { get => field.OrNone(); private set; }

    protected override void OnCreated() => Instance = this;

    /// <summary>Steers this controller's hero from now on, and no other.</summary>
    public void Init(EnityController_VorrinStyle? controller)
    {
        this.controller?.SetJoystick(null);
        this.controller = controller;
        controller?.SetJoystick(this);
    }

    /// <summary>Hides the stick and lets go of the finger. It is shown again as soon as no skill is aimed.</summary>
    public void Hide() => canvasJoystick.Object.Active = false;

    internal void Show(bool isAiming, float chargeRate, bool mayShowGuide)
    {
        if (joystick.IsShown || joystick.IsDeflected) steersByKeys = !joystick.IsShown;
        canvasJoystick.Object.Active = !isAiming;
        joysticGuide.Active = mayShowGuide && !joystick.IsShown && !steersByKeys;
        chargeImg.Enabled = joystick.IsShown;
        chargeImg.FillAmount = chargeRate;
        chargeImg.Colour = chargeRate < 1 ? filling : full;
    }
}
