using System.Text;
using System.Text.Json;

namespace Velmora.Server;

/// <summary>Checks the lists in a request's text before any record is made from it.</summary>
static class RequestLists
{
    /// <summary>
    /// The most entries in all lists of a request together. That is far
    /// more than a long run reports, and still parsed in milliseconds.
    /// </summary>
    const int MostEntries = 20_000;

    /// <exception cref="JsonException">A list holds a null, or there are too many entries.</exception>
    public static void Check(string json)
    {
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(json));
        int entries = 0;
        for (var previous = JsonTokenType.None; reader.Read(); previous = reader.TokenType)
        {
            if (!IsListEntry(reader.TokenType, previous)) continue;
            if (reader.TokenType == JsonTokenType.Null || ++entries > MostEntries)
                throw new JsonException("A null in a list, or too many entries", null, 0, reader.TokenStartIndex);
        }
    }

    /// <summary>Whether a value begins here without a member name before it.</summary>
    static bool IsListEntry(JsonTokenType token, JsonTokenType previous) =>
        token is not (JsonTokenType.PropertyName or JsonTokenType.EndObject or JsonTokenType.EndArray)
        && previous is not (JsonTokenType.PropertyName or JsonTokenType.None);
}
