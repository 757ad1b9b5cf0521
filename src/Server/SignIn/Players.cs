namespace Velmora.Server;

/// <summary>Who plays at this moment. An account plays on one connection.</summary>
sealed class Players
{
    readonly Dictionary<long, ServerConnection> present = [];

    /// <summary>Who comes back with the same key has lost his old connection.</summary>
    public void Enter(ServerConnection connection, long account, long key)
    {
        Leave(connection);
        Dismiss(account, LeaveReason.Closed);
        (connection.AccountUID, connection.Key) = (account, key);
        present[account] = connection;
    }

    public void Dismiss(long account, LeaveReason why)
    {
        if (!present.Remove(account, out var connection)) return;
        (connection.AccountUID, connection.Known) = (0, null);
        connection.Left(why);
    }

    public void Leave(ServerConnection connection)
    {
        if (present.GetValueOrDefault(connection.AccountUID) == connection) present.Remove(connection.AccountUID);
        (connection.AccountUID, connection.Known) = (0, null);
    }
}
