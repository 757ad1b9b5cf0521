using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// The card pick after a boss. Whichever free card is turned shows the boss's equipment, which the account already
/// owns. Then one of the special cards may be bought. Its template freezes the game.
/// </summary>
public sealed partial class UIPopup_BattleResultCardSelect : UIPopup
{
    public enum ECardSelectState { eNone, eShowup, eDone }

    /// <summary>The number at which each countdown begins. One second after its 0 the popup acts by itself.</summary>
    [Authored] public int choiceSeconds = 5;

    /// <summary>
    /// Real seconds from turning a free card until the special cards come, and until a tap can close the popup.
    /// </summary>
    [Authored] public float specialDelay = 1.2f, closeDelay = 1.5f;

    /// <summary>Real seconds that a card takes to turn.</summary>
    [Authored] public float turnSeconds = 0.9f;

    [Authored] public List<UIComponent_BattleResultCard> normalCards = [], specialCards = [];
    [Authored] public SceneObject goNormal = null!, goSpecial = null!;
    [Authored] public Button closeArea = null!;
    [Authored] public Text mainDesc = null!;

    /// <summary>The number of the countdown.</summary>
    [Authored] public Text timeOut = null!;

    /// <summary>The dial that holds the countdown's number and pulses each second.</summary>
    [Authored] public Tween timeOutDial = null!;

    /// <summary>The animator of the table. Its state "Special" makes room for the second row and deals it.</summary>
    [Authored] public Animator table = null!;

    [Authored] public AudioInstance? audioCardRandom, audioRefuse;
    [Authored] public HasteGuard guard = null!;

    /// <summary>Called with what was won on a special card; none if nothing was.</summary>
    public Action<DB_Item?>? onClose;

    DB_Item? normalItem, extraItem;
    ECardSelectState doneNormal, doneSpecial;
    Routine? coTimeOut, cardSound;
    OwnedSound curAnimCardAudio;

    /// <summary>The real time before which the popup does not close, so that a turned card is seen.</summary>
    double openUntil;

    /// <summary>Whether the player has pressed on since he turned a free card: to go on, and not to buy.</summary>
    bool pressesOn;

    /// <summary>The real time of his last press.</summary>
    double pressedAt;

    protected override void OnCreated() => closeArea.Click.Listen(OnClickCloseArea);

    public void SetData(DB_Item item)
    {
        normalItem = item;
        foreach (var (index, card) in normalCards.Index())
        {
            card.onClick = OnClickNormal;
            card.SetData(index, 0, 0);
        }
        foreach (var (index, card) in specialCards.Index())
        {
            card.onClick = OnClickSpecial;
            var (currency, price) = PriceOf(index);
            card.SetData(index, currency, price);
        }
        goNormal.Active = true;
        goSpecial.Active = false;
        StartTimeOut();
    }

    protected override void OnFrame()
    {
        // Who has waited for as long as the special cards take to come has paused.
        pressesOn &= Clock.RealTime - pressedAt < specialDelay;
        if (HasteGuard.IsHasty) pressedAt = Clock.RealTime;

        if (nowClose || KeyNavigation.Scope != Object || InputLock.Above(Object) is not null) return;
        var row = goSpecial.Active ? specialCards : normalCards;
        for (int i = 0; i < row.Count && i < KeyInput.SkillButtons.Length; i++)
            if (Input.IsPressed(KeyInput.SkillButtons[i])) row[i].OnClick();
    }

    // ---- the free cards ----

    public void OnClickNormal(int index)
    {
        if (doneNormal != ECardSelectState.eNone || normalItem is null) return;
        doneNormal = ECardSelectState.eDone;
        pressesOn = true;
        StopTimeOut();
        Turn(normalCards, index, normalItem);
        openUntil = Clock.RealTime + closeDelay;
        Run(DealSpecialCards());
    }

    IEnumerator<Wait?> DealSpecialCards()
    {
        yield return Wait.RealSeconds(specialDelay);
        goSpecial.Active = true;
        guard.Raise();
        table.Play("Special");
        mainDesc.SetKey("UI_카드선택_설명_스페셜");
        StartTimeOut();
    }

    void Turn(List<UIComponent_BattleResultCard> row, int chosen, DB_Item item)
    {
        foreach (var (index, card) in row.Index())
            if (index == chosen) card.ShowReward(item); else card.Block();
        RoutineUtil.StartRoutine(ref cardSound, this, PlayCardSound());
    }

    IEnumerator<Wait?> PlayCardSound()
    {
        curAnimCardAudio.Play(audioCardRandom);
        yield return Wait.RealSeconds(turnSeconds);
        curAnimCardAudio.Stop();
    }

    // ---- the countdown ----

    void StartTimeOut() => RoutineUtil.StartRoutine(ref coTimeOut, this, CountDown());

    IEnumerator<Wait?> CountDown()
    {
        timeOutDial.SetVisible(true);
        for (int seconds = choiceSeconds; seconds >= 0; seconds--)
        {
            timeOut.Content = seconds.ToString();
            timeOutDial.Restart();
            yield return guard.Second();
        }
        OnClickCloseArea();
    }

    public void StopTimeOut()
    {
        RoutineUtil.StopRoutine(ref coTimeOut, this);
        timeOut.Content = "";
        timeOutDial.SetVisible(false);
    }

    // ---- closing ----

    /// <summary>Turns a free card at random if none is turned yet, else closes. Never during a purchase.</summary>
    public void OnClickCloseArea()
    {
        if (doneNormal == ECardSelectState.eNone)
        {
            OnClickNormal(ZManagedRandom.currentRandom.Range(0, normalCards.Count - 1));
            return;
        }
        if (nowClose || doneSpecial == ECardSelectState.eShowup || Clock.RealTime < openUntil) return;
        StopTimeOut();
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.Tooltip);
        onClose?.Invoke(extraItem);
        Close();
    }

    public override void OnESC() => OnClickCloseArea();

    protected override void OnDestroyed()
    {
        curAnimCardAudio.Stop();
        base.OnDestroyed();
    }
}
