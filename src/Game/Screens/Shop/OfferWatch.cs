using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>
/// Tells a card when to redraw its offer: after a change of the inventory, and when the clock has brought back a
/// ticket or a limit, which moves no change flag.
/// </summary>
public sealed class OfferWatch
{
    /// <summary>Seconds between two checks of the counters.</summary>
    const double ClockStep = 1;

    readonly ZDataFlagChecker dcItems = new(-1);
    double nextLook;
    (OfferState State, long Tickets, long Limit) seen;

    /// <summary>Whether the card must be redrawn; true the first time.</summary>
    public bool HasChanged(ShopInfo offer)
    {
        var inventory = GameDataManager.Instance.data.inventory;
        bool isMerged = dcItems.Check(inventory.dfItem);
        if (!isMerged && Clock.RealTime < nextLook) return false;

        nextLook = Clock.RealTime + ClockStep;
        var before = seen;
        seen = (Purchase.StateOf(offer), Cost.TicketOf(offer).Held, inventory.GetItemCount(offer.LimitTicketItemID));
        return isMerged || seen != before;
    }
}
