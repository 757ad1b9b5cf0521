using System.Collections.Frozen;

namespace PacketDef;

/// <summary>The classes of all messages by their names on the wire. Text from outside leads to these and to nothing else.</summary>
public static class PacketTypes
{
    static readonly FrozenDictionary<string, Type> byName =
        typeof(BasePacket).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsSubclassOf(typeof(BasePacket))).ToFrozenDictionary(t => t.Name);

    public static Type? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>The name of the answer to a request; none for a notice.</summary>
    public static string? AnswerTo(string request) => request.EndsWith("_REQ", StringComparison.Ordinal) ? request[..^4] + "_ACK" : null;

    /// <summary>What a request gets when no server answers it; none for a notice.</summary>
    public static BaseACK? Refuse(string request, string reason)
    {
        if (AnswerTo(request) is not { } name || Find(name) is not { } type) return null;
        var answer = (BaseACK)Activator.CreateInstance(type)!;
        (answer.errorCode, answer.errorDesc) = (PacketError.HttpError, reason);
        return answer;
    }
}
