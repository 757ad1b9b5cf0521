namespace Velmora.Ui;

/// <summary>Tells the animator on its object whether the toggle there is on, as "isOn".</summary>
public sealed class UIAnimatorTrigger : Component
{
    protected override void OnStarted()
    {
        if (Object.Get<Toggle>() is { } toggle) Toggle(toggle.Value);
    }

    /// <summary>For the toggle's event.</summary>
    [Bindable] public void Toggle(bool bSelected) => Object.Get<Animator>()?.SetBool("isOn", bSelected);
}
