using System.Collections.Concurrent;
using System.Text.Json;
using Velmora.NetLink;

namespace Velmora.Server.Tests;

/// <summary>
/// A player without a game: he speaks to the server as a client does, and keeps the same copy of his account.
/// </summary>
sealed class TestClient(TestServer server)
{
    readonly BlockingCollection<AnyPacket> answers = [];

    string last = "";

    /// <summary>The kinds of all requests that the player has ever made.</summary>
    public HashSet<Type> Asked { get; } = [];

    public ServerConnection Game { get; private set; } = null!;

    public string DeviceID { get; init; } = Guid.NewGuid().ToString("N");
    public string Version { get; set; } = Application.Version;
    public int UtcOffset { get; init; } = 9;

    /// <summary>
    /// Whether the player sends twice what may be repeated, as after lost
    /// answers. The second time must change nothing, or his copy is out of date.
    /// </summary>
    public bool RepeatsHimself { get; init; }

    public ExternalLoginID Identity { get => field ??= new(DeviceID, ELoginChannelCode.Guest, ""); set; }
    public CONNECT_ACK Way { get; private set; } = new();

    /// <summary>Why the server has ended the connection; none as long as it is content.</summary>
    public LeaveReason? Left { get; private set; }

    public TotalGameData Copy { get; private set; } = new();

    /// <summary>Signs in, with the whole way from the start.</summary>
    public LOGIN_ACK SignIn()
    {
        Way = Connect().Good();
        return Login().Good();
    }

    public CONNECT_ACK Connect(string? token = null)
    {
        token ??= FetchToken();
        var request = new CONNECT_REQ { ID = Identity, deviceID = DeviceID, zurAdminLoginToken = token };
        return Say<CONNECT_ACK>(Open(Endpoint.Entry), request);
    }

    public string FetchToken() => server.TokenOf(DeviceID);

    /// <summary>Where the player is; the default is this program, which has no limits.</summary>
    public RemoteNetwork From { get; init; }

    public ServerConnection Open(Endpoint endpoint) =>
        server.Core.Open(endpoint, answers.Add, why => Left = why, from: From);

    public LOGIN_ACK Login()
    {
        Game = Open(Endpoint.Game);
        var all = Ask<LOGIN_ACK>(SignInAgain());
        if (!all.IsError()) Copy = CopyOf(all);
        return all;
    }

    LOGIN_REQ SignInAgain() => new()
    {
        ID = Identity,
        clientInfo = new() { version = Version, deviceID = DeviceID, UTC_Offset = UtcOffset, CountryCode = "KR" },
    };

    static TotalGameData CopyOf(LOGIN_ACK all) => new()
    {
        inventory = all.inventory,
        account = new()
        {
            dbAccount = all.dbAccount, character = all.characters, ability = all.ability, playData = all.playData,
            achieveData = all.achieveData, battlePass = all.battlePass, rankGameData = all.rankGameData,
            postBox = all.postBox, friendData = all.friendData,
            keyValues = all.keyValues, agreeData = all.agrees, serverData = all.serverData,
        },
    };

    /// <summary>Asserts that the answers have changed the copy to what a new sign-in would bring.</summary>
    public void AssertIsUpToDate()
    {
        var fresh = AccountRows.Of(CopyOf(Ask<LOGIN_ACK>(SignInAgain()).Good()));
        var own = AccountRows.Of(Copy);
        if (fresh.SequenceEqual(own)) return;
        throw new InvalidOperationException($"""
            After {last}
            the server has
            {string.Join('\n', fresh.Except(own))}
            but the client
            {string.Join('\n', own.Except(fresh))}
            """);
    }

    /// <summary>Sends a request as the signed-in player. What the answer changes is merged.</summary>
    public TAck Ask<TAck>(BaseREQ request) where TAck : BaseACK
    {
        if (request is not LOGIN_REQ) last = $"{request.GetType().Name} {Json.Write(request)}";
        Asked.Add(request.GetType());
        request.AccountUID = Way.AccountUID;
        request.LoginAuthKey = Way.authkey;
        var answer = Say<TAck>(Game, request);
        if (answer.IsError()) return answer;
        if (answer is ChangeACK with) Copy.MergeAssetChange(with.changes);
        if (RepeatsHimself && request is IRepeatable and not LOGIN_REQ) Say<TAck>(Game, request).Good();
        return answer;
    }

    /// <summary>Runs a developer's command, where the server allows them.</summary>
    public void Cheat(string name, object? options = null) => Ask<CHEAT_ACK>(
        new CHEAT_REQ { typeBaseCheat = name, jsonBaseCheat = JsonSerializer.Serialize(options ?? new { }) }).Good();

    /// <summary>Where the server allows cheats.</summary>
    public void GiveItem(long itemid, long amount, EItemGrade grade = EItemGrade.eNormal) =>
        Cheat("Velmora_AddItem", new { itemid, amount, grade });

    /// <summary>The run as the server has it.</summary>
    public string StoredRun() => Ask<LOGIN_ACK>(SignInAgain()).playData.db_PlayData!.PlayDataJSON;

    /// <summary>Counts the answers that come, and waits for that many at most.</summary>
    public int CountAnswers(int most)
    {
        int count = 0;
        while (count < most && answers.TryTake(out _, TimeSpan.FromSeconds(60))) count++;
        return count + answers.Count;
    }

    /// <summary>What the server tells the player unasked.</summary>
    public TAck Hear<TAck>() where TAck : BaseACK
    {
        if (!answers.TryTake(out var news, TimeSpan.FromSeconds(60)) || news.type != typeof(TAck).Name)
            throw new InvalidOperationException($"The server said {news?.type ?? "nothing"}");
        return Json.Read<TAck>(news.json)!;
    }

    public TAck Say<TAck>(ServerConnection to, BaseREQ request) where TAck : BaseACK => (TAck)Say(to, request);

    /// <summary>Sends a request. Exactly one answer comes, and it is the request's own.</summary>
    public BaseACK Say(ServerConnection to, BaseREQ request)
    {
        server.Core.Post(to, AnyPacket.FromBasePacket(request));
        var expected = request.GetType().Name.Replace("_REQ", "_ACK");
        if (!answers.TryTake(out var answer, TimeSpan.FromSeconds(60)) || answer.type != expected || answers.Count > 0)
            throw new InvalidOperationException($"{request.GetType().Name} was answered by {answer?.type ?? "nobody"}");
        var kind = typeof(BaseACK).Assembly.GetType($"{typeof(BaseACK).Namespace}.{expected}")!;
        return (BaseACK)Json.Read(answer.json, kind)!;
    }
}

static class Answers
{
    /// <summary>Asserts that an answer is a good one, and returns it.</summary>
    public static TAck Good<TAck>(this TAck answer) where TAck : BaseACK =>
        !answer.IsError()
            ? answer
            : throw new InvalidOperationException($"{typeof(TAck).Name}: {answer.errorDesc} ({answer.errorCode})");
}
