namespace Velmora.Ui;

/// <summary>Copies the value of the toggle on its object to the animator parameter "isOn".</summary>
public sealed class UIAnimatorTrigger : Component
{
    protected override void OnStarted()
    {
        if (Object.Get<Toggle>() is { } toggle) Toggle(toggle.Value);
    }

    /// <summary>Sets the parameter. For the event of the toggle.</summary>
    [Bindable] public void Toggle(bool bSelected) => Object.Get<Animator>()?.SetBool("isOn", bSelected);
}
