using System.Globalization;

namespace Velmora.Engine;

enum NodeKind : byte { None, Truth, Number, Text, List, Record }

/// <summary>A parsed JSON value with its position in the file, not yet converted to any type.</summary>
sealed class ContentNode(ContentSource source, int start, NodeKind kind)
{
    public ContentSource Source => source;

    /// <summary>The place of the value's first byte in the source.</summary>
    public int Start => start;
    public NodeKind Kind => kind;

    /// <summary>A text; of numbers the digits, of flags "true" or "false".</summary>
    public string Text { get; init; } = "";

    /// <summary>The items, if the value is a list.</summary>
    public List<ContentNode> Items { get; init; } = [];

    /// <summary>The members, if the value is a record, in the order in which they are written.</summary>
    public List<Member> Members { get; init; } = [];

    /// <summary>Whether a record was put together by "use".</summary>
    public Usage Usage { get; private init; }

    /// <summary>
    /// When several patterns wrote this value: the elements of all of them, in case the field is a list.
    /// </summary>
    List<ContentNode>? Joined { get; init; }

    /// <param name="Source">The text in which the name stands. The value may come from a pattern's user.</param>
    public readonly record struct Member(string Name, ContentSource Source, int Start, ContentNode Value)
    {
        /// <summary>
        /// The parameters of the pattern that is used beside this member, which may be one of them, misspelt.
        /// </summary>
        public string[]? Parameters { get; init; }
    }

    public ContentNode? this[string member]
    {
        get
        {
            foreach (var m in Members) if (m.Name == member) return m.Value;
            return null;
        }
    }

    /// <summary>Returns the node, or throws a fault when it is of another kind.</summary>
    public ContentNode Expect(NodeKind wanted, string example) =>
        kind == wanted ? this : throw Mistakes.At(this, $"Expected {example}, found {this}");

    public bool AsTruth() => Expect(NodeKind.Truth, "true or false").Text == "true";
    public string AsText() => Expect(NodeKind.Text, "a text").Text;
    public List<ContentNode> AsList() => Expect(NodeKind.List, "a list [ … ]").Items;
    public List<Member> AsRecord() => Expect(NodeKind.Record, "{ \"name\": value, … }").Members;

    /// <summary>The value as a list. One that stands alone is a list of one.</summary>
    public List<ContentNode> Elements() => Joined ?? (kind == NodeKind.List ? Items : [this]);

    /// <summary>
    /// The value as a list whose elements can't be lists themselves: a list among them stands for its items.
    /// </summary>
    public IEnumerable<ContentNode> Flattened() => Flatten(Elements());

    static IEnumerable<ContentNode> Flatten(List<ContentNode> items) =>
        items.SelectMany(item => item.Kind == NodeKind.List ? item.Flattened() : [item]);

    /// <summary>Whether the other value is written at the same place, with the same values put in.</summary>
    public bool IsSameAs(ContentNode other) =>
        start == other.Start && source.File == other.Source.File && HasValueOf(other);

    bool HasValueOf(ContentNode other) =>
        kind == other.Kind && Text == other.Text
        && HaveSameValues(Joined ?? Items, other.Joined ?? other.Items)
        && Members.Select(m => m.Name).SequenceEqual(other.Members.Select(m => m.Name))
        && HaveSameValues(Members.ConvertAll(m => m.Value), other.Members.ConvertAll(m => m.Value));

    static bool HaveSameValues(List<ContentNode> a, List<ContentNode> b) =>
        a.Count == b.Count && a.Zip(b).All(pair => pair.First.HasValueOf(pair.Second));

    // ---- other values at the same place ----

    public ContentNode WithText(string text) => new(source, start, NodeKind.Text) { Text = text };
    public ContentNode WithItems(List<ContentNode> items) => new(source, start, NodeKind.List) { Items = items };

    /// <summary>
    /// The same node with a number, which is rounded: so 3 × 0.1 is 0.3 in a text, and 0.1 × 30 a whole number.
    /// </summary>
    public ContentNode WithNumber(double number) =>
        new(source, start, NodeKind.Number) { Text = number.ToString("0.#########", CultureInfo.InvariantCulture) };

    public ContentNode WithMembers(List<Member> members, Usage usage = Usage.None) =>
        new(source, start, NodeKind.Record) { Members = members, Usage = usage };

    public ContentNode Without(params string[] names) => WithMembers(Members.FindAll(m => !names.Contains(m.Name)));

    public ContentNode JoinedFrom(List<ContentNode> elements) =>
        new(source, start, kind) { Text = Text, Items = Items, Members = Members, Usage = Usage, Joined = elements };

    /// <summary>The same node with a word in the place of every star.</summary>
    public ContentNode With(string word) => new(source, start, kind)
    {
        Text = kind == NodeKind.Text ? Text.Replace("*", word) : Text,
        Items = Items.ConvertAll(item => item.With(word)),
        Members = Members.ConvertAll(member => member with { Value = member.Value.With(word) }),
        Usage = Usage,
        Joined = Joined?.ConvertAll(element => element.With(word)),
    };

    /// <summary>A copy whose mistakes are reported with another source: that of one use of a pattern.</summary>
    public ContentNode In(ContentSource other) => new(other, start, kind)
    {
        Text = Text,
        Items = Items.ConvertAll(item => item.In(other)),
        Members = Members.ConvertAll(member => member with { Source = other, Value = member.Value.In(other) }),
    };

    /// <summary>The value as error messages show it.</summary>
    public override string ToString() => kind switch
    {
        NodeKind.None => "null",
        NodeKind.Text => $"\"{Text}\"",
        NodeKind.List => "a list",
        NodeKind.Record => "a record",
        _ => Text,
    };
}
