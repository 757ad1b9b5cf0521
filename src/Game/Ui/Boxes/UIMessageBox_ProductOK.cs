namespace Velmora.Ui;

/// <summary>Tells that something is short, and shows the way to the shop.</summary>
public sealed class UIMessageBox_ProductOK : UIMessageBox
{
    [Authored] public Button? btnOK, btnGoShop;

    /// <summary>The message.</summary>
    [Authored] public Text? textDesc;

    string targetShopCategory = "";

    public void SetData(LocalizedKeyArgs arg, Action? onOK_ = null)
    {
        textDesc!.SetKeyArgs(arg);
        btnOK!.Click.Listen(() => Answer(onOK_));
        btnGoShop!.Click.Listen(() => Answer(GoShop));
        RebuildLayout();
    }

    /// <summary>The part of the shop that sells it.</summary>
    public void SetCategory(string shopCategory) => targetShopCategory = shopCategory;

    void GoShop()
    {
        if (UISystem.Lobby is not { } lobby) return;
        UISystem.Instance.CloseAll(UISystem.UIDef.EType.Popup);
        lobby.GotoShop(targetShopCategory);
    }
}
