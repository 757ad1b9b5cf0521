using Velmora.Account;
using Velmora.Battle;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

using static Velmora.Data.ItemInfoManager;

/// <summary>Offers the fallen hero to go on for gems, tickets or a break, until a countdown runs out.</summary>
public sealed class Velmora_RevivalPopup : UIScene
{
    const int CountFrom = 5;
    const float NumberTime = 1.3f, InvincibleTime = 3, RisingTime = 1;

    [Authored] public Button revivalCash = null!, revivalTicket = null!, revivalAds = null!, exit = null!;
    [Authored] public Text continueCash = null!, continueTicket = null!, countDown = null!;

    /// <summary>The animator that plays "RevivalPopup_PlayCount" for each number.</summary>
    [Authored] public Animator animatorCountDown = null!;

    [Authored] public AudioInstance? countSound, revivalSound;
    [Authored] public LobbyEntity hero = null!;

    readonly ZDataFlagChecker dcInventory = new(-1);
    Action? failProcess;

    /// <summary>The number on the screen, and the real seconds for which it has stood there.</summary>
    int count;
    float countAge;

    /// <summary>An attempt has failed: the countdown holds while the player reads why.</summary>
    bool hasFailed;

    /// <summary>A request or a break is under way: the countdown holds and the buttons rest.</summary>
    bool revivalReq
    {
        get;
        set
        {
            field = value;
            foreach (var button in (Button[])[revivalCash, revivalTicket, revivalAds, exit])
                button.Interactable = !value;
        }
    }

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    /// <summary>
    /// Whether the revival was paid. If the answer was lost with the connection, the account tells after the reconnect.
    /// </summary>
    static bool IsPaid => !GameDataManager.Instance.data.playData.historyData.remainGemRevival;

    /// <param name="failProcess">Called when the hero stays dead.</param>
    public void Show(Action failProcess)
    {
        this.failProcess = failProcess;
        revivalReq = false;
        Object.Get<HasteGuard>()!.Raise(isSudden: true);
        revivalAds.SetVisible(RemoteConfigInit.Instance.GetBool("ads"));
        hero.Init(GameDataManager.Instance.currentChar);
        ShowPrices();
        ShowCount(CountFrom);
    }

    /// <summary>Does nothing: neither paying nor giving up may happen by a slip of the finger.</summary>
    public override void OnESC() { }

    protected override void OnFrame()
    {
        if (dcInventory.Check(Inventory.dfItem)) ShowPrices();
        if (failProcess is null || revivalReq || nowClose) return;
        if (IsPaid) Revive(); else Count();
    }

    void Count()
    {
        if (hasFailed && MessageBoxes.IsAnyOpen) return;
        countAge += Clock.UnscaledFrameTime;
        if (countAge < NumberTime || InputLock.Above(Object) is not null) return;
        if (count > 0) ShowCount(count - 1); else OnExitClick();
    }

    void ShowCount(int number)
    {
        count = number;
        countAge = 0;
        countDown.ShowNumber(number);
        animatorCountDown.Play("RevivalPopup_PlayCount");
        AudioSystem.PlayAudio(countSound);
    }

    void ShowPrices()
    {
        ShowPrice(continueCash, ITEMID_CASH, REVIVAL_GEM_COUNT);
        ShowPrice(continueTicket, ITEMID_TICKET, PLAY_TICKET_USE_COUNT);

        static void ShowPrice(Text label, long itemID, long price) =>
            label.SetResourceText(LocalizedKeyArgs.FromString($"{price:N0}"), itemID, price, Colour.White);
    }

    // ---- the four ways out ----

    [Bindable] public void OnClickRevivalCash() => Pay(Inventory.Cash >= REVIVAL_GEM_COUNT, useTicket: false);
    [Bindable] public void OnClickRevivalTicket() => Pay(Inventory.Ticket >= PLAY_TICKET_USE_COUNT, useTicket: true);

    void Pay(bool isAffordable, bool useTicket)
    {
        if (revivalReq || nowClose) return;
        if (isAffordable) OnRevival(useTicket, null); else MessageBoxes.Tell(new("상점:재화부족"));
    }

    [Bindable]
    public void OnClickRevivalAds()
    {
        if (revivalReq || nowClose) return;
        revivalReq = true;
        bool isEarned = false;
        UIScene_RewardAds.Show(OnEarned, OnClosed, OnFailed);

        void OnEarned()
        {
            isEarned = true;
            OnRevival(useTicket: false, ClientSession.Instance.MakeAdsLogData());
        }

        void OnClosed()
        {
            if (!isEarned && this) revivalReq = false;
        }

        void OnFailed()
        {
            if (!isEarned) CountAnew();
        }
    }

    [Bindable]
    public void OnExitClick()
    {
        if (revivalReq || nowClose) return;
        Close();
        failProcess?.Invoke();
    }

    public void OnRevival(bool useTicket, AdsLogDatas? showAds)
    {
        revivalReq = true;
        ClientSession.Instance.Send_REVIVAL_REQ(useTicket, showAds, OnAnswer, onFail: CountAnew);
    }

    void CountAnew()
    {
        if (!this) return;
        revivalReq = false;
        hasFailed = true;
        ShowCount(CountFrom);
    }

    void OnAnswer(BaseACK answer)
    {
        if (this) Revive();
    }

    void Revive()
    {
        Close();
        if (BattleScene.Instance?.myUnit is not { } unit) return;

        unit.AddProperty_AutoDestory(EntityProperty.Invincible, InvincibleTime);
        unit.Object.Active = true;
        unit.ChangeState<EntityStateRevival>("Revival")?.SetRevival(RisingTime, hpRate: 1);
        UI_Battle_Canvas.Instance?.AddUnit(unit);
        AudioSystem.PlayAudio(revivalSound);
        Velmora_Analytics.PlayEvent("Revival", GameDataManager.Instance.data.playData);
    }
}
