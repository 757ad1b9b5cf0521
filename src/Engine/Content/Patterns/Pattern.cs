namespace Velmora.Engine;

/// <summary>One use of a pattern file: a record with parameters that is put in wherever it is used.</summary>
sealed class Pattern
{
    readonly ContentNode text;
    readonly string[] parameters;

    Pattern(ContentNode text, string path)
    {
        (this.text, Path) = (text, path);
        Needs = [.. text["needs"]?.Elements().Select(name => name.AsText()) ?? []];
        Takes = text["takes"]?.AsRecord() ?? [];
        parameters = [.. Needs, .. Takes.Select(taken => taken.Name)];
    }

    public string Path { get; }

    /// <summary>The parameters that every user must give.</summary>
    public string[] Needs { get; }

    /// <summary>The other parameters with their defaults, which may be made of the parameters before them.</summary>
    public List<ContentNode.Member> Takes { get; }

    public ContentNode Body => text.Without("pattern", "needs", "takes");

    public static bool Is(ContentNode file) => file.Members[0].Name == "pattern";

    public static bool IsAt(string path) => TextAt(path) is not null;

    /// <summary>The pattern that a "use" names; null when the path leads to something else, or nowhere.</summary>
    public static Pattern? Find(ContentNode use) =>
        TextAt(use.AsText()) is { } text ? new(text.In(text.Source.UsedAt(use)), use.Text) : null;

    static ContentNode? TextAt(string path) =>
        Bundle.Find(path, ParsedFiles.Extension) is { } file && ParsedFiles.AsWritten(file) is { } text && Is(text)
            ? text
            : null;

    /// <summary>The user's members that are no parameters.</summary>
    public ContentNode OverridesIn(ContentNode user) =>
        user.WithMembers(user.Without(parameters).Members.ConvertAll(m => m with { Parameters = parameters }));

    public MistakeException Lacks(string parameter, ContentNode user) =>
        new(user, $"The pattern {Path} needs \"{parameter}\". Its parameters are: {string.Join(", ", parameters)}");

    public static MistakeException Missing(ContentNode use) => Bundle.Has(use.Text, ParsedFiles.Extension)
        ? new(use, $"{use} is no pattern: its file does not begin with \"pattern\"")
        : new(use, $"There is no pattern {use}{Mistakes.Hint(use.Text, Bundle.Paths(ParsedFiles.Extension))}");
}
