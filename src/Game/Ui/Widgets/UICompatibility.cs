namespace Velmora.Ui;

/// <summary>
/// Lets templates bind SetCompatibility. It does nothing: gestures always know whether they are over the UI.
/// </summary>
public sealed class UICompatibility : Component
{
    [Bindable] public void SetCompatibility(bool value) { }
}
