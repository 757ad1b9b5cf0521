namespace Velmora.Ui;

/// <summary>Plays a sound and the touch effect when its object is clicked.</summary>
public sealed class UIClickAudioPlayer : Component, IClicked
{
    /// <summary>The sound of the click.</summary>
    [Authored] public AudioInstance? audioTemplate;

    Button? button;

    protected override void OnCreated()
    {
        button = Object.Get<Button>();
        button?.Click.Listen(OnButtonClick);
    }

    /// <summary>On a button it listens to the Click event instead, which code and keys raise too.</summary>
    bool IPointerHandler.Hears<T>() => !button;

    void OnButtonClick()
    {
        AudioSystem.PlayAudio(audioTemplate);
        if (Object.GetAbove<Canvas>() is { Camera: { } camera }) ShowTouch(camera.WorldToScreen(Position));
    }

    public void OnClicked(PointerData data)
    {
        AudioSystem.PlayAudio(audioTemplate);
        ShowTouch(new(data.PressPosition, 0));
    }

    static void ShowTouch(Vector3 screenPosition)
    {
        if (UISystem.HasInstance()) UISystem.Instance.CreateTouchEffect(screenPosition, nextFrame: true);
    }
}
