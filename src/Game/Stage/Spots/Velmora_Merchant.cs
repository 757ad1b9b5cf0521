using Velmora.Account;

namespace Velmora.Stage;

/// <summary>The merchant's stall, a panel of the HUD. Activating it opens it.</summary>
public sealed class Velmora_Merchant : UiComponent
{
    [Authored] public List<UIComponent_MerchantItemSlot> lstSlot = [];
    [Authored] public Button close = null!;

    readonly ZDataFlagChecker checker = new(-1);

    /// <summary>Whether the stall is open, even while the pause panel has switched the HUD off.</summary>
    public bool IsOpen => Object.Active;

    public void OnCancel() => Object.Active = false;

    public void OnESC()
    {
        if (InputLock.Above(Object) is null) OnCancel();
    }

    protected override void OnStarted() => close.Click.Listen(OnCancel);

    protected override void OnFrame()
    {
        var account = GameDataManager.Instance.data;
        if (!checker.Check(account.inventory.dfItem)) return;
        var offers = account.playData.historyData.merchantData;
        for (int i = 0; i < lstSlot.Count; i++) lstSlot[i].SetData(offers.ElementAtOrDefault(i));

        // When nothing is left to buy, Enter closes the stall.
        close.isMain = offers.TrueForAll(static offer => offer.complete);
    }
}
