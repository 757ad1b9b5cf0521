using System.Numerics;

namespace Velmora.Engine;

public enum LightKind { Directional, Point }

/// <summary>The sun, or something that shines on what is near. The sun's object looks the way that its light goes.</summary>
public sealed class Light : Component
{
    static readonly List<Light> active = [];

    [Authored] public LightKind kind;

    [Authored] public Colour colour = Colour.White;

    /// <summary>How far a point light reaches.</summary>
    [Authored] public float range = 3;

    /// <summary>From the upper left, a little from behind the battle's camera.</summary>
    static readonly Vector3 usualSun = Vector3.Normalize(new(-0.50f, 1.0f, -0.42f));

    /// <summary>From the front left, for figures that look at the viewer.</summary>
    internal static readonly Vector3 TowardPortraits = Vector3.Normalize(new(-0.65f, 1.0f, -0.95f));

    /// <summary>Direction toward the sun that was switched on last.</summary>
    internal static Vector3 TowardSun
    {
        get
        {
            for (int i = active.Count - 1; i >= 0; i--) if (active[i].kind == LightKind.Directional) return -active[i].Placement.Forward;
            return usualSun;
        }
    }

    protected internal override void OnEnabled() => active.Add(this);
    protected internal override void OnDisabled() => active.Remove(this);
}
