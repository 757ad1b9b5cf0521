namespace Velmora.Ui;

/// <summary>
/// A reward that is earned and then taken. A press claims it while it is claimable, and else opens its tooltip.
/// The owner fills <see cref="slot"/>, then calls <see cref="Show"/>.
/// </summary>
public sealed class RewardSlot : UiComponent
{
    public enum State { Locked, Claimable, Taken }

    [Authored] public UIComponent_ItemSlot slot = null!;

    /// <summary>The object that is shown while the reward is locked; none = nothing is.</summary>
    [Authored] public SceneObject? padlock;

    /// <summary>The tween that lands the check mark on a reward which the player has just claimed.</summary>
    [Authored] public Tween stamp = null!;

    [Authored] public PressMotion motion = null!;

    /// <summary>How much the slot grows with each breath while the reward can be claimed; 0.06 = 6 %.</summary>
    [Authored] public float breath = 0.06f;

    Action? claim;
    bool wasPressed;

    public State Shown { get; private set; }

    /// <param name="onClaim">
    /// Called by a press while the reward can be claimed; none = a press only tells what it is.
    /// </param>
    public void Show(State state, Action? onClaim = null)
    {
        Shown = state;
        claim = onClaim;
        slot.onClick = state == State.Claimable && onClaim is not null ? Claim : null;
        slot.reddot.SetVisible(state == State.Claimable);
        slot.ShowDisableMask(state == State.Taken);
        slot.ShowCheck(state == State.Taken);
        padlock.SetVisible(state == State.Locked);
        motion.breath = state == State.Claimable ? breath : 0;

        if (state == State.Claimable) return;
        if (state == State.Taken && wasPressed) stamp.Restart();
        wasPressed = false;
    }

    public void Show(bool isClaimable, bool isTaken, Action? onClaim = null) =>
        Show(isTaken ? State.Taken : isClaimable ? State.Claimable : State.Locked, onClaim);

    void Claim(UIComponent_ItemSlot.SlotData shown, UIComponent_ItemSlot pressed)
    {
        wasPressed = true;
        claim?.Invoke();
    }
}
