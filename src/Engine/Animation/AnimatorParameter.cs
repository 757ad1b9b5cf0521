namespace Velmora.Engine;

/// <summary>The kinds of parameter. A trigger is switched off again by the transition that uses it.</summary>
public enum ParameterKind { Bool, Trigger, Float }

/// <summary>A value that steers an animator.</summary>
[ContentKind]
public sealed class AnimatorParameter
{
    [Authored] public string name = "";
    [Authored("type")] public ParameterKind kind;

    /// <summary>The value with which the parameter starts; a flag or trigger is on above 0.</summary>
    [Authored] public float value;
}
