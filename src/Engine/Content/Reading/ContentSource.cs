using System.Text;
using System.Text.Json;

namespace Velmora.Engine;

/// <summary>One authored file: JSON with comments and trailing commas.</summary>
/// <param name="file">The name of the file for messages.</param>
sealed class ContentSource(string file, byte[] bytes)
{
    static readonly JsonReaderOptions options =
        new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, MaxDepth = 256 };

    public string File => file;

    /// <summary>The "use" that has put this text in, if it is a pattern's; otherwise null.</summary>
    public ContentNode? User { get; private init; }

    /// <summary>The file of this text. For a pattern, the file that uses it, however indirectly.</summary>
    public string OutermostFile => User?.Source.OutermostFile ?? file;

    public ContentSource UsedAt(ContentNode use) => new(file, bytes) { User = use };

    /// <summary>Parses the file. On a syntax error it reports one mistake and returns null.</summary>
    public ContentNode? Parse()
    {
        int mark = bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? 3 : 0;
        var reader = new Utf8JsonReader(bytes.AsSpan(mark), options);
        try
        {
            reader.Read();
            var root = Read(ref reader, mark);
            reader.Read();
            return root;
        }
        catch (JsonException e)
        {
            int line = (int)(e.LineNumber ?? 0) + 1;
            int column = (int)(e.BytePositionInLine ?? 0) + 1;
            Mistakes.Add(new(file, line, column, Plain(e.Message)));
            return null;
        }
    }

    ContentNode Read(ref Utf8JsonReader reader, int mark)
    {
        int start = mark + (int)reader.TokenStartIndex;
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var members = new List<ContentNode.Member>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var name = reader.GetString()!;
                    int at = mark + (int)reader.TokenStartIndex;
                    if (members.Exists(m => m.Name == name))
                        Mistakes.Add(this, at, $"\"{name}\" is written twice here");
                    reader.Read();
                    members.Add(new(name, this, at, Read(ref reader, mark)));
                }
                return new(this, start, NodeKind.Record) { Members = members };
            case JsonTokenType.StartArray:
                var items = new List<ContentNode>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) items.Add(Read(ref reader, mark));
                return new(this, start, NodeKind.List) { Items = items };
            case JsonTokenType.String: return new(this, start, NodeKind.Text) { Text = reader.GetString()! };
            case JsonTokenType.Number:
                return new(this, start, NodeKind.Number) { Text = Encoding.ASCII.GetString(reader.ValueSpan) };
            case JsonTokenType.True: return new(this, start, NodeKind.Truth) { Text = "true" };
            case JsonTokenType.False: return new(this, start, NodeKind.Truth) { Text = "false" };
            default: return new(this, start, NodeKind.None);
        }
    }

    /// <summary>
    /// Makes a node of a value that is embedded in a string or a member name, such as a call's argument.
    /// </summary>
    public ContentNode Word(string word, int start, Type type) =>
        new(this, start, KindOf(type)) { Text = word };

    static NodeKind KindOf(Type type) =>
        type == typeof(bool) ? NodeKind.Truth : type.IsPrimitive ? NodeKind.Number : NodeKind.Text;

    /// <summary>Line and column of a byte, both from 1.</summary>
    public (int Line, int Column) Place(int at)
    {
        var before = bytes.AsSpan(0, at);
        int lineStart = before.LastIndexOf((byte)'\n') + 1;
        return (before.Count((byte)'\n') + 1, Encoding.UTF8.GetCharCount(before[lineStart..]) + 1);
    }

    /// <summary>The parser's message without the position, which is reported separately.</summary>
    static string Plain(string message) =>
        message.IndexOf(" LineNumber", StringComparison.Ordinal) is > 0 and var end ? message[..end] : message;
}
