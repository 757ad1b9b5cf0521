using System.Collections.Frozen;
using System.Text.Json;
using Velmora.Net;

namespace PacketDef;

/// <summary>Maps wire names to message classes. A name from outside can select only these types.</summary>
public static class PacketTypes
{
    static readonly FrozenDictionary<string, Type> byName =
        TypeNames.TypesIn(typeof(BasePacket).Assembly, typeof(BasePacket).Namespace!)
            .Where(t => !t.IsAbstract && t.IsSubclassOf(typeof(BasePacket)))
            .ToFrozenDictionary(t => t.Name);

    public static IEnumerable<Type> All => byName.Values;

    public static Type? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>The name of the answer to a request; null for a notice.</summary>
    public static string? AnswerTo(string request) =>
        request.EndsWith("_REQ", StringComparison.Ordinal) ? request[..^4] + "_ACK" : null;

    /// <summary>The error answer for a request that no server answered; null for a notice.</summary>
    public static BaseACK? Refuse(string request) =>
        AnswerTo(request) is { } name && Find(name) is { } answer ? NewError(answer) : null;

    /// <summary>
    /// Reads an answer; null when the message is none. One that can't be read becomes an error, so that its request
    /// fails instead of waiting for ever. An error gets its text in the player's language.
    /// </summary>
    public static BaseACK? ReadAnswer(AnyPacket packet)
    {
        if (Find(packet.type) is not { } type || !type.IsSubclassOf(typeof(BaseACK))) return null;
        try
        {
            var answer = (BaseACK?)Json.Read(packet.json, type);
            if (answer?.errorDesc is { Length: > 0 } key && BuiltInServer.TextOf(key) is { Length: > 0 } text)
                answer.errorDesc = text;
            return answer;
        }
        catch (JsonException e)
        {
            Debug.LogException(e);
            return NewError(type);
        }
    }

    /// <summary>
    /// An error answer. Nobody knows whether the request was carried out, so its text does not just say "try again".
    /// </summary>
    static BaseACK NewError(Type answer)
    {
        var error = (BaseACK)Activator.CreateInstance(answer)!;
        error.errorCode = PacketError.HttpError;
        error.errorDesc = StringManager.Instance.GetString("Server:NoAnswer");
        return error;
    }
}
