namespace Velmora.Engine;

/// <summary>A state of an animator: what it plays, how fast, and what follows.</summary>
[ContentKind]
public sealed class AnimatorState
{
    [Authored] public string name = "";

    /// <summary>Further names by which code may ask for the state.</summary>
    [Authored] public List<string> tags = [];

    /// <summary>
    /// The skeletal clip that the state plays; empty = the one with
    /// the state's name. A figure that lacks the clip lacks the state.
    /// </summary>
    [Authored] public string clip = "";

    /// <summary>
    /// A clip that animates fields, instead of a skeletal clip or together with one; none = no fields are animated.
    /// </summary>
    [Authored] public PropertyClip? fields;

    /// <summary>Seconds that the state lasts if it has no clip.</summary>
    [Authored] public float length = 1;

    /// <summary>How fast the state plays; 1 = as drawn.</summary>
    [Authored] public float speed = 1;

    /// <summary>The parameter that multiplies the state's speed; empty = the speed stays as authored.</summary>
    [Authored] public string speedBy = "";

    /// <summary>The state starts over at its end. A clip that loops by itself does so without this.</summary>
    [Authored] public bool loop;

    /// <summary>
    /// Seconds of clip time after which the next state follows; 0 = at the clip's
    /// end. Until then a loop repeats, and any other clip holds its last frame.
    /// </summary>
    [Authored] public float exitTime;

    [Authored] public List<Transition> next = [];
    [Authored] public List<ClipEvent> events = [];
    [Authored] public List<StateSettings> settings = [];

    public SkeletalClip? MovementOf(ModelData? model) => model?.Clips.GetValueOrDefault(clip == "" ? name : clip);

    /// <summary>Whether that model can play it: figures that share an animator's data may lack some clips.</summary>
    public bool IsFor(ModelData? model) =>
        model?.Skeleton is null || fields is not null || MovementOf(model) is not null;
}

/// <summary>The way to another state. It is taken at the end of this one, or once a flag or trigger says so.</summary>
[ContentKind]
public sealed class Transition
{
    [Authored] public string to = "";

    /// <summary>
    /// The flag or trigger that must be on for the transition; empty = it is taken when the state has run out.
    /// </summary>
    [Authored] public string when = "";

    /// <summary>The flag that must be off for the transition; empty = none.</summary>
    [Authored] public string unless = "";

    /// <summary>Seconds in which one state's picture fades into the other's.</summary>
    [Authored] public float blend = UsualBlend;

    internal const float UsualBlend = 0.08f;

    /// <summary>Whether the transition is taken when the state has run out.</summary>
    public bool IsAtEnd => when == "" && unless == "";
}
