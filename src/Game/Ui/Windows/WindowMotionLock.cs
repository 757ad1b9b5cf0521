namespace Velmora.Ui;

/// <summary>
/// Swallows presses while its window plays the opening or closing animation, so that a double click does not
/// reach the next window. The frames bring it; <see cref="UISystem"/> adds it to windows without one.
/// </summary>
public sealed class WindowMotionLock : Component, IInputLock
{
    public bool LocksInput
    {
        get
        {
            var animator = Object.Get<UIBase>()?.showAndHide.OrNone() ?? Object.Get<Animator>();
            if (animator is not { IsOn: true }) return false;
            var state = animator.State();
            return state.IsNamed("Hide") || (state.IsNamed("Show") && state.Time < 1);
        }
    }
}
