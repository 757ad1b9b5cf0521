namespace Velmora.Engine;

/// <summary>What an animator's layer is doing at the moment of asking.</summary>
/// <param name="Length">Seconds at speed 1.</param>
/// <param name="Factor">Value of the parameter that the speed is multiplied by.</param>
/// <param name="Time">Normalised time: 0.5 in the middle, 1 at the end, and on beyond it.</param>
public readonly record struct StateReading(
    AnimatorState? State, int NameHash, int PathHash, float Length, float Speed, float Factor, bool Loops, float Time)
{
    public bool IsNamed(string name) => State is { } s && s.name == name;
    public bool HasTag(string tag) => State is { } s && s.tags.Contains(tag);

    /// <summary>Its name or one of its tags.</summary>
    public bool Is(string nameOrTag) => IsNamed(nameOrTag) || HasTag(nameOrTag);
}
