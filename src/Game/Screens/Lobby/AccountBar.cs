using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>What the account has, in a bar at the top: level, tickets, gold and gems.</summary>
public abstract class AccountBar : UiComponent
{
    [Authored] public Text txtLv = null!, txtTcket = null!;

    /// <summary>How much of the account's level is done.</summary>
    [Authored] public Bar accountExp = null!;

    [Authored] public CountedText txtGold = null!, txtCash = null!;

    readonly ZDataFlagChecker dcInventory = new(-1), dcAccount = new(-1);

    protected static TotalGameData Data => GameDataManager.Instance.data;

    protected static DB_AutoRechargeItem? ticketData => Data.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.ITEMID_TICKET);

    protected override void OnLate()
    {
        if (dcInventory.Check(Data.inventory.dfItem) | dcAccount.Check(Data.dfAccountChange)) Show();
    }

    void Show()
    {
        GameInfoManager.Instance.accountExp.TotalExpToLevelRemainRate(Data.account.dbAccount.AccountExp, out int level, out float progress);
        txtLv.Content = level.ToString();
        accountExp.Value = progress;
        txtGold.Show(Data.inventory.Gold);
        txtCash.Show(Data.inventory.Cash);
        ShowTickets();
    }

    protected virtual void ShowTickets()
    {
        if (ticketData?.rechargeInfo is { } refill) txtTcket.Content = $"{Data.inventory.Ticket:N0}/{refill.maxCount}";
    }
}
