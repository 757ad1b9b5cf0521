namespace Velmora.Data;

/// <summary>A season of the rank game as an account has left it. Only the server reads it.</summary>
[Table("GdRankSeason")]
public sealed class DB_RankSeason
{
    public const string SP_Select = "P_GdRankSeason_SEL";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public int RankGameSeasonNo { get; set; }

    /// <summary>The season's points and claims, as the client gets them at sign-in.</summary>
    public string DataJSON { get; set; } = "";

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdRankSeason` (
            `AccountUID` INTEGER NOT NULL,
            `RankGameSeasonNo` INTEGER NOT NULL,
            `DataJSON` TEXT NOT NULL,
            PRIMARY KEY (`AccountUID`, `RankGameSeasonNo`))
        """;
}
