using Velmora.Data;

namespace Velmora.DevTools;

/// <summary>
/// A connection's first player object. It carries the account, and only its own client sees it. This file has the
/// client's side.
/// </summary>
public sealed partial class RPGLobbyPlayer : SharedObject
{
    public sealed class SyncList_DB_Account : SyncListClass<DB_Account>;

    public sealed class SyncList_DB_Character : SyncListClass<DB_Character>;

    public readonly SyncList_DB_Account account = new();
    public readonly SyncList_DB_Character characters = new();

    /// <summary>This client's own lobby player; none until the host has spawned it.</summary>
    public static RPGLobbyPlayer? localPlayer { get => field.OrNone(); private set; }

    public string NickName => account is [var first, ..] ? first.NickName : "";

    public long AccountUID() => account is [var first, ..] ? first.AccountUID : 0;

    public long CharUID() => characters is [var first, ..] ? first.CharacterUID : 0;

    protected override Synced[] ListValues() => [account, characters];

    protected internal override void OnClientStarted()
    {
        if (IsLocalPlayer) localPlayer = this;
    }

    // ---- what it asks of the host ----

    public void CmdLogin(string id, string password) => SendToHost(Command().Text(id).Text(password));

    public void CmdCreateCharacter(string nickName) => SendToHost(Command().Text(nickName));

    public void Cmd_CheatAddItem(int itemID, int amount) => SendToHost(Command().Int(itemID).Int(amount));

    public void Cmd_StartBattle() => SendToHost(Command());

    // ---- what it does with the answers ----

    protected internal override bool RunCall(string name, WireReader arguments)
    {
        switch (name)
        {
            case nameof(TargetRpcLogin): OnLoginAnswered(arguments.Flag()); return true;
            case nameof(TargetRpcCreateCharacter): OnCharacterAnswered(arguments.Flag()); return true;
            case nameof(TargetRpc_CheatAddItem): return true;
            case nameof(TargetRpc_StartBattle): UISystem.Instance.Show(nameof(UIScene_Battle)); return true;
            default: return false;
        }
    }

    void OnLoginAnswered(bool success)
    {
        if (!success)
        {
            Scenes.Find<UIPopup_Login>()?.ShowRefusal();
            return;
        }
        UISystem.Instance.Close(nameof(UIPopup_Login));
        UISystem.Instance.Show(characters.Count > 0 ? nameof(UIScene_Lobby) : nameof(UIPopup_CharacterCreate));
    }

    static void OnCharacterAnswered(bool success)
    {
        if (success) UISystem.Instance.Show(nameof(UIScene_Lobby));
    }
}
