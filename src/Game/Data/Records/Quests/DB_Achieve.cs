/*
 * Stores one row per account and achievement group, with a progress count and a separate count of
 * rewarded steps.
 */
namespace Velmora.Data;

/// <summary>An account's progress in a group of achievements.</summary>
[Table("GdAchieve")]
public sealed class DB_Achieve : IRecord<DB_Achieve>
{
    public const string SP_SelectAll = "P_GdAchieve_SEL_200420";
    public const string SP_Merge = "P_GdAchieve_MER_200420";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long AchieveGroupID { get; set; }
    public long AchieveCount { get; set; }

    /// <summary>How many steps of the group have been rewarded.</summary>
    public long RewardCount { get; set; }

    /// <summary>
    /// Both key fields stay untouched, so the caller must pair records of the same account and
    /// group.
    /// </summary>
    public void CopyFrom(DB_Achieve other)
    {
        AchieveCount = other.AchieveCount;
        RewardCount = other.RewardCount;
    }

    /// <summary>
    /// AchieveCount has no default, so an insert must supply it, while a missing RewardCount
    /// becomes 0.
    /// </summary>
    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdAchieve` (
            `AccountUID` INTEGER NOT NULL,
            `AchieveGroupID` INTEGER NOT NULL,
            `AchieveCount` INTEGER NOT NULL,
            `RewardCount` INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (`AccountUID`, `AchieveGroupID`))
        """;
}
