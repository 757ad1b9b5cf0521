namespace Velmora.Server;

/// <summary>
/// Where the stand-alone server keeps its data, unless the operator names another folder: beside that of the player on
/// this machine, who may delete his own to begin anew.
/// </summary>
public static class ServerFolder
{
    public static string Usual => For(Folders.OfUser);

    /// <param name="player">The player's folder. Early versions made the server's inside it: that one goes on.</param>
    public static string For(string player)
    {
        var inside = Path.Combine(player, "server");
        return Directory.Exists(inside) && !Directory.Exists(Beside(player)) ? inside : Beside(player);
    }

    public static string Beside(string player) => player + ".Server";
}
