using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's top bar, with ticket timer, shop buttons and the effect of gold and gems flying in.</summary>
public sealed class Velmora_Topbar : AccountBar
{
    /// <summary>The number of tickets above which nobody needs an advertisement.</summary>
    const int FewTickets = 4;

    /// <summary>The time until the next ticket.</summary>
    [Authored] public Text txtTicketTime = null!;

    /// <summary>The red dot that is shown while tickets are low and an advertisement would bring more.</summary>
    [Authored] public SceneObject ticketAdsReddot = null!;

    /// <summary>
    /// The templates of the effects of gems and gold flying in. Their
    /// children are copied for each reward, and destroy themselves.
    /// </summary>
    [Authored] public SceneObject gemEffectRoot = null!, goldEffectRoot = null!;

    /// <summary>The parent of the effects' copies.</summary>
    [Authored] public SceneObject effectsTempRoot = null!;

    static Velmora_Topbar? _current;
    Routine? coUpdateTicketTime;
    bool enableAds;

    /// <summary>The bar that is on the screen; none outside the lobby.</summary>
    public static Velmora_Topbar? current => _current.OrNone();

    protected override void OnStarted() => enableAds = RemoteConfigInit.Instance.GetBool("ads");

    protected override void OnEnabled()
    {
        _current = this;
        RoutineUtil.StartRoutine(ref coUpdateTicketTime, this, FollowClock());
    }

    protected override void OnDisabled()
    {
        if (_current == this) _current = null;
    }

    IEnumerator<Wait?> FollowClock()
    {
        while (true)
        {
            ShowTickets();
            yield return RoutineUtil.ms_wait_1_0;
        }
    }

    protected override void ShowTickets()
    {
        base.ShowTickets();
        var next = ticketData?.GetNextChargeTime() ?? default;
        txtTicketTime.Object.Active = next > TimeSpan.Zero;
        if (next > TimeSpan.Zero) txtTicketTime.SetKeyArgs(TimeUtil.RemainTimeToString(next));
        ticketAdsReddot.Active = enableAds && Data.inventory.Ticket <= FewTickets && HasAdTicket;
    }

    static bool HasAdTicket =>
        Data.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.ITEMID_ADS_PLAY_TICKET)?.GetCount() > 0;

    // ---- its buttons ----

    [Bindable] void OnClickTicket() => GotoShop("에너지");
    [Bindable] void OnClickGold() => GotoShop("골드상점");
    [Bindable] void OnClickCash() => GotoShop("젬");

    static void GotoShop(string category) => UISystem.Lobby?.GotoShop(category);

    // ---- reward effects ----

    public static void CreateGoldEffect() => Play(current?.goldEffectRoot);
    public static void CreateGemEffect() => Play(current?.gemEffectRoot);

    static void Play(SceneObject? effects)
    {
        if (effects) foreach (var effect in effects) effect.Copy(current!.effectsTempRoot);
    }
}
