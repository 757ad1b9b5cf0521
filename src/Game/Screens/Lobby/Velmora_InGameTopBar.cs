using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The top bar outside the lobby. Its buttons open the in-game shop popup in place of the shop page.</summary>
public sealed class Velmora_InGameTopBar : AccountBar
{
    [Bindable] void OnClickGold() => Velmora_Lobby.Open("UIPopup_InGameShop");
    [Bindable] void OnClickCash() => Velmora_Lobby.Open("UIPopup_InGameShop");
}
