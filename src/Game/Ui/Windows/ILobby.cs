namespace Velmora.Ui;

/// <summary>What windows and guides want of the lobby, while there is one.</summary>
public interface ILobby
{
    const string SceneName = "Velmora_Lobby";

    /// <summary>Whether the lobby shows its battle page.</summary>
    bool IsLobbyBattle();

    /// <summary>Turns to the shop, at this category.</summary>
    void GotoShop(string shopCategory);
}
