namespace Velmora.Server;

/// <summary>Knows the signed-in connections. An account has at most one.</summary>
sealed class Players
{
    readonly Dictionary<long, ServerConnection> present = [];

    /// <summary>Signs the connection in, and closes the account's previous one.</summary>
    public void Enter(ServerConnection connection, long account, long key)
    {
        Leave(connection);
        Dismiss(account, LeaveReason.Closed);
        connection.AccountUID = account;
        connection.Key = key;
        present[account] = connection;
    }

    public void Dismiss(long account, LeaveReason why)
    {
        if (!present.Remove(account, out var connection)) return;
        connection.AccountUID = 0;
        connection.Cache = null;
        connection.Left(why);
    }

    /// <summary>Sends a player something that he has not asked for, if he is here.</summary>
    public void Tell(long account, BaseACK news) =>
        present.GetValueOrDefault(account)?.Answer(AnyPacket.FromBasePacket(news));

    public void Leave(ServerConnection connection)
    {
        if (present.GetValueOrDefault(connection.AccountUID) == connection) present.Remove(connection.AccountUID);
        connection.AccountUID = 0;
        connection.Cache = null;
    }
}
