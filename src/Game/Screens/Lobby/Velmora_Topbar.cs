using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's bar. It tells when the next ticket comes, leads to the shop, and takes in the gold and gems of a reward.</summary>
public sealed class Velmora_Topbar : AccountBar
{
    const long AdTicket = 2013;

    /// <summary>With more tickets than this nobody needs an advertisement.</summary>
    const int FewTickets = 4;

    /// <summary>Time until the next ticket.</summary>
    [Authored] public Text txtTicketTime = null!;

    /// <summary>An advertisement brings tickets, and they are needed.</summary>
    [Authored] public SceneObject ticketAdsReddot = null!;

    /// <summary>Their children are copied for each reward and end by themselves.</summary>
    [Authored] public SceneObject gemEffectRoot = null!, goldEffectRoot = null!;

    /// <summary>Where the copies play.</summary>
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
        ticketAdsReddot.Active = enableAds && Data.inventory.Ticket <= FewTickets && Data.inventory.FindAutoRechargeItem_ByItemID(AdTicket)?.GetCount() > 0;
    }

    // ---- its buttons ----

    [Bindable] void OnClickTicket() => GotoShop("에너지");
    [Bindable] void OnClickGold() => GotoShop("골드상점");
    [Bindable] void OnClickCash() => GotoShop("젬");

    static void GotoShop(string category) => UISystem.Lobby?.GotoShop(category);

    // ---- what flies into it ----

    public static void CreateGoldEffect() => Play(current?.goldEffectRoot);
    public static void CreateGemEffect() => Play(current?.gemEffectRoot);

    static void Play(SceneObject? effects)
    {
        if (effects) foreach (var effect in effects) effect.Copy(current!.effectsTempRoot);
    }
}
