using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>What an animator can do: its states, how they follow each other, and the values that steer them. Many figures share one.</summary>
[ContentKind]
public sealed class AnimatorData : DataAsset
{
    /// <summary>Values that code sets, with what they start with.</summary>
    [Authored] public List<AnimatorParameter> parameters = [];

    /// <summary>The first layer decides; those after it are laid over it by their weight.</summary>
    [Authored] public List<AnimatorLayer> layers = [];

    /// <summary>Methods that the marks of a figure's clips call, as in "steps" → "FootStep".</summary>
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
}

[ContentKind]
public sealed class AnimatorLayer
{
    [Authored] public string name = "Base Layer";

    /// <summary>How much of this layer shows, 0 to 1.</summary>
    [Authored] public float weight = 1;

    /// <summary>The first one is entered when the animator wakes.</summary>
    [Authored] public List<AnimatorState> states = [];

    /// <summary>Transitions that hold in every state.</summary>
    [Authored] public List<Transition> always = [];
}
