namespace Velmora.Server;

/// <summary>All that clients can ask for. What is not here does not exist, whatever a message calls itself.</summary>
static class RequestTable
{
    static readonly Dictionary<string, RequestKind> kinds = new RequestKind[]
    {
        new RequestKind<CONNECT_REQ, CONNECT_ACK>(SignIn.Connect) { IsForStrangers = true },
        new RequestKind<GAME_SERVER_FAILOVER_REQ, GAME_SERVER_FAILOVER_ACK>(SignIn.FailOver) { IsForStrangers = true },
        new RequestKind<LOGIN_REQ, LOGIN_ACK>(SignIn.Login) { IsForStrangers = true },
    }.ToDictionary(kind => kind.Name);

    public static RequestKind? Find(string name) => kinds.GetValueOrDefault(name);
}
