using Dapper;

namespace Velmora.Server;

/// <summary>A player's profile: nickname, agreement to the terms, finished guides and one-time popups.</summary>
static class Profile
{
    const int GuideCount = 32;
    static readonly int questionCount = Enum.GetValues<DB_AccountAgree.AgreementType>().Length;

    public static void Agree(RequestScope my, UPDATE_AGREEMENT_REQ ask, UPDATE_AGREEMENT_ACK answer)
    {
        var answers = ask.agreementData.agree;
        Refusal.Unless(answers.Count <= questionCount);
        Refusal.Unless(answers.TrueForAll(a => Enum.IsDefined(a.AgreeType) && a.AgreeValue is >= -1 and <= 1));
        my.Agreements.MergeAll(ask.agreementData);
        answer.agreementData = my.Agreements;
    }

    public static void CompleteGuide(RequestScope my, GUIDE_COMPLETE_REQ ask, GUIDE_COMPLETE_ACK answer)
    {
        Refusal.Unless(ask.guideID is >= 0 and < GuideCount);
        my.ServerData.GuideComplete(ask.guideID);
    }

    /// <summary>
    /// Sets the nickname, once. Who has it already asks again because the answer was lost, and gets it again.
    /// </summary>
    public static void ChooseName(RequestScope my, REGISTER_NICKNAME_REQ ask, REGISTER_NICKNAME_ACK answer)
    {
        var name = ask.NickName;
        Refusal.Unless(REGISTER_NICKNAME_REQ.IsValidNickName(name) == ENickNameCheckResult.OK, No.BadName);
        if (name != my.Account.NickName) Reserve(my, name);
        my.Account.UpdateNickName(name, my.Store);
    }

    /// <summary>Takes a name that nobody has yet. It is shown in rich text, so it must not contain tags.</summary>
    static void Reserve(RequestScope my, string name)
    {
        Refusal.Unless(string.IsNullOrEmpty(my.Account.NickName));
        Refusal.Unless(VisibleText.HasOnlyVisible(name), No.BadName);
        Refusal.Unless(!name.Any(c => c is '<' or '>'), No.BadName);
        Refusal.Unless(!IsTaken(my, name), No.NameTaken);
        using var connection = my.Store.GetConnection(0);
        TableRows.Insert(connection, new DB_NickName { AccountUID = my.AccountUID, Form = DB_NickName.FormOf(name) });
    }

    static bool IsTaken(RequestScope my, string name)
    {
        var form = DB_NickName.FormOf(name);
        if (my.Content.rivals.Exists(rival => DB_NickName.FormOf(rival.nickName) == form)) return true;
        using var connection = my.Store.GetConnection(0);
        const string Query = "select exists (select 1 from GdNickName where Form=@form)";
        return connection.ExecuteScalar<bool>(Query, new { form });
    }

    public static void HasSeenReview(RequestScope my)
    {
        my.Account.IsShowReview = true;
        my.Store.UpdateAccount(my.Account);
    }

    public static void HasSeenPackages(RequestScope my) => my.Account.UpdateShowPackageRecommend(true, my.Store);
}
