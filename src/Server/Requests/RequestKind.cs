using System.Text.Json;

namespace Velmora.Server;

/// <summary>A request type and the rule that handles it.</summary>
/// <param name="isNotice">Whether the request gets no answer.</param>
abstract class RequestKind(string name, bool isNotice)
{
    public string Name => name;

    /// <summary>Whether the request may be sent before signing in.</summary>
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

    /// <summary>
    /// The answer to a request that was not carried out; null for a notice. A line in the log tells why, with the code
    /// that the player's message box shows.
    /// </summary>
    public AnyPacket? Refuse(Exception failure, ServerConnection from, ClientLog log)
    {
        var why = Refusal.ReasonOf(failure);
        var logCode = BaseACK.BuildErrorLogCode(name, from.AccountUID, "");
        log.Warn(from.From, $"{logCode} {(failure is Refusal ? failure.Message : $"{why}: {failure.GetType().Name}")}");
        if (isNotice) return null;

        // UnknownError lets a client that is signing in try again.
        bool canPass = failure is not Refusal && why is (No.Busy or No.DiskFull or No.Forbidden);
        var answer = NewAnswer();
        answer.errorCode = IsForStrangers && canPass ? PacketError.UnknownError : PacketError.BadRequest;
        answer.errorDesc = Refusal.KeyOf(why);
        answer.errorLogCode = logCode;
        return AnyPacket.FromBasePacket(answer);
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
