using Velmora.Account;
using Velmora.Data;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Presents a hero who has just joined.</summary>
public sealed class UIPopup_NewCharacter : UIPopup
{
    [Authored] public LobbyEntity lobbyEntity = null!;
    [Authored] public Text text_Name = null!, text_Desc = null!;
    [Authored] public Button? btnClose;

    /// <summary>Shows the current hero until <see cref="SetData"/> names another.</summary>
    protected override void OnCreated() => SetData(GameDataManager.Instance.currentChar);

    protected override void OnStarted() => lobbyEntity.PlayAnim();

    public void SetData(DB_Character hero)
    {
        lobbyEntity.Init(hero);
        text_Name.SetKey(hero.characterType);
        text_Desc.SetKey($"{hero.characterType}:캐릭터설명");
    }

    /// <summary>Leaves the battle. If there is none, closes only the popup.</summary>
    [Bindable]
    public void GotoLobby()
    {
        if (Velmora_BattleScene.Instance is { } battle) battle.OnGotoLobby(); else Close();
    }
}
