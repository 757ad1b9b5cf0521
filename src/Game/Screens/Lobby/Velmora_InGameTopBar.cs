using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The top bar outside the lobby. Its buttons open the in-game shop popup in place of the shop page.</summary>
public sealed class Velmora_InGameTopBar : AccountBar
{
    [Authored] public Button gold = null!, cash = null!;

    [Bindable] void OnClickGold() => OpenShop("Hidden:인게임_골드상점", closeUI: false);
    [Bindable] void OnClickCash() => OpenShop("젬", closeUI: true);

    static void OpenShop(string category, bool closeUI) =>
        UISystem.Instance.Show<UIPopup_InGameShop>()?.SetData(category, closeUI);
}
