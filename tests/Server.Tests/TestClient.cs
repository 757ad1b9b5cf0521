/*
 * Plays the client's part against an in-process server. SignIn runs Connect, which fetches a token
 * and speaks to the entry endpoint, and then Login, which opens the game connection and fills
 * Copy. After that, Ask signs each request with the data in Way and merges the changes into Copy.
 * All connections put their answers into one shared queue, so requests have to go one at a time.
 */
using System.Collections.Concurrent;
using System.Text.Json;

namespace Velmora.Server.Tests;

/// <summary>A player without a game: he speaks to the server as a client does, and keeps the same copy of his account.</summary>
sealed class TestClient(TestServer server)
{
    readonly BlockingCollection<AnyPacket> answers = [];
    /// <summary>
    /// Null until Login; before that, Ask opens a new game connection for each request.
    /// </summary>
    ServerConnection? game;

    public string DeviceID { get; init; } = Guid.NewGuid().ToString("N");
    /// <summary>
    /// Built on first use, because DeviceID may still be set by an initializer when the constructor
    /// runs.
    /// </summary>
    public ExternalLoginID Identity { get => field ??= new(DeviceID, ELoginChannelCode.Guest, ""); set; }
    public CONNECT_ACK Way { get; private set; } = new();

    /// <summary>None as long as the server is content.</summary>
    public LeaveReason? Left { get; private set; }

    /// <summary>
    /// Login replaces this object, while Ask changes it in place. A reference taken before a second
    /// sign-in no longer sees later changes.
    /// </summary>
    public TotalGameData Copy { get; private set; } = new();

    /// <summary>The whole way in.</summary>
    public LOGIN_ACK SignIn()
    {
        Way = Connect();
        Assert.Null(Way.errorDesc);
        return Login();
    }

    public CONNECT_ACK Connect(string? token = null) =>
        Say<CONNECT_ACK>(Open(Endpoint.Entry), new CONNECT_REQ { ID = Identity, deviceID = DeviceID, zurAdminLoginToken = token ?? FetchToken() });

    public string FetchToken()
    {
        var answer = server.Core.AppInfo.Answer("GET", "/Service/Login", $"?AppCode=V&PublishCode=P&ServerSetCode=S&BuildType=B&Version=1&DeviceID={DeviceID}&MarketType=M&").Result;
        return JsonDocument.Parse(answer.Body).RootElement.GetProperty("Token").GetString()!;
    }

    public ServerConnection Open(Endpoint endpoint) => server.Core.Open(endpoint, answers.Add, why => Left = why);

    public LOGIN_ACK Login()
    {
        // Set before the request, so that Ask sends it over this connection. If the login fails,
        // the previous Copy stays.
        game = Open(Endpoint.Game);
        var all = Ask<LOGIN_ACK>(new LOGIN_REQ { ID = Identity, clientInfo = new() { deviceID = DeviceID, UTC_Offset = 9, CountryCode = "KR" } });
        if (!all.IsError()) Copy = new()
        {
            inventory = all.inventory,
            account = new()
            {
                dbAccount = all.dbAccount, rankGameData = all.rankGameData, ability = all.ability, playData = all.playData, keyValues = all.keyValues, character = all.characters,
                agreeData = all.agrees, postBox = all.postBox, battlePass = all.battlePass, serverData = all.serverData, achieveData = all.achieveData, friendData = all.friendData,
            },
        };
        return all;
    }

    /// <summary>Sends a request as the signed-in player. What the answer changes is merged.</summary>
    public TAck Ask<TAck>(BaseREQ request) where TAck : BaseACK
    {
        (request.AccountUID, request.LoginAuthKey) = (Way.AccountUID, Way.authkey);
        var answer = Say<TAck>(game ?? Open(Endpoint.Game), request);
        if (!answer.IsError() && answer is ChangeACK with) Copy.MergeAssetChange(with.changes);
        return answer;
    }

    /// <summary>Exactly one answer comes, and it is the request's own.</summary>
    public TAck Say<TAck>(ServerConnection to, BaseREQ request) where TAck : BaseACK
    {
        server.Core.Post(to, AnyPacket.FromBasePacket(request));
        // The timeout turns a silent server into a failed test instead of a hang. A surplus answer
        // would stay in the queue and be taken for the next request's.
        Assert.True(answers.TryTake(out var answer, TimeSpan.FromSeconds(60)), $"{request.GetType().Name} got no answer");
        Assert.Equal(typeof(TAck).Name, answer.type);
        return Json.Read<TAck>(answer.json)!;
    }
}
