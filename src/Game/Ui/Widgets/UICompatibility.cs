namespace Velmora.Ui;

/// <summary>For templates that tell gestures whether to mind the interface. They always do, so there is nothing to switch.</summary>
public sealed class UICompatibility : Component
{
    [Bindable] public void SetCompatibility(bool value) { }
}
