namespace Velmora.Engine;

/// <summary>An animator's data resolved for one model: names looked up, lengths known, clip events sorted.</summary>
sealed class AnimatorPlan
{
    public readonly LayerPlan[] Layers;

    /// <summary>The clip events of all states, each only once.</summary>
    public readonly ClipCall[] Calls;

    public AnimatorPlan(AnimatorData data, ModelData? model)
    {
        Layers = data.layers.Select(layer => new LayerPlan(data, layer, model)).ToArray();
        var states = Layers.SelectMany(layer => layer.States);
        Calls = states.SelectMany(state => state.Calls).Select(due => due.Call).Distinct().ToArray();
    }
}

sealed class LayerPlan
{
    public readonly AnimatorLayer Authored;
    public readonly StatePlan[] States;

    public LayerPlan(AnimatorData data, AnimatorLayer layer, ModelData? model)
    {
        Authored = layer;
        var able = layer.states.FindAll(s => s.IsFor(model));
        States = able.Select((state, i) => new StatePlan(data, layer, able, i, model)).ToArray();
    }

    public StatePlan? Find(string name)
    {
        foreach (var state in States) if (state.Authored.name == name) return state;
        return null;
    }
}

sealed class StatePlan
{
    /// <summary>The least seconds that a state lasts: with 0, advancing through a loop would never end.</summary>
    const float Shortest = 0.001f;

    public readonly AnimatorState Authored;
    public readonly int Index, NameHash, PathHash, SpeedBy;
    public readonly SkeletalClip? Movement;
    public readonly PropertyClip? Fields;
    public readonly float Length;
    public readonly bool Loops;
    public readonly (float At, ClipCall Call)[] Calls;

    /// <summary>The transitions that depend on a parameter.</summary>
    public readonly Way[] OnFlag;
    public readonly Way? AtEnd;

    /// <param name="able">All states of the layer that this model can play.</param>
    public StatePlan(AnimatorData data, AnimatorLayer layer, List<AnimatorState> able, int index, ModelData? model)
    {
        var state = able[index];
        (Authored, Index, Fields) = (state, index, state.fields);
        (NameHash, PathHash) = (Hash(state.name), Hash($"{layer.name}.{state.name}"));
        SpeedBy = data.Parameter(state.speedBy);
        Movement = state.MovementOf(model);
        bool hasClip = Movement is not null || Fields is not null;
        float clipLength = Math.Max(Movement?.Length ?? 0, Fields?.Length ?? 0);
        Length = Math.Max(Shortest, hasClip ? clipLength : state.length);
        Loops = state.loop || (Movement?.Loops ?? false) || (Fields?.loop ?? false);
        var events = state.events.Concat(Fields?.events ?? []).Select(e => (e.at, (ClipCall)e));
        Calls = MarksOf(data).Concat(events).OrderBy(c => c.Item1).ToArray();

        var ways = layer.always.Where(t => t.to != state.name).Concat(state.next)
            .Select(t => Way.Find(data, able, t)).OfType<Way>().ToArray();
        OnFlag = ways.Where(w => !w.IsAtEnd).ToArray();
        AtEnd = ways.FirstOrDefault(w => w.IsAtEnd);
    }

    /// <summary>The time at which a pass through the clip is over, and the transition that is taken then.</summary>
    public (float Time, Way? Exit) EndOfPass(int earlierPasses)
    {
        if (AtEnd is null || Authored.exitTime <= 0) return (Length, AtEnd);
        float left = Authored.exitTime - earlierPasses * Length;
        return Loops && left > Length ? (Length, null) : (left, AtEnd);
    }

    IEnumerable<(float, ClipCall)> MarksOf(AnimatorData data) =>
        from call in data.marks
        from at in Movement?.Marks.GetValueOrDefault(call.mark) ?? []
        select (at, (ClipCall)call);

    /// <summary>The FNV-1a hash of a name. A string's own hash differs from run to run.</summary>
    public static int Hash(string name)
    {
        uint hash = 2166136261;
        foreach (char c in name) hash = (hash ^ c) * 16777619;
        return (int)hash;
    }
}

/// <summary>A transition with its names looked up; −1 = no such condition.</summary>
sealed record Way(int To, int When, int Unless, float Blend)
{
    public bool IsAtEnd => When < 0 && Unless < 0;

    /// <summary>Looks a transition's names up; null when it names a state or parameter that does not exist.</summary>
    public static Way? Find(AnimatorData data, List<AnimatorState> able, Transition t)
    {
        int to = able.FindIndex(s => s.name == t.to);
        var way = new Way(to, data.Parameter(t.when), data.Parameter(t.unless), t.blend);
        bool isWhole = way.To >= 0 && (t.when == "" || way.When >= 0) && (t.unless == "" || way.Unless >= 0);
        return isWhole ? way : null;
    }
}
