using System.Reflection;

namespace Velmora.Engine;

/// <summary>
/// Reads what an event calls: "OnClickOK" on the nearest "kind", "#Panel.Active(false)" or "#Body:Image.Enabled(true)" on something in the tree, "sound/Click.Play" on an asset.
/// In brackets stands a constant, or <c>this</c> for the sending component; without brackets a method gets the event's own value.
/// </summary>
static class CallReader
{
    public static EventBindings ReadEvent(Type type, ContentNode node, Context at)
    {
        var own = type.IsGenericType ? type.GenericTypeArguments[0] : null;
        var calls = new List<EventCall>();
        foreach (var item in node.Flattened())
            try { calls.Add(Read(item, own, at)); } catch (Fault fault) { fault.Report(); }
        var made = (EventBindings)Kind.Of(type).New();
        made.Written = [.. calls];
        return made;
    }

    static EventCall Read(ContentNode node, Type? own, Context at)
    {
        if (node.Kind != NodeKind.Text) throw new Fault(node, $"Expected what to call, as in \"OnClick\" or \"#Panel.Active(false)\", found {node}");
        var text = node.Text;
        int open = text.IndexOf('(');
        if (open > 0 && !text.EndsWith(')')) throw new Fault(node, $"The bracket in {node} is not closed");
        var (name, argument) = open < 0 ? (text, null) : (text[..open], text[(open + 1)..^1]);
        int dot = name.LastIndexOf('.');
        var (target, method) = Find(dot < 0 ? null : name[..dot], name[(dot + 1)..], node, at);

        var takes = method.GetParameters() is [var one] ? one.ParameterType : null;
        if (argument is null or "" && takes is null) return new(target, method, false, null);
        if (takes is null) throw new Fault(node, $"{name} takes no value");
        if (argument is not null) return new(target, method, true, Argument(argument, takes, node, at));
        if (own is not null && takes.IsAssignableFrom(own) && takes.IsValueType == own.IsValueType) return new(target, method, false, null);
        throw new Fault(node, $"{name} takes a {Problems.Say(takes)}{(own is null ? "" : $", the event tells a {Problems.Say(own)}")}: write it as in \"{name}({(at.Sender is { } s && takes.IsInstanceOfType(s) ? "this" : "value")})\"");
    }

    static object? Argument(string argument, Type type, ContentNode node, Context at) =>
        argument == "this" && type.IsInstanceOfType(at.Sender) ? at.Sender : ValueReader.Read(type, node.Source.Word(argument, node.Start, type), at);

    static (EngineObject, MethodInfo) Find(string? target, string method, ContentNode node, Context at)
    {
        var candidates = Candidates(target, node, at).Where(c => c is not null).ToArray();
        var able = candidates.Where(c => Kind.Of(c).Methods.ContainsKey(method)).ToArray();
        if (able.Length == 0)
            throw new Fault(node, $"{candidates[0].GetType().Name} has no method \"{method}\" for content{Problems.Hint(method, candidates.SelectMany(c => Kind.Of(c).Methods.Keys))}");
        if (able.Length > 1 && able[0] is Component)
            throw new Fault(node, $"Several components have \"{method}\": say which one, as in \"{target}:{able[^1].GetType().Name}.{method}\"");
        return (able[0], Kind.Of(able[0]).Methods[method]);
    }

    static IEnumerable<EngineObject> Candidates(string? target, ContentNode node, Context at)
    {
        if (target is null) return [at.Scope.Owner ?? throw new Fault(node, $"Nothing here has a \"kind\" that could answer {node}: name a target, as in \"#Panel.{node.Text}\"")];
        if (!target.StartsWith('#')) return Parts((EngineObject)References.Read(typeof(EngineObject), node.Source.Word(target, node.Start, typeof(string)), at));
        int colon = target.IndexOf(':');
        var o = at.Scope.Find(target[1..(colon < 0 ? target.Length : colon)], node);
        return colon < 0 ? Parts(o) : [References.Component(o, target[(colon + 1)..], node)];
    }

    /// <summary>An object answers itself or through its components.</summary>
    static IEnumerable<EngineObject> Parts(EngineObject o) => o is SceneObject tree ? [o, .. tree.Components] : [o];
}
