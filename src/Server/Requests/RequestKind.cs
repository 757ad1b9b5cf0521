using System.Text.Json;

namespace Velmora.Server;

/// <summary>A request type and the rule that handles it.</summary>
abstract class RequestKind(string name, bool isNotice)
{
    public string Name => name;

    /// <summary>It gets no answer.</summary>
    public bool IsNotice => isNotice;

    /// <summary>It may be sent before signing in.</summary>
    public bool IsForStrangers { get; init; }

    /// <exception cref="JsonException">The text is no such message.</exception>
    public abstract BaseREQ Read(string json);

    protected static T Read<T>(string json) where T : BaseREQ
    {
        RequestLists.Check(json);
        return Json.Read<T>(json) ?? throw new JsonException("The message is null");
    }

    /// <summary>Runs the rule and returns its answer; null for a notice.</summary>
    public abstract BaseACK? Handle(RequestScope my, BaseREQ request);

    protected abstract BaseACK NewAnswer();

    public AnyPacket Refuse(No why, PacketError code = PacketError.BadRequest, long account = 0)
    {
        var answer = NewAnswer();
        (answer.errorCode, answer.errorDesc, answer.errorLogCode) =
            (code, Refusal.KeyOf(why), BaseACK.BuildErrorLogCode(name, account, ""));
        return AnyPacket.FromBasePacket(answer);
    }

    /// <summary>Refuses a request that the server could not carry out.</summary>
    public AnyPacket Fail(Exception failure, long account = 0)
    {
        var why = Refusal.ReasonOf(failure);
        // UnknownError lets a client that is signing in try again.
        bool canPass = why is No.Busy or No.DiskFull or No.Forbidden;
        return Refuse(why, IsForStrangers && canPass ? PacketError.UnknownError : PacketError.BadRequest, account);
    }
}

sealed class RequestKind<TReq, TAck>(Action<RequestScope, TReq, TAck> rule) : RequestKind(typeof(TReq).Name, false)
    where TReq : BaseREQ where TAck : BaseACK, new()
{
    public override BaseREQ Read(string json) => Read<TReq>(json);
    protected override BaseACK NewAnswer() => new TAck();

    public override BaseACK Handle(RequestScope my, BaseREQ request)
    {
        var answer = new TAck();
        rule(my, (TReq)request, answer);
        if (answer is ChangeACK with) with.changes = AssetChangeData.assetChangeData;
        return answer;
    }
}

sealed class NoticeKind<TNotice>(Action<RequestScope> rule)
    : RequestKind(typeof(TNotice).Name, true) where TNotice : BaseREQ
{
    public override BaseREQ Read(string json) => Read<TNotice>(json);
    protected override BaseACK NewAnswer() => throw new NotSupportedException();

    public override BaseACK? Handle(RequestScope my, BaseREQ request)
    {
        rule(my);
        return null;
    }
}
