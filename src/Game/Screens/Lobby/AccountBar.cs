/*
 * Redraws level, gold, gems and tickets when the item or account flag has changed, not on every
 * frame. OnLate polls both flags and calls Show, which ends with ShowTickets, the step that a
 * derived bar can override.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Base of the top bars: account level, tickets, gold and gems.</summary>
public abstract class AccountBar : UiComponent
{
    [Authored] public Text txtLv = null!, txtTcket = null!;

    /// <summary>The bar that shows the progress to the next account level.</summary>
    [Authored] public Bar accountExp = null!;

    [Authored] public CountedText txtGold = null!, txtCash = null!;

    readonly ZDataFlagChecker dcInventory = new(-1), dcAccount = new(-1);

    protected static TotalGameData Data => GameDataManager.Instance.data;

    protected static DB_AutoRechargeItem? ticketData =>
        Data.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.ITEMID_TICKET);

    protected override void OnLate()
    {
        // The single | runs both checks even if the first is true; with || a change to both flags
        // would cause a second redraw next frame.
        if (dcInventory.Check(Data.inventory.dfItem) | dcAccount.Check(Data.dfAccountChange)) Show();
    }

    void Show()
    {
        var exp = Data.account.dbAccount.AccountExp;
        GameInfoManager.Instance.accountExp.TotalExpToLevelRemainRate(exp, out int level, out float progress);
        txtLv.Content = level.ToString();
        accountExp.Value = progress;
        txtGold.Show(Data.inventory.Gold);
        txtCash.Show(Data.inventory.Cash);
        ShowTickets();
    }

    protected virtual void ShowTickets()
    {
        // Without a ticket item or its recharge info, the text keeps its last content.
        if (ticketData?.rechargeInfo is { } refill) txtTcket.Content = $"{Data.inventory.Ticket:N0}/{refill.maxCount}";
    }
}
