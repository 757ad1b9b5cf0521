/*
 * Buys from the shop, claims timed rewards and letters, and reports popups that the player has
 * seen. Where an ad pays, the caller gets its description from MakeAdsLogData and passes it to the
 * request. Post box updates are throttled by lastPostUpdated, which both the request and its
 * answer set.
 */
namespace Velmora.Net;

// The shop, timed rewards and the post box.
public sealed partial class ClientSession
{
    /// <summary>The shortest time between two post box updates.</summary>
    static readonly TimeSpan betweenLetters = TimeSpan.FromSeconds(30);

    /// <summary>
    /// The default value means that no update has been asked for yet, so the first request passes
    /// at once.
    /// </summary>
    DateTime lastPostUpdated;

    /// <param name="adsLogData">The ad that pays for the offer, if one does.</param>
    public void Send_SHOP_BUYITEM_REQ(
        long shopInfoID, bool ticket, Action<BaseACK>? onRecieve = null, AdsLogDatas? adsLogData = null,
        Action? onFail = null)
    {
        var request = new SHOP_BUYITEM_REQ { shopInfoID = shopInfoID, ticket = ticket, adsLogData = adsLogData };
        Send(request, onRecieve, onFail);
    }

    public void Recv_SHOP_BUYITEM_ACK(BaseACK packet)
    {
        // Items bought and the shop bonus are handed over separately. This runs only without an
        // onRecieve.
        var changes = ((SHOP_BUYITEM_ACK)packet).changes;
        Screen?.Unveil(changes.listObtainedItem, changes.GetObtainedItem("shopBonus"));
    }

    public void Send_TIME_REWARD_REQ(AdsLogDatas? adsLogDatas, Action<BaseACK>? onRecieve, Action? onFail = null) =>
        Send(new TIME_REWARD_REQ { ads = adsLogDatas is not null, adsLogData = adsLogDatas }, onRecieve, onFail);

    public void Send_TIME_REWARD_BOX_OPEN_REQ(long uid, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new TIME_REWARD_BOX_OPEN_REQ { uid = uid }, onRecieve, onFail);

    public void Send_TIME_REWARD_BOX_REWARD_REQ(
        long uid, bool openByCash, AdsLogDatas? adsLogDatas, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new TIME_REWARD_BOX_REWARD_REQ
        {
            uid = uid,
            openByCash = openByCash,
            openByAds = adsLogDatas is not null,
            adsLogData = adsLogDatas,
        };
        Send(request, onRecieve, onFail);
    }

    /// <summary>Describes the advertisement that was just watched, for the request for which it pays.</summary>
    public AdsLogDatas MakeAdsLogData()
    {
        // Keeps what follows the last dot: for "a.b.Cde" the dot is at 3, so the text from 4 is
        // "Cde". Without a dot LastIndexOf gives -1, and the whole name stays.
        var adapter = RewardAdsManager.Instance.mediationAdapterClassName;
        return new()
        {
            ChannelCode = LoginID!.ChannelCode,
            AccountID = LoginID.AccountID,
            PlatformCode = (int)Device.Platform,
            CountryCode = ZURAdmin.Instance.countryCode,
            mediationAdapterClassName = adapter[(adapter.LastIndexOf('.') + 1)..],
        };
    }

    // ---- letters ----

    public void Send_POSTBOX_UPDATE_REQ(Action? onFail = null)
    {
        // Duration drops the sign, so a clock set back an hour counts as an hour and doesn't block
        // updates. At exactly 30 seconds the call is still ignored, and onFail isn't called.
        var now = LocalDateTime.UtcNow;
        if (lastPostUpdated != default && (now - lastPostUpdated).Duration() <= betweenLetters) return;
        // Set before the answer, so that a second call in the meantime sends nothing.
        lastPostUpdated = now;
        SendPacket(new POSTBOX_UPDATE_REQ(), onFail);
    }

    /// <summary>
    /// The pause starts again at the answer: asked at 0 s and answered at 2 s, the next request
    /// passes after 32 s.
    /// </summary>
    public void Recv_POSTBOX_UPDATE_ACK(BaseACK packet) => lastPostUpdated = LocalDateTime.UtcNow;

    public void Send_POSTBOX_CLAIM_REQ(
        POSTBOX_CLAIM_REQ req, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(req, onRecieve, onFail);

    // ---- one-time popups ----

    public void Send_SHOW_REVIEW_POPUP_NOT() => SendPacket(new SHOW_REVIEW_POPUP_NOT());

    public void Send_SHOW_PACKAGE_RECOMMEND_NOT()
    {
        // Set locally at once, since no answer will confirm it. ReportAgain compares this flag
        // after a new sign-in and repeats the notice if the server doesn't know.
        dataManager.data.account.dbAccount.IsShowPackageRecommend = true;
        SendPacket(new SHOW_PACKAGE_RECOMMEND_NOT());
    }
}
