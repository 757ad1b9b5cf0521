namespace Velmora.Ui;

/// <summary>Lets a template's event decide whether gestures know of the widgets below the finger.</summary>
public sealed class UICompatibility : Component
{
    [Bindable] public void SetCompatibility(bool value) => Gestures.SeesUi = value;
}
