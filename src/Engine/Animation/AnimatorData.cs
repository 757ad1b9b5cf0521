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
}

/// <summary>A value that steers an animator. A trigger goes out by itself when a transition has taken it.</summary>
[ContentKind]
public sealed class AnimatorParameter
{
    [Authored] public string name = "";
    [Authored] public ParameterKind kind;

    /// <summary>What it starts with; a flag is on above 0.</summary>
    [Authored] public float value;
}

public enum ParameterKind { Bool, Trigger, Float }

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

/// <summary>What happens at a moment of a clip: a method on the components of the animator's own object.</summary>
[ContentKind]
public class ClipCall
{
    [Authored] public string call = "";

    /// <summary>Given to the method when set.</summary>
    [Authored] public string? text;

    /// <summary>Given to the method when set.</summary>
    [Authored] public float? number;
}

[ContentKind]
public sealed class ClipEvent : ClipCall
{
    /// <summary>Seconds into the clip.</summary>
    [Authored] public float at;
}

[ContentKind]
public sealed class MarkCall : ClipCall
{
    /// <summary>The mark's name in the figure's clips.</summary>
    [Authored] public string mark = "";
}
