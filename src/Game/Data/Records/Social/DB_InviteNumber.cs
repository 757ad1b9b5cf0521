namespace Velmora.Data;

/// <summary>
/// The random number that stands in an account's invite code. Only the server can tell whose it is, so nobody can make
/// up the code of a player who has not given it to him.
/// </summary>
[Table("GdInviteNumber")]
public sealed class DB_InviteNumber
{
    [ExplicitKey] public long AccountUID { get; set; }
    public long Number { get; set; }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdInviteNumber` (
            `AccountUID` INTEGER PRIMARY KEY,
            `Number` INTEGER NOT NULL UNIQUE)
        """;
}
