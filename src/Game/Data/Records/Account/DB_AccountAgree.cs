/*
 * Stores one answer for each account and kind of terms, since both together form the primary key.
 */
namespace Velmora.Data;

/// <summary>What the player answered to one kind of terms.</summary>
[Table("GdAccountAgree")]
public class DB_AccountAgree
{
    public enum AgreementType
    {
        /// <summary>
        /// Numbering runs on from 1, so PrivacyAgreeTerms is 5. The number is stored as part of the
        /// key: add new kinds at the end, or existing rows change their meaning.
        /// </summary>
        FirstLoginAgreeTerms = 1, ShopCheckAgeAgreeTerms, PushAgreeTerms, NightPushAgreeTerms, PrivacyAgreeTerms,
    }

    public const string SP_SelectAll = "P_GdAccountAgree_SEL_200101";
    public const string SP_Merge = "P_GdAccountAgree_MER_200101";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public AgreementType AgreeType { get; set; }

    /// <summary>The player's answer: 1 = agreed, -1 = not answered yet.</summary>
    public int AgreeValue { get; set; }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdAccountAgree` (
            `AccountUID` INTEGER NOT NULL,
            `AgreeType` INTEGER NOT NULL,
            `AgreeValue` INTEGER NOT NULL,
            PRIMARY KEY (`AccountUID`, `AgreeType`))
        """;
}
