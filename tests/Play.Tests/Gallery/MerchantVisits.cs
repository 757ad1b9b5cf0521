/*
 * Shows the merchant's stall by overwriting his stored goods with a single row and then opening
 * the HUD. The entries differ in currency, price and sold flag, while Ask goes on to click the
 * slot and returns the question that appears. Ask signs in afresh; the other entries put their row
 * into the current account.
 */
using static Velmora.Data.ItemInfoManager;

namespace Velmora.Play.Tests;

/// <summary>The merchant's stall with each kind of price, and sold out.</summary>
static class MerchantVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Merchant break", () => Show(ITEMID_ADS_MERCHANT_TICKET, price: 1)),
        ("Merchant too dear", () => Show(ITEMID_CASH, price: 12_500)),
        ("Merchant sold", () => Show(ITEMID_CASH, price: 80, isSold: true)),
        ("Merchant question", Ask),
    ];

    /// <summary>Shows the merchant with the one of his goods that has the longest name.</summary>
    static SceneObject Show(long currency, long price, bool isSold = false, long amount = 1)
    {
        var tables = GameInfoManager.Instance;
        // A row whose item is missing has no length and ranks below any number, so it is chosen
        // only if no row has a name.
        var ware = tables.merchant.table.GetCurrent().Values
            .MaxBy(row => tables.item.table.Find(row.itemID)?.nameKey.FromTable().Length)!;
        GameDataManager.Instance.data.playData.historyData.merchantData =
        [
            new()
            {
                itemID = ware.itemID, itemGrade = ware.itemGrade, itemAmount = amount,
                priceItemID = currency, price = price, complete = isSold,
            },
        ];
        var stall = Velmora_HUD.Open().merchnat.Object;
        stall.Active = true;
        return stall;
    }

    static SceneObject? Ask()
    {
        RichAccount.SignIn();
        var stall = Show(ITEMID_ADS_MERCHANT_TICKET, price: 1, amount: 10);
        Runtime.Step(0.1f);
        stall.GetBelow<UIComponent_MerchantItemSlot>()!.ItemClick();
        // Null if the click has brought up no question.
        return Scenes.Find<UIMessageBox_YesNo>()?.Object;
    }
}
