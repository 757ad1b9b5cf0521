/*
 * Holds one talent of an account as a row keyed by account and talent, so the level is the only
 * stored value that changes.
 */
namespace Velmora.Data;

/// <summary>A talent that an account has learnt.</summary>
[Table("GdAccountAbillty")]
public class DB_AbilityData : IRecord<DB_AbilityData>
{
    public const string SP_SelectAll = "P_GdAccountAbillty_SEL_200101";
    public const string SP_Merge = "P_GdAccountAbillty_MER_200101";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long AbilltyID { get; set; }
    public int AbilltyLevel { get; set; }

    /// <summary>
    /// Looked up on first read and then kept, so set AbilltyID before that; a null result is looked
    /// up again.
    /// </summary>
    public AbilityInfo? info => field ??= AbilltyID > 0 ? GameInfoManager.Instance.ability.Get(AbilltyID) : null;

    /// <summary>
    /// Leaves the key alone, so the caller must pair rows of the same talent.
    /// </summary>
    public void CopyFrom(DB_AbilityData other) => AbilltyLevel = other.AbilltyLevel;

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdAccountAbillty` (
            `AccountUID` INTEGER NOT NULL,
            `AbilltyID` INTEGER NOT NULL,
            `AbilltyLevel` INTEGER NOT NULL,
            PRIMARY KEY (`AccountUID`, `AbilltyID`))
        """;
}
