using Velmora.Ui;

namespace Velmora.Stage;

// Keys, and the moments in which the panel takes no input. Tab and Enter work as in every window.
public sealed partial class Velmora_AbilitySelect : IInputLock
{
    [Authored] public HasteGuard guard = null!;

    public bool LocksInput => isDecided;

    /// <summary>Says no where that is an answer. If there are only cards, one must be taken.</summary>
    public void OnESC()
    {
        bool mayDecline = devilRoot.Active || PricesCards;
        if (mayDecline && InputLock.Above(Object) is null) OnCancel();
    }

    void ReadKeys()
    {
        if (InputLock.Above(Object) is not null || !KeyNavigation.IsInScope(Object)) return;
        if (Input.IsPressed(Key.Left)) MoveFocus(-1);
        if (Input.IsPressed(Key.Right)) MoveFocus(+1);
        if (!abilityRoot.Active) return;
        for (int place = 0; place < dealt.Count; place++)
            if (Input.IsPressed(Key.Digit1 + (short)place) || Input.IsPressed(Key.Pad1 + (short)place))
                OnSelect(dealt[place]);
    }

    /// <summary>Moves the focus to the next choice. The first press goes to the one on that side.</summary>
    void MoveFocus(int step)
    {
        List<Button> choices = devilRoot.Active ? [btnCancel, btnOK] : dealt.ConvertAll(card => card.btn);
        choices.RemoveAll(static button => !button.IsOn || !button.Interactable);
        if (choices.Count == 0) return;
        int now = Selection.IsByKeys ? choices.FindIndex(static button => button.Object == Selection.Current) : -1;
        int next = now < 0 ? step * choices.Count : now + step;
        Selection.Select(choices[Math.Clamp(next, 0, choices.Count - 1)].Object);
    }
}
