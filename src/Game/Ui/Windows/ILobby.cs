namespace Velmora.Ui;

/// <summary>What windows and guides want of the lobby, while there is one.</summary>
public interface ILobby
{
    const string SceneName = "Velmora_Lobby";

    /// <summary>The battle page is open.</summary>
    bool IsLobbyBattle();

    /// <summary>Turns to the shop.</summary>
    void GotoShop(string shopCategory);
}
