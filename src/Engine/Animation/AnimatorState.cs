namespace Velmora.Engine;

/// <summary>A state of an animator: what it plays, how fast, and what follows.</summary>
[ContentKind]
public sealed class AnimatorState
{
    [Authored] public string name = "";

    /// <summary>Further names that code may ask for.</summary>
    [Authored] public List<string> tags = [];

    /// <summary>
    /// The model's skeletal clip; empty = the one with the state's name. A figure that lacks the clip lacks the
    /// state.
    /// </summary>
    [Authored] public string clip = "";

    /// <summary>A property clip, instead of a skeletal clip or together with one.</summary>
    [Authored] public PropertyClip? fields;

    /// <summary>Length in seconds when there is no clip.</summary>
    [Authored] public float length = 1;

    [Authored] public float speed = 1;

    /// <summary>A parameter that the speed is multiplied by.</summary>
    [Authored] public string speedBy = "";

    /// <summary>Loops; not needed for a clip that loops by itself.</summary>
    [Authored] public bool loop;

    /// <summary>
    /// Seconds of clip time after which it goes on to its next state; 0 = at the clip's end. Until then a loop
    /// repeats, and any other clip holds its last frame.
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

/// <summary>The way to another state: at the end of this one, or as soon as a flag or trigger says so.</summary>
[ContentKind]
public sealed class Transition
{
    [Authored] public string to = "";

    /// <summary>The parameter that must be on; none = when the state has run out.</summary>
    [Authored] public string when = "";

    /// <summary>The flag that must be off.</summary>
    [Authored] public string unless = "";

    /// <summary>Length of the cross-fade in seconds.</summary>
    [Authored] public float blend = UsualBlend;

    internal const float UsualBlend = 0.08f;

    /// <summary>Taken when the state has run out.</summary>
    public bool IsAtEnd => when == "" && unless == "";
}
