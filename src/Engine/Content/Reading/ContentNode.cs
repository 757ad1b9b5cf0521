namespace Velmora.Engine;

enum NodeKind : byte { None, Truth, Number, Text, List, Record }

/// <summary>One written value, and where it stands. Nothing is decided yet about what it means.</summary>
sealed class ContentNode(ContentText source, int start, NodeKind kind)
{
    public ContentText Source => source;

    /// <summary>Place of its first byte in the source.</summary>
    public int Start => start;
    public NodeKind Kind => kind;

    /// <summary>Of a text; digits of a number; "true" or "false".</summary>
    public string Text { get; init; } = "";

    /// <summary>Of a list.</summary>
    public List<ContentNode> Items { get; init; } = [];

    /// <summary>Of a record, as written.</summary>
    public List<Member> Members { get; init; } = [];

    public readonly record struct Member(string Name, int Start, ContentNode Value);

    public ContentNode? this[string member]
    {
        get
        {
            foreach (var m in Members) if (m.Name == member) return m.Value;
            return null;
        }
    }

    /// <summary>The value itself, unless its author wrote something of another form.</summary>
    public ContentNode Expect(NodeKind wanted, string example) => kind == wanted ? this : throw new Fault(this, $"Expected {example}, found {this}");

    public bool AsTruth() => Expect(NodeKind.Truth, "true or false").Text == "true";
    public string AsText() => Expect(NodeKind.Text, "a text").Text;
    public List<ContentNode> AsList() => Expect(NodeKind.List, "a list [ … ]").Items;
    public List<Member> AsRecord() => Expect(NodeKind.Record, "{ \"name\": value, … }").Members;

    /// <summary>The same with a word in the place of every star.</summary>
    public ContentNode With(string word) => new(source, start, kind)
    {
        Text = kind == NodeKind.Text ? Text.Replace("*", word) : Text,
        Items = Items.ConvertAll(item => item.With(word)),
        Members = Members.ConvertAll(member => member with { Value = member.Value.With(word) }),
    };

    /// <summary>For messages: what somebody sees who looks at the file.</summary>
    public override string ToString() => kind switch
    {
        NodeKind.None => "null",
        NodeKind.Text => $"\"{Text}\"",
        NodeKind.List => "a list",
        NodeKind.Record => "a record",
        _ => Text,
    };
}
