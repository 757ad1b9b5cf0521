/*
 * Lists scenes as a title and a function that builds the scene and returns the object to look at.
 * Neither entry signs in, so both show whatever account and game tables are current when they run.
 */
namespace Velmora.Play.Tests;

/// <summary>Other sides of the battle page, and the notices that come over it.</summary>
static class LobbyVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Battle tab with a tip", WithTip),
        ("UIPopup_NewWorld without abilities", LastWorld),
    ];

    static SceneObject WithTip()
    {
        Velmora_Lobby.ShowLobby(focusToBattle: true);
        // The hold time is 0 only for the zero-length step that follows the new message; the 8 set
        // afterwards counts from the next step on.
        Scenes.FindAll<UIComponent_Chatting_Lobby>()[0].holdTime = 0;
        ClientChattingManager.Instance.AddChatting(new() { text = "시스템가이드_01".FromTable() });
        Runtime.Step(0);
        Scenes.FindAll<UIComponent_Chatting_Lobby>()[0].holdTime = 8;
        return Velmora_Lobby.Instance!.goLobbyRoot;
    }

    static SceneObject LastWorld()
    {
        var notice = UISystem.Instance.Show<UIPopup_NewWorld>()!;
        notice.SetData(GameInfoManager.Instance.stage.mainDungeonDef!, EDifficulty.eNormal, EWorld.eWorld3);
        return notice.Object;
    }
}
