/*
 * Runs on the host what a client asks through its lobby player. RunCommand picks a handler by the
 * command's name, and the handler answers the owner with a call that RunCall takes up on the
 * client. Login keeps the account in stored, from which FillRows fills the two synced lists.
 */
namespace Velmora.DevTools;

// The host's side.
public sealed partial class RPGLobbyPlayer
{
    /// <summary>The controller id for this connection's next battle player.</summary>
    short uid = 10;

    /// <summary>The stored account; none until the login has succeeded.</summary>
    PrototypeAccounts.Entry? stored;

    bool isLoggingIn;

    static RPGNetworkManager Manager => RPGNetworkManager.instance;

    protected internal override bool MayObserve(Connection connection) => connection == Owner;

    protected internal override bool AcceptsBeforeLogin(string command) => command == nameof(CmdLogin);

    protected internal override bool RunCommand(string name, WireReader arguments)
    {
        switch (name)
        {
            // C# evaluates arguments from left to right, so the id is read before the password,
            // the order in which CmdLogin writes them.
            case nameof(CmdLogin): Login(arguments.Text(), arguments.Text()); return true;
            case nameof(CmdCreateCharacter): CreateCharacter(arguments.Text()); return true;
            case nameof(Cmd_CheatAddItem): RefuseItem(arguments.Int(), arguments.Int()); return true;
            case nameof(Cmd_StartBattle): StartBattle(); return true;
            default: return false;
        }
    }

    /// <summary>Logs in, and only once after a double click.</summary>
    void Login(string id, string password)
    {
        if (isLoggingIn || stored is not null) return;
        // Set before the check starts, since hashing can take several frames and another login
        // command may arrive meanwhile. OnLoginChecked clears it, so a refused client can try
        // again.
        isLoggingIn = true;
        Run(Manager.Accounts.Login(id, password, OnLoginChecked));
    }

    void OnLoginChecked(PrototypeAccounts.Entry? entry)
    {
        stored = entry;
        isLoggingIn = false;
        Owner?.IsLoggedIn = entry is not null;
        // Comes before the answer: on success the client opens the lobby or the character popup by
        // its characters.Count.
        FillRows();
        TargetRpcLogin(entry is not null);
    }

    void CreateCharacter(string nickName)
    {
        bool success = stored is not null && Manager.Accounts.CreateCharacter(stored, nickName);
        // Needed even if nothing was created now: another connection on the same account may have
        // made the character, which this player's lists still lack.
        FillRows();
        TargetRpcCreateCharacter(success);
    }

    void FillRows()
    {
        if (stored is null) return;
        account.Set([stored.account]);
        characters.Set(stored.characters);
    }

    /// <summary>Refuses to give an item: the prototype's accounts own none.</summary>
    void RefuseItem(int itemID, int amount) => TargetRpc_CheatAddItem(false, itemID, amount);

    void StartBattle()
    {
        if (Host is null || Owner is null) return;
        var player = Manager.templateBattlePlayer.Copy();
        if (NickName != "") player.playerName.Value = NickName;
        Host.AddPlayer(Owner, player, uid++);
        TargetRpc_StartBattle();
    }

    // ---- its answers ----

    void TargetRpcLogin(bool success) => SendToOwner(Call().Flag(success));

    void TargetRpcCreateCharacter(bool success) => SendToOwner(Call().Flag(success));

    void TargetRpc_CheatAddItem(bool success, int itemID, int amount) =>
        SendToOwner(Call().Flag(success).Int(itemID).Int(amount));

    void TargetRpc_StartBattle() => SendToOwner(Call());
}
