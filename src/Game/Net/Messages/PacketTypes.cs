using System.Collections.Frozen;

namespace PacketDef;

/// <summary>Maps wire names to message classes. A name from outside can select only these types.</summary>
public static class PacketTypes
{
    static readonly FrozenDictionary<string, Type> byName =
        typeof(BasePacket).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsSubclassOf(typeof(BasePacket)))
            .ToFrozenDictionary(t => t.Name);

    public static Type? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>The name of the answer to a request; null for a notice.</summary>
    public static string? AnswerTo(string request) =>
        request.EndsWith("_REQ", StringComparison.Ordinal) ? request[..^4] + "_ACK" : null;

    /// <summary>The error answer for a request that no server answered; null for a notice.</summary>
    public static BaseACK? Refuse(string request, string reason)
    {
        if (AnswerTo(request) is not { } name || Find(name) is not { } type) return null;
        var answer = (BaseACK)Activator.CreateInstance(type)!;
        (answer.errorCode, answer.errorDesc) = (PacketError.HttpError, reason);
        return answer;
    }
}
