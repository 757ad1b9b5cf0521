namespace Velmora.Engine;

/// <summary>A trigger is reset by the transition that uses it.</summary>
public enum ParameterKind { Bool, Trigger, Float }

/// <summary>A value that steers an animator.</summary>
[ContentKind]
public sealed class AnimatorParameter
{
    [Authored] public string name = "";
    [Authored("type")] public ParameterKind kind;

    /// <summary>What it starts with; a flag is on above 0.</summary>
    [Authored] public float value;
}
