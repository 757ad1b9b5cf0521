namespace Velmora.Engine;

/// <summary>A state of an animator: what it plays, how fast, and what follows.</summary>
[ContentKind]
public sealed class AnimatorState
{
    [Authored] public string name = "";

    /// <summary>Further names that code may ask for.</summary>
    [Authored] public List<string> tags = [];

    /// <summary>The movement of the figure's model; none given means the one of the state's own name. Figures without it don't have this state.</summary>
    [Authored] public string clip = "";

    /// <summary>Written fields, in place of a movement or together with one.</summary>
    [Authored] public PropertyClip? fields;

    /// <summary>Length in seconds when there is no clip.</summary>
    [Authored] public float length = 1;

    [Authored] public float speed = 1;

    /// <summary>A parameter that the speed is multiplied by.</summary>
    [Authored] public string speedBy = "";

    /// <summary>Begins again at its end; a clip that loops by itself needs no mark.</summary>
    [Authored] public bool loop;

    [Authored] public List<Transition> next = [];
    [Authored] public List<ClipEvent> events = [];
    [Authored] public List<StateSettings> settings = [];

    internal SkeletalClip? MovementOf(ModelData? model) => model?.Clips.GetValueOrDefault(clip == "" ? name : clip);

    /// <summary>Many figures share one animator's data, though not each of them can do everything.</summary>
    internal bool IsFor(ModelData? model) => model?.Skeleton is null || fields is not null || MovementOf(model) is not null;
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

    /// <summary>Seconds in which the pictures flow into each other.</summary>
    [Authored] public float blend = UsualBlend;

    internal const float UsualBlend = 0.08f;

    /// <summary>Taken when the state has run out.</summary>
    public bool IsAtEnd => when == "" && unless == "";
}
