namespace Velmora.Engine;

/// <summary>
/// A state machine that plays skeletal clips, property clips and clip events.
/// For code a state changes at once; cross-fades are only drawn.
/// </summary>
public sealed partial class Animator : Component
{
    [Authored("data")] AnimatorData? current;

    /// <summary>The model whose clips the states play; none = the one that is drawn on the same object.</summary>
    [Authored] public ModelData? model;

    /// <summary>The animator runs on while the game stands still, as those of windows do.</summary>
    [Authored] public bool realTime;

    /// <summary>When its object is enabled again, the animator goes on where it was. If not, it starts over.</summary>
    [Authored] public bool keep;

    AnimatorPlan? plan;
    LayerRun[] layers = [];
    float[]? parameters;
    internal int Slot;

    /// <summary>The states and parameters. A running animator that gets other data starts over with them.</summary>
    public AnimatorData? data
    {
        get => current;
        set
        {
            if (ReferenceEquals(current, value)) return;
            if (IsOn) LeaveStates();
            current = value;
            plan = null;
            layers = [];
            parameters = null;
            if (IsOn) Restart();
        }
    }

    /// <summary>How fast the animator plays: 1 = as authored, 0 = frozen.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Writes the fields that the clips animate.</summary>
    internal FieldWriter Fields => fields ??= new(Object);
    FieldWriter? fields;

    public ModelData? Figure => model.OrNone() ?? Object.Get<ModelRenderer>()?.model.OrNone();

    // ---- driving ----

    /// <summary>
    /// Enters a state at once, also the one that already runs. Does nothing for an unknown name or while disabled.
    /// </summary>
    /// <param name="from">The point in the state at which it begins, 0 to 1.</param>
    public void Play(string state, int layer = 0, float from = 0)
    {
        if (!IsOn || Layer(layer) is not { } run || run.Plan.Find(state) is not { } next) return;
        run.Enter(next, from, Transition.UsualBlend);
        run.WriteFields();
        Moved();
    }

    [Bindable] void Play(string state) => Play(state, 0);

    /// <summary>Takes transitions and moves time at once, whatever the playback speed.</summary>
    public void Advance(float seconds)
    {
        for (int i = 0; i < layers.Length && IsOn; i++)
        {
            layers[i].TakeTransitions();
            layers[i].Advance(seconds);
            layers[i].WriteFields();
        }
        Moved();
    }

    internal void AdvanceFrame()
    {
        float seconds = (realTime ? Clock.UnscaledFrameTime : Clock.FrameTime) * Speed;
        if (seconds > 0) Advance(seconds);
    }

    // ---- parameters: an unknown name changes nothing and reads as 0 ----

    public void SetBool(string parameter, bool value) => SetFloat(parameter, value ? 1 : 0);
    [Bindable] public void SetTrigger(string parameter) => SetFloat(parameter, 1);
    [Bindable] public void ResetTrigger(string parameter) => SetFloat(parameter, 0);

    public void SetFloat(string parameter, float value)
    {
        if (data?.Parameter(parameter) is >= 0 and var i) Parameters[i] = value;
    }

    public bool GetBool(string parameter) => GetFloat(parameter) > 0;
    public float GetFloat(string parameter) => data?.Parameter(parameter) is >= 0 and var i ? Parameters[i] : 0;
    public bool HasParameter(string parameter) => data?.Parameter(parameter) >= 0;

    float[] Parameters => parameters ??= data!.parameters.Select(p => p.value).ToArray();

    /// <summary>Notes that a transition has used the parameter, which resets a trigger.</summary>
    internal void Take(int parameter)
    {
        if (data!.parameters[parameter].kind == ParameterKind.Trigger) Parameters[parameter] = 0;
    }

    // ---- reading ----

    /// <summary>The state of a layer, and how far it has played.</summary>
    public StateReading State(int layer = 0) => Layer(layer)?.Read() ?? default;

    /// <summary>The figure's clip that a layer is playing, with its marks.</summary>
    public SkeletalClip? Clip(int layer = 0) => Layer(layer)?.State?.Movement;

    public bool HasState(string state, int layer = 0) =>
        data is not null && (uint)layer < (uint)data.layers.Count
        && data.PlanFor(Figure).Layers[layer].Find(state) is not null;

    /// <summary>The first settings of that class on the running state; none if it has no such settings.</summary>
    public T? Settings<T>(int layer = 0) where T : StateSettings => Layer(layer)?.Settings<T>();

    /// <summary>The number of a layer; −1 when there is none of that name.</summary>
    public int LayerIndex(string layer) => data?.layers.FindIndex(l => l.name == layer) ?? -1;

    /// <summary>How much of a layer shows, 0 to 1.</summary>
    public void SetWeight(int layer, float weight)
    {
        if (Layer(layer) is not { } run) return;
        run.Weight = Math.Clamp(weight, 0, 1);
        Moved();
    }

    LayerRun? Layer(int index) => (uint)index < (uint)layers.Length ? layers[index] : null;

    // ---- enabling and disabling ----

    protected internal override void OnEnabled()
    {
        AnimationPart.Animators.Join(this);
        if (!keep || plan is null) Restart();
        else foreach (var layer in layers) layer.Resume();
    }

    void Restart()
    {
        fields?.ReleaseAll();
        if (data is null) return;
        Prepare(data);
        foreach (var layer in layers) layer.Restart();
        Moved();
    }

    /// <summary>Resolves the data, since the model may have been changed since the last time.</summary>
    void Prepare(AnimatorData data)
    {
        var now = data.PlanFor(Figure);
        if (now == plan) return;
        plan = now;
        layers = now.Layers.Select(l => new LayerRun(this, l, Parameters)).ToArray();
        foreach (var call in now.Calls) call.Prepare(Object);
        TakeSkeleton();
    }

    protected internal override void OnDisabled()
    {
        AnimationPart.Animators.Leave(Slot);
        LeaveStates();
    }

    void LeaveStates()
    {
        foreach (var layer in layers) layer.Leave();
    }
}
