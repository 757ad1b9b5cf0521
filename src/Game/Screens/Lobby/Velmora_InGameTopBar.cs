using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The account's bar outside the lobby. There is no shop to turn to, so its buttons open a small one on the spot.</summary>
public sealed class Velmora_InGameTopBar : AccountBar
{
    [Bindable] void OnClickGold() => Velmora_Lobby.Open("UIPopup_InGameShop");
    [Bindable] void OnClickCash() => Velmora_Lobby.Open("UIPopup_InGameShop");
}
