namespace Velmora.Server;

/// <summary>
/// Links more sign-in identities to an account. An identity that has an account already keeps that one.
/// </summary>
static class AccountLinking
{
    static readonly int channelCount = Enum.GetValues<ELoginChannelCode>().Count(c => c != ELoginChannelCode.eNone);

    public static void ShowAccounts(RequestScope my, QUERY_DEVICE_ACCOUNT_REQ ask, QUERY_DEVICE_ACCOUNT_ACK answer)
    {
        Refusal.Unless(ask.listInfo.Count <= channelCount);
        foreach (var wish in ask.listInfo)
        {
            var id = new ExternalLoginID(wish.AccountID, wish.ChannelCode, "");
            if (!IsProven(my, id) || Identities.Find(my.Store, id) is not { } known) continue;
            long exp = Identities.ExpOf(my.Store, known.AccountUID);
            answer.listInfo.Add(new() { ChannelCode = wish.ChannelCode, accountExp = exp });
        }
    }

    public static void Link(RequestScope my, ACCOUNT_LINK_REQ ask, ACCOUNT_LINK_ACK answer)
    {
        answer.ID = ask.fromID;
        if (!IsProven(my, ask.toID)) return;
        if (Identities.Find(my.Store, ask.toID) is null) Identities.Add(my, ask.toID, my.AccountUID);
        answer.result = true;
        answer.ID = ask.toID;
    }

    /// <summary>Whether the identity is signed in on the device that makes the request.</summary>
    static bool IsProven(RequestScope my, ExternalLoginID id) =>
        LoginKeys.DeviceOf(my.Store, my.AccountUID) is { } device && Identities.IsProvenFor(my.Store, id, device);
}
