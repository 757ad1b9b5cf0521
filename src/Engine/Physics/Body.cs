namespace Velmora.Engine;

/// <summary>Makes the colliders on and below its object one thing: they never report each other, and what they touch is told up to here.</summary>
public sealed class Body : Component;
