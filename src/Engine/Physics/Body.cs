namespace Velmora.Engine;

/// <summary>
/// Makes the colliders on and below its object one thing: they never report each other,
/// and their contacts are told upward as far as this object.
/// </summary>
public class Body : Component;
