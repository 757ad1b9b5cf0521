namespace Velmora.Engine;

/// <summary>A volume that rays hit and that reports contacts.</summary>
public abstract class Collider : Component
{
}
