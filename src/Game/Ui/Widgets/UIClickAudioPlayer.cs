namespace Velmora.Ui;

/// <summary>Plays a sound when its object is clicked, and lets the interface show the touch.</summary>
public sealed class UIClickAudioPlayer : Component, IClicked
{
    /// <summary>What it plays.</summary>
    [Authored] public AudioInstance? audioTemplate;

    Button? button;

    protected override void OnCreated()
    {
        button = Object.Get<Button>();
        button?.Click.Listen(OnButtonClick);
    }

    /// <summary>A button speaks for itself: also when code or a key has clicked it.</summary>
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
