namespace Velmora.Engine;

/// <summary>
/// Builds object trees from content. All objects are created first, so that references can point in any direction. Then
/// the fields are filled in written order, a template's values before those of its user.
/// </summary>
sealed partial class TreeReader
{
    readonly Dictionary<SceneObject, Draft> drafts = [];

    /// <summary>What has been read of one object so far.</summary>
    sealed class Draft(SceneObject o)
    {
        public SceneObject Object => o;

        /// <summary>The component whose fields can be written at the object itself.</summary>
        public Component? Main;

        public int? Layer;

        /// <summary>The parameters of the templates that it uses, innermost first.</summary>
        public readonly List<(ContentNode Takes, Scope Scope)> Parameters = [];
    }

    public static SceneObject ReadTemplate(ContentNode text, string path) => ReadRoot(text, new Scope(path, null));

    /// <summary>Reads a template that is written where it is needed.</summary>
    public static SceneObject ReadInline(ContentNode text, Scope user) =>
        ReadRoot(text, new Scope($"{user.Path} (inner)", user));

    static SceneObject ReadRoot(ContentNode text, Scope scope)
    {
        var reader = new TreeReader();
        var root = reader.Make(text, null, scope);
        reader.SpreadLayers(root, 0);
        return root;
    }

    public static List<SceneObject> ReadScene(ContentNode text, string path)
    {
        var reader = new TreeReader();
        var scope = new Scope(path, null);
        foreach (var item in text["objects"]?.AsList() ?? []) reader.TryMake(item, null, scope);
        foreach (var root in scope.Roots) reader.SpreadLayers(root, 0);
        return scope.Roots;
    }

    void TryMake(ContentNode node, SceneObject? parent, Scope scope)
    {
        try { Make(node, parent, scope); } catch (MistakeException e) { e.Report(); }
    }

    SceneObject Make(ContentNode node, SceneObject? parent, Scope scope)
    {
        if (node.Kind != NodeKind.Record || node.Members.Count == 0)
            throw Mistakes.At(node, $"Expected an object, found {node}");
        var word = Words.StartOf(node);
        var o = SceneObject.NewTemplate(word?.Word ?? "", (Placement)Kind.Of(Words.PlacementOf(node, scope)).New());
        if (parent is not null) o.Join(parent, null);
        else scope.Roots.Add(o);

        var draft = drafts[o] = new(o);
        if (word is not null) Use(draft, word.Path, node, scope);
        Apply(node, draft, scope, word?.Word);
        return o;
    }

    /// <summary>Applies a used template, and offers its parameters to the user.</summary>
    void Use(Draft draft, string path, ContentNode at, Scope user)
    {
        if (user.CircleTo(path) is { } circle) throw Mistakes.At(at, $"A template can't use itself: {circle}");
        var text = ParsedFiles.Find(path, at);
        var scope = new Scope(path, user) { Roots = { draft.Object } };
        var word = Words.StartOf(text);
        if (word is not null) Use(draft, word.Path, text, scope);
        Apply(text, draft, scope, word?.Word);
        if (text["takes"] is { } takes) draft.Parameters.Add((takes, scope));
    }

    /// <summary>
    /// Puts a record into an object. What it uses comes first, so that everything written beside it overrides that.
    /// </summary>
    void Apply(ContentNode node, Draft draft, Scope scope, string? word = null)
    {
        Origins.Note(draft.Object, node);
        if (node["use"] is { } use) Use(draft, use.AsText(), use, scope);
        if (node["kind"] is { } kind) scope = Own(draft, kind, scope);
        foreach (var member in node.Members)
            try { Set(draft, member, scope, member.Name == word); } catch (MistakeException e) { e.Report(); }
    }

    /// <summary>
    /// Gives the object its main component: names below fill its fields, and calls without a target go to it.
    /// </summary>
    Scope Own(Draft draft, ContentNode kind, Scope scope)
    {
        draft.Main = Component(draft.Object, kind.Text, kind);
        draft.Object.Name = kind.Text;
        return scope with { Owner = draft.Main };
    }

    static Component Component(SceneObject o, string kind, ContentNode at, int index = 0)
    {
        var type = Kinds.Find(kind, typeof(Component))
            ?? throw Mistakes.Unknown(at, $"There is no component \"{kind}\"", kind, Kinds.Names(typeof(Component)));
        foreach (var c in o.Components) if (c.GetType() == type && index-- == 0) return c;
        if (type.IsAssignableTo(typeof(Placement)))
            throw Mistakes.At(at, $"{o.Name} has its placement already, a {o.Placement.GetType().Name}");
        return o.Add((Component)Kind.Of(type).New());
    }

    /// <summary>Puts objects without a layer of their own on their parent's.</summary>
    void SpreadLayers(SceneObject o, int above)
    {
        o.Layer = drafts[o].Layer ?? above;
        foreach (var child in o) SpreadLayers(child, o.Layer);
    }
}
