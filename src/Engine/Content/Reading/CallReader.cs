/*
 * Turns the texts written for an event into bound calls, each with its target, its method and, if
 * one is written, a fixed argument. ReadEvent handles the calls one by one. Read splits a text
 * into target, method and argument, lets Find look up the first two among the Candidates, and then
 * checks the argument against the method's parameter. Names are resolved through the scope and the
 * sender in the Context, so the same text can lead to different objects in different places.
 */
using System.Reflection;

namespace Velmora.Engine;

/// <summary>
/// Reads what an event calls: "OnClickOK" on the nearest "kind", "#Panel.Active(false)" on an object of the tree, or
/// "sound/Click.Play" on an asset. The argument in brackets is a constant, or <c>this</c> for the sending component.
/// Without brackets the method gets the event's own value.
/// </summary>
static class CallReader
{
    public static EventBindings ReadEvent(Type type, ContentNode node, Context at)
    {
        // The type of the value that the event sends, or null for an event that sends none.
        var own = type.IsGenericType ? type.GenericTypeArguments[0] : null;
        var calls = new List<EventCall>();
        // A mistake costs only its own call: it is reported, and the others are still bound.
        foreach (var item in node.Flattened())
            try { calls.Add(Read(item, own, at)); } catch (MistakeException e) { e.Report(); }
        var made = (EventBindings)Kind.Of(type).New();
        made.Written = [.. calls];
        return made;
    }

    static EventCall Read(ContentNode node, Type? own, Context at)
    {
        node.Expect(NodeKind.Text, "what to call, as in \"OnClick\" or \"#Panel.Active(false)\"");
        var text = node.Text;
        int open = text.IndexOf('(');
        if (open > 0 && !text.EndsWith(')')) throw Mistakes.At(node, $"The bracket in {node} is not closed");
        var (name, argument) = open < 0 ? (text, null) : (text[..open], text[(open + 1)..^1]);
        // The argument is already cut off, so the dot in "(0.5)" doesn't count. The last dot
        // divides: "sound/Click.Play" gives "sound/Click" and "Play".
        int dot = name.LastIndexOf('.');
        var (target, method) = Find(dot < 0 ? null : name[..dot], name[(dot + 1)..], node, at);

        var takes = method.GetParameters() is [var one] ? one.ParameterType : null;
        // "Close" and "Close()" mean the same for a method without parameters.
        if (argument is null or "" && takes is null) return new(target, method, false, null);
        if (takes is null) throw Mistakes.At(node, $"{name} takes no value");
        if (argument is not null) return new(target, method, true, Argument(argument, takes, node, at));
        // Being assignable is not enough: an int can be assigned to an object parameter, but only
        // by boxing, so both must be value types or neither.
        bool takesOwnValue = own is not null && takes.IsAssignableFrom(own) && takes.IsValueType == own.IsValueType;
        if (takesOwnValue) return new(target, method, false, null);
        var offered = own is null ? "" : $", the event tells a {Mistakes.Say(own)}";
        var example = takes.IsInstanceOfType(at.Sender) ? "this" : "value";
        throw Mistakes.At(node, $"{name} takes a {Mistakes.Say(takes)}{offered}: write it as in \"{name}({example})\"");
    }

    /// <summary>
    /// The word "this" means the sender only where the sender fits the parameter; otherwise it is
    /// read as an ordinary value.
    /// </summary>
    static object? Argument(string argument, Type type, ContentNode node, Context at) =>
        argument == "this" && type.IsInstanceOfType(at.Sender)
            ? at.Sender
            : ValueReader.Read(type, node.Source.Word(argument, node.Start, type), at);

    static (EngineObject, MethodInfo) Find(string? target, string method, ContentNode node, Context at)
    {
        var candidates = Candidates(target, node, at).Where(c => c is not null).ToArray();
        var able = candidates.Where(c => Kind.Of(c).Methods.ContainsKey(method)).ToArray();
        if (able.Length == 0)
            throw Mistakes.Unknown(node, $"{candidates[0].GetType().Name} has no method \"{method}\" for content",
                method, candidates.SelectMany(c => Kind.Of(c).Methods.Keys));
        // The named object stands before its components, so its own method wins. Only when the
        // first match is a component is the choice unclear.
        if (able.Length > 1 && able[0] is Component)
        {
            // Several matches arise only from a target without a colon, so one can be added here.
            string example = $"{target}:{able[^1].GetType().Name}.{method}";
            throw Mistakes.At(node, $"Several components have \"{method}\": say which one, as in \"{example}\"");
        }
        return (able[0], Kind.Of(able[0]).Methods[method]);
    }

    static IEnumerable<EngineObject> Candidates(string? target, ContentNode node, Context at)
    {
        if (target is null)
        {
            // Without a target the scope's owner is the only candidate; its components are not
            // searched.
            if (at.Scope.Owner is { } owner) return [owner];
            var advice = $"name a target, as in \"#Panel.{node.Text}\"";
            throw Mistakes.At(node, $"Nothing here has a \"kind\" that could answer {node}: {advice}");
        }
        int colon = target.IndexOf(':');
        var path = colon < 0 ? target : target[..colon];
        var found = path.StartsWith('#') ? at.Scope.Find(path[1..], node) : AssetAt(path, node, at);
        if (colon < 0 || found is not SceneObject tree) return Parts(found);
        // "#Panel:Button.Press" narrows the search to the component "Button" of "Panel".
        return [References.Component(tree, target[(colon + 1)..], node)];
    }

    /// <summary>
    /// The path is only a piece of the call's text, so it becomes a node of its own that References
    /// can read.
    /// </summary>
    static EngineObject AssetAt(string path, ContentNode node, Context at) =>
        (EngineObject)References.Read(typeof(EngineObject), node.Source.Word(path, node.Start, typeof(string)), at);

    /// <summary>The objects that may have the method: the one that is named, and its components.</summary>
    static IEnumerable<EngineObject> Parts(EngineObject o) => o is SceneObject tree ? [o, .. tree.Components] : [o];
}
