/*
 * Holds one learnt skill of a hero; the row's existence is what marks the skill as learnt, as
 * DB_Character.FindSkill looks only for the SkillID.
 */
namespace Velmora.Data;

/// <summary>A skill that a hero has learnt.</summary>
[Table("GdCharacterSkill")]
public class DB_CharacterSkill : IRecord<DB_CharacterSkill>
{
    public const string SP_Merge = "P_GdCharacterSkill_MER_200101";
    public const string SP_SelectAll = "P_GdCharacterSkill_SEL_200101";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long CharacterUID { get; set; }
    [ExplicitKey] public long SkillID { get; set; }
    public long SkillLevel { get; set; }

    /// <summary>
    /// Kept after the first successful lookup, so SkillID must be set before this is read.
    /// </summary>
    public AbilityInfo? info => field ??= GameInfoManager.Instance.ability.Get(SkillID);
    /// <summary>
    /// False when the skill has no definition, because comparing with null yields false.
    /// </summary>
    public bool IsMaxLevel => SkillLevel >= info?.maxLevel;

    public void CopyFrom(DB_CharacterSkill other)
    {
        SkillID = other.SkillID;
        SkillLevel = other.SkillLevel;
    }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdCharacterSkill` (
            `AccountUID` INTEGER NOT NULL,
            `CharacterUID` INTEGER NOT NULL,
            `SkillID` INTEGER NOT NULL,
            `SkillLevel` INTEGER NOT NULL,
            PRIMARY KEY (`AccountUID`, `CharacterUID`, `SkillID`))
        """;
}
