using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>An animator's states, transitions and parameters. Many figures share one.</summary>
public sealed class AnimatorData : DataAsset, IChecked
{
    /// <summary>The values that code sets, each with the one that it starts with.</summary>
    [Authored] public List<AnimatorParameter> parameters = [];

    /// <summary>The layers. The first one is the base; later ones are blended over it by their weight.</summary>
    [Authored] public List<AnimatorLayer> layers = [];

    /// <summary>The methods that marks of the figure's clips call, as in "steps" → "FootStep".</summary>
    [Authored] public List<MarkCall> marks = [];

    readonly ConditionalWeakTable<object, AnimatorPlan> plans = [];

    internal AnimatorPlan PlanFor(ModelData? model)
    {
        object key = model ?? (object)this;
        if (!plans.TryGetValue(key, out var plan)) plans.Add(key, plan = new AnimatorPlan(this, model));
        return plan;
    }

    internal int Parameter(string name)
    {
        for (int i = 0; i < parameters.Count; i++) if (parameters[i].name == name) return i;
        return -1;
    }

    IEnumerable<string> IChecked.FindMistakes() =>
        layers.Count == 0 ? ["has no layers"] : layers.SelectMany(FindMistakes).Distinct();

    IEnumerable<string> FindMistakes(AnimatorLayer layer)
    {
        if (layer.states.Count == 0) yield return $"layer \"{layer.name}\" has no states";
        foreach (var twice in layer.states.GroupBy(s => s.name).Where(g => g.Count() > 1))
            yield return $"there are {twice.Count()} states named \"{twice.Key}\"";
        foreach (var way in layer.always)
            if (way.IsAtEnd) yield return $"the transition to \"{way.to}\" always holds: no other state could last";

        var ways = layer.always.Concat(layer.states.SelectMany(s => s.next)).ToArray();
        foreach (var way in ways)
            if (!layer.states.Exists(s => s.name == way.to))
                yield return $"a transition leads to \"{way.to}\", which is no state";
        var conditions = ways.SelectMany(w => new[] { w.when, w.unless });
        foreach (var name in conditions.Concat(layer.states.Select(s => s.speedBy)))
            if (name != "" && Parameter(name) < 0) yield return $"\"{name}\" is no parameter";
    }
}

[ContentKind]
public sealed class AnimatorLayer
{
    [Authored] public string name = "Base Layer";

    /// <summary>How much of the layer shows, from 0 to 1.</summary>
    [Authored] public float weight = 1;

    /// <summary>The states of the layer. It starts in the first one.</summary>
    [Authored] public List<AnimatorState> states = [];

    /// <summary>Transitions that can be taken from every state.</summary>
    [Authored] public List<Transition> always = [];
}
