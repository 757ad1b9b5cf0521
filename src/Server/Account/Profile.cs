using Dapper;

namespace Velmora.Server;

/// <summary>What players say about themselves: their name, their answers to the terms, what they have been shown.</summary>
static class Profile
{
    const int GuideCount = 32;

    public static void Agree(RequestScope my, UPDATE_AGREEMENT_REQ ask, UPDATE_AGREEMENT_ACK answer)
    {
        Refusal.Unless(ask.agreementData.agree.TrueForAll(a => Enum.IsDefined(a.AgreeType) && a.AgreeValue is >= -1 and <= 1));
        my.Agreements.MergeAll(ask.agreementData);
        answer.agreementData = my.Agreements;
    }

    public static void CompleteGuide(RequestScope my, GUIDE_COMPLETE_REQ ask, GUIDE_COMPLETE_ACK answer)
    {
        Refusal.Unless(ask.guideID is >= 0 and < GuideCount);
        my.ServerData.GuideComplete(ask.guideID);
    }

    /// <summary>A name is chosen once. Texts show it among colour tags, so it must not look like one.</summary>
    public static void ChooseName(RequestScope my, REGISTER_NICKNAME_REQ ask, REGISTER_NICKNAME_ACK answer)
    {
        var name = ask.NickName;
        Refusal.Unless(string.IsNullOrEmpty(my.Account.NickName));
        Refusal.Unless(REGISTER_NICKNAME_REQ.IsValidNickName(name) == ENickNameCheckResult.OK && !name.Any(c => char.IsControl(c) || c is '<' or '>' or '\uFFFD'), No.BadName);
        Refusal.Unless(!IsTaken(my, name), No.NameTaken);
        my.Account.UpdateNickName(name, my.Store);
    }

    static bool IsTaken(RequestScope my, string name)
    {
        if (my.Content.rivals.Exists(r => r.nickName.Equals(name, StringComparison.OrdinalIgnoreCase))) return true;
        using var connection = my.Store.GetConnection(0);
        // The store folds only Latin letters, so the rest is compared here.
        return connection.Query<string>("select NickName from GdAccount where length(NickName)=length(@name)", new { name }).Any(n => n.Equals(name, StringComparison.OrdinalIgnoreCase));
    }

    public static void HasSeenReview(RequestScope my)
    {
        my.Account.IsShowReview = true;
        my.Store.UpdateAccount(my.Account);
    }

    public static void HasSeenPackages(RequestScope my) => my.Account.UpdateShowPackageRecommend(true, my.Store);
}
