using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Sells one category of the shop without leaving the screen that the player is on.</summary>
public sealed class UIPopup_InGameShop : UIPopup
{
    const int MostColumns = 3;

    [Authored] public Text text_Title = null!;
    [Authored] public GridGroup grid = null!;
    [Authored] public UIComponent_ShopTab_Item_Small cardTemplate = null!;

    /// <summary>The rectangle that is laid out again when the cards have changed.</summary>
    [Authored] public RectPlacement layoutGroup = null!;

    bool closeUIByAck;

    /// <param name="closeUI">The popup closes after a purchase.</param>
    public void SetData(string strShopCategory, bool closeUI)
    {
        closeUIByAck = closeUI;
        text_Title.SetKeyArgs(new("상점카테고리:" + strShopCategory));

        var offers = OffersOf(strShopCategory);
        grid.Object.DestoryAllChildren(recycle: false);
        foreach (var offer in offers) cardTemplate.Copy(grid.Object).SetData(offer, BuyAck);
        // Four cards stand in a square, so that none is left alone in its row.
        grid.Columns = offers.Count == MostColumns + 1 ? 2 : MostColumns;
        Canvases.RebuildNow(layoutGroup);
    }

    static List<ShopInfo> OffersOf(string name) =>
        [.. GameInfoManager.Instance.shop.GetShopList()
            .Where(category => category.categoryName.Equals(name, StringComparison.OrdinalIgnoreCase))
            .SelectMany(category => category.lstItems)];

    void BuyAck(SHOP_BUYITEM_ACK answer) =>
        Rewards.List(answer.changes.listObtainedItem, "UI_구매완료설명".FromTable(), then: OnThanked);

    void OnThanked()
    {
        if (closeUIByAck) Close();
    }
}
