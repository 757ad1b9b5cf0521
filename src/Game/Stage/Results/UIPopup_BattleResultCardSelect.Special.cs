using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

// Buying a special card. While doneSpecial is eShowup, no other card can be bought and the popup stays open.
public sealed partial class UIPopup_BattleResultCardSelect
{
    const long AdTicket = ItemInfoManager.CARD_SELECT_AD_TICKET_ITEMID;

    static (long Currency, long Price) PriceOf(int index) => index switch
    {
        1 when CanWatchAd => (AdTicket, 1),
        0 or 1 => (ItemInfoManager.ITEMID_TICKET, ItemInfoManager.CARD_SELECT_TICKET_COUNT),
        _ => (ItemInfoManager.ITEMID_CASH, ItemInfoManager.CARD_SELECT_GEM_COUNT),
    };

    static bool CanWatchAd =>
        UIScene_RewardAds.IsReady() && GameDataManager.Instance.data.inventory.GetItemCount(AdTicket) > 0;

    public void OnClickSpecial(int index)
    {
        if (nowClose || doneSpecial != ECardSelectState.eNone) return;
        if (pressesOn)
        {
            OnClickCloseArea();
            return;
        }
        var card = specialCards[index];
        if (!card.IsAffordable)
        {
            AudioSystem.PlayAudio(audioRefuse);
            return;
        }
        doneSpecial = ECardSelectState.eShowup;
        StopTimeOut();
        if (card.priceItemID == AdTicket) BuyAfterAd(index); else Buy(index);
    }

    void BuyAfterAd(int index)
    {
        // An ad also reports its closing after it was watched to the end; the purchase is under way by then.
        bool wasWatched = false;
        UIScene_RewardAds.Show(OnWatched, OnEnded, OnEnded);

        void OnWatched()
        {
            wasWatched = true;
            Buy(index);
        }

        void OnEnded()
        {
            if (!wasWatched) OfferAgain();
        }
    }

    void Buy(int index)
    {
        var card = specialCards[index];
        ClientSession.Instance.Send_BATTLE_END_CARD_SELECT_REQ(
            index, card.priceItemID, card.price, answer => OnBought(index, (ChangeACK)answer), onFail: OfferAgain);
    }

    void OnBought(int index, ChangeACK answer)
    {
        if (IsDestroyed) return;
        if (answer.changes.listObtainedItem is not [var item, ..])
        {
            OfferAgain();
            return;
        }
        doneSpecial = ECardSelectState.eDone;
        extraItem = item;
        openUntil = Clock.RealTime + turnSeconds;
        Turn(specialCards, index, item);
        mainDesc.SetKey("UI_보상획득");
    }

    /// <summary>
    /// Offers the card again after a purchase that failed. The countdown stays stopped: the player may be reading why.
    /// </summary>
    void OfferAgain() => doneSpecial = ECardSelectState.eNone;
}
