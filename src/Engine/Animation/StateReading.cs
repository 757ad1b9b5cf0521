namespace Velmora.Engine;

/// <summary>What an animator's layer is doing at the moment of asking.</summary>
/// <param name="Length">Seconds that the state lasts at speed 1.</param>
/// <param name="Factor">The value of the parameter that multiplies the speed.</param>
/// <param name="Time">How far the state has played: 0.5 = half, 1 = to its end, and on beyond that.</param>
/// <param name="Age">Seconds since the state was entered, at the speed of the animator.</param>
public readonly record struct StateReading(
    AnimatorState? State, int NameHash, int PathHash, float Length, float Speed, float Factor, bool Loops, float Time,
    float Age)
{
    public bool IsNamed(string name) => State is { } s && s.name == name;
    public bool HasTag(string tag) => State is { } s && s.tags.Contains(tag);

    /// <summary>Whether this is the state's name or one of its tags.</summary>
    public bool Is(string nameOrTag) => IsNamed(nameOrTag) || HasTag(nameOrTag);
}
