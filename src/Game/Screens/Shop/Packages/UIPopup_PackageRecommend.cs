using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The merchant praises one bundle: the pack for new players, or an offer that is shown only once.</summary>
public sealed class UIPopup_PackageRecommend : UIPopup
{
    /// <summary>The fewest and the most knots that the merchant says he has tied in the ribbon.</summary>
    const int FewestKnots = 37, MostKnots = 58;

    [Authored] public Button btnClose = null!;
    [Authored] public UIComponent_PackageGridItem compPackage = null!;

    /// <summary>The merchant's words.</summary>
    [Authored] public TextTyper textDesc = null!;

    /// <summary>The id of the offer that each account is shown once.</summary>
    [Authored] public long recommendProductID;

    static TotalGameData Data => GameDataManager.Instance.data;

    protected override void OnCreated() => btnClose.Click.Listen(Close);

    /// <summary>Shows the one-time offer. The popup goes unseen if the account has seen it, or can't buy it.</summary>
    public void SetData()
    {
        var offer = GameInfoManager.Instance.shop.table.Find(recommendProductID);
        if (offer is null || Data.account.dbAccount.IsShowPackageRecommend || IsAlreadyBuy(offer))
        {
            Destory();
            return;
        }
        Praise(offer, new("UI_상품추천", Random.Shared.Next(FewestKnots, MostKnots + 1)));
        compPackage.resetTime.SetVisible(false);
        Object.Get<HasteGuard>()!.Raise();      // it comes by itself, and only once
        ClientSession.Instance.Send_SHOW_PACKAGE_RECOMMEND_NOT();
    }

    /// <summary>Shows an offer that runs out; the popup closes with it.</summary>
    public void SetData(ShopInfo shopInfo, LocalizedKeyArgs keyArgs, DateTime expireTime)
    {
        Praise(shopInfo, keyArgs);
        compPackage.resetTime.SetData(expireTime);
    }

    void Praise(ShopInfo offer, LocalizedKeyArgs words)
    {
        compPackage.SetData(offer, null);
        textDesc.SetString(words.ToString());
    }

    static bool IsAlreadyBuy(ShopInfo offer) => Data.inventory.IsLimitUsedUp(offer);

    /// <summary>Lets the merchant finish his line at once.</summary>
    [Bindable] public void OnClick() => textDesc.Click();
}
