namespace Velmora.Engine;

/// <summary>
/// Creates the object that a file describes: its first member says whether it is a template or a data asset.
/// </summary>
static class AuthoredReader
{
    /// <summary>Reads a file; null when there is none, or when it can't be read.</summary>
    public static EngineObject? Read(string path)
    {
        if (Bundle.Find(path, ParsedFiles.Extension) is not { } file) return null;
        if (ParsedFiles.Parse(file) is not { } text) return null;
        try
        {
            return text.Members[0].Name switch
            {
                "asset" => ReadAsset(text, file.Path),
                "pattern" => throw Mistakes.At(text, "A pattern is put in with \"use\", not referred to"),
                "scene" => throw Mistakes.At(text, "A scene is loaded by its name, not referred to"),
                _ => TreeReader.ReadTemplate(text, file.Path),
            };
        }
        catch (MistakeException e) { e.Report(); return null; }
    }

    static DataAsset ReadAsset(ContentNode text, string path)
    {
        var kind = text.Members[0].Value;
        var type = Kinds.Find(kind.Text, typeof(DataAsset))
            ?? throw Mistakes.Unknown(
                kind, $"There is no asset of kind {kind}", kind.Text, Kinds.Names(typeof(DataAsset)));
        var asset = (DataAsset)Kind.Of(type).New();
        asset.ComesFrom(path);
        Assets.Later(() => Fill(asset, text, new Scope(path, null)));
        return asset;
    }

    /// <summary>Fills an asset, which may start from another one and write only what differs.</summary>
    public static void Fill(DataAsset asset, ContentNode text, Scope scope)
    {
        if (text["use"] is { } use)
        {
            try { FillFromUsed(asset, use, scope); }
            catch (MistakeException e) { e.Report(); }
        }
        Origins.Note(asset, text);
        foreach (var member in text.Members)
            if (!IsAboutTheText(member.Name, asset)) RecordReader.Fill(asset, member, new(scope));
    }

    static void FillFromUsed(DataAsset asset, ContentNode use, Scope user)
    {
        if (user.CircleTo(use.Text) is { } circle) throw Mistakes.At(use, $"An asset can't use itself: {circle}");
        Fill(asset, ParsedFiles.Find(use.Text, use), new Scope(use.Text, user));
    }

    static bool IsAboutTheText(string member, DataAsset asset) =>
        member is "asset" or "use" or "abstract" || (member == "kind" && Kind.Of(asset).Field(member) is null);
}
