using Velmora.Data;
using static Velmora.Data.DB_AccountAgree;

namespace Velmora.Account;

/// <summary>What a player answered to the terms.</summary>
public sealed class AccountAgreementData : AccountPart
{
    /// <summary>The hours between which notices count as notices at night, as the question about them says.</summary>
    const int NightBegins = 21, NightEnds = 8;

    public List<DB_AccountAgree> agree = [];

    public AccountAgreementData() { }
    public AccountAgreementData(long accountUID, IDatabase? database) : base(accountUID, database) =>
        agree = Load<DB_AccountAgree>(DB_AccountAgree.SP_SelectAll);

    public bool IsAgree(AgreementType type) => Find(type)?.AgreeValue == 1;
    public DB_AccountAgree? Find(AgreementType type) => agree.Find(a => a.AgreeType == type);

    /// <param name="localTime">The time at which the notice would be shown, as the player's clock tells it.</param>
    public bool AllowsNotice(DateTime localTime)
    {
        bool isNight = localTime.Hour is >= NightBegins or < NightEnds;
        return IsAgree(AgreementType.PushAgreeTerms) && (!isNight || IsAgree(AgreementType.NightPushAgreeTerms));
    }

    /// <summary>Sets an answer in memory only; all are sent together later.</summary>
    public void Merge(AgreementType type, int value)
    {
        var row = Find(type);
        if (row is null) agree.Add(row = new() { AccountUID = accountUID, AgreeType = type });
        row.AgreeValue = value;
    }

    /// <summary>Stores the client's answers that differ from the stored ones.</summary>
    public void MergeAll(AccountAgreementData? ofClient)
    {
        if (ofClient is null || database is null) return;
        using var connection = database.GetConnection(0);
        foreach (var answer in ofClient.agree)
        {
            if (Find(answer.AgreeType)?.AgreeValue == answer.AgreeValue) continue;
            Merge(answer.AgreeType, answer.AgreeValue);
            var row = Find(answer.AgreeType)!;
            connection.MergeSP(row, DB_AccountAgree.SP_Merge);
            ServerActionLogData.NewDataLog<LdAccountAgreeLog>().CopyFromDatabase(row);
        }
    }
}
