namespace Velmora.Ui;

/// <summary>Says that the player can't afford something, and offers a button to the shop.</summary>
public sealed class UIMessageBox_ProductOK : UIMessageBox
{
    [Authored] public Button btnOK = null!, btnGoShop = null!;

    /// <summary>The text that says what is missing.</summary>
    [Authored] public Text textDesc = null!;

    string targetShopCategory = "";
    Action? onOK;

    protected override IEnumerable<Button?> Answers => [btnOK, btnGoShop];

    public void SetData(LocalizedKeyArgs arg, Action? onOK_ = null)
    {
        onOK = onOK_;
        textDesc.SetKeyArgs(arg);
        btnOK.Click.Listen(OnOK);
        btnGoShop.Click.Listen(GoShop);
        ShowShopButton(UISystem.Lobby is not null);      // during a run there is no shop to go to
        RebuildLayout();
    }

    /// <summary>Sets the part of the shop to which the button leads; "" = none has it, and the button goes.</summary>
    public void SetCategory(string shopCategory)
    {
        targetShopCategory = shopCategory;
        if (shopCategory == "") ShowShopButton(false);
    }

    /// <summary>Shows or hides the way to the shop. Without it, OK is the button that Enter presses.</summary>
    void ShowShopButton(bool show)
    {
        btnGoShop.SetVisible(show);
        btnOK.isMain = !show;
        btnOK.SetLook(show ? ButtonLook.Neutral : ButtonLook.Primary);
    }

    public void OnOK() => Answer(onOK);

    public void GoShop() => Answer(() =>
    {
        if (UISystem.Lobby is not { } lobby) return;
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.Popup);
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.Scene);
        lobby.GotoShop(targetShopCategory);
    });
}
