/*
 * Keeps at most one unfinished run for each account, because the account alone is the primary key;
 * the run is one opaque text that must not be null.
 */
namespace Velmora.Data;

/// <summary>The unfinished run of an account, as text.</summary>
[Table("GdPlayDataJSON")]
public sealed class DB_PlayData
{
    public const string SP_Select = "P_GdPlayDataJSON_SEL_200101";
    public const string SP_Merge = "P_GdPlayDataJSON_MER_200101";

    [ExplicitKey] public long AccountUID { get; set; }
    public string PlayDataJSON { get; set; } = "";

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdPlayDataJSON` (
            `AccountUID` INTEGER PRIMARY KEY,
            `PlayDataJSON` TEXT NOT NULL)
        """;
}
