using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's banner of the pack for new players. It is seen until the pack is bought or over.</summary>
public sealed class UIComponent_NewUserLimitPack : UiComponent
{
    /// <summary>The object with all that is seen of the banner.</summary>
    [Authored] public SceneObject body = null!;
    [Authored] public Button btnPopup = null!;
    [Authored] public RemainTimeText resetTime = null!;

    Routine? coUpdate;

    public ShopInfo? shopInfo { get; set; }
    public DateTime expireTime => NewUserPack.ExpireTime(Data.account.dbAccount);

    public bool IsEnableBuy =>
        shopInfo is { } offer && !NewUserPack.IsOver(Data.account.dbAccount) && !Data.inventory.IsLimitUsedUp(offer);

    static TotalGameData Data => GameDataManager.Instance.data;

    protected override void OnCreated()
    {
        btnPopup.Click.Listen(OnClick);
        body.Active = false;
        shopInfo = NewUserPack.FindOffer();
    }

    protected override void OnEnabled() => RoutineUtil.StartRoutine(ref coUpdate, this, FollowOffer());

    IEnumerator<Wait?> FollowOffer()
    {
        while (true)
        {
            _UpdateRemianTime();
            yield return RoutineUtil.ms_wait_0_5;
        }
    }

    void _UpdateRemianTime()
    {
        // The popup, which calls this as it closes, may outlive the lobby.
        if (IsDestroyed || body.Active == IsEnableBuy) return;
        body.Active = IsEnableBuy;
        if (body.Active) resetTime.SetData(expireTime);
    }

    public void OnClick()
    {
        if (shopInfo is not { } offer) return;
        if (UISystem.Instance.Show<UIPopup_PackageRecommend>() is not { } popup) return;
        popup.SetData(offer, new("UI_신규유저시간제한팩"), expireTime);
        popup.onDestory = _UpdateRemianTime;
    }
}
