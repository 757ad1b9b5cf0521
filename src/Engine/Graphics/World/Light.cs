using System.Numerics;

namespace Velmora.Engine;

public enum LightKind { Directional, Point }

/// <summary>The sun, or a point light. The sun shines in its object's forward direction.</summary>
public sealed class Light : Component
{
    static readonly List<Light> active = [];

    [Authored] public LightKind kind;

    [Authored] public Colour colour = Colour.White;

    /// <summary>Units that a point light reaches.</summary>
    [Authored] public float range = 3;

    internal static List<Light> Active => active;

    /// <summary>
    /// The direction toward the sun where none is authored: from
    /// the upper left, a little from behind the battle's camera.
    /// </summary>
    static readonly Vector3 usualSun = Vector3.Normalize(new(-0.50f, 1.0f, -0.42f));

    /// <summary>
    /// The direction toward the light for portraits: from the front left, for figures that look at the viewer.
    /// </summary>
    internal static readonly Vector3 TowardPortraits = Vector3.Normalize(new(-0.65f, 1.0f, -0.95f));

    /// <summary>The direction toward the sun that was switched on last.</summary>
    internal static Vector3 TowardSun => Sun is { } sun ? -sun.Placement.Forward : usualSun;

    internal static Colour SunColour => Sun is { } sun ? sun.colour : Colour.White;

    static Light? Sun
    {
        get
        {
            for (int i = active.Count - 1; i >= 0; i--) if (active[i].kind == LightKind.Directional) return active[i];
            return null;
        }
    }

    /// <summary>The light that all point lights together add at a place.</summary>
    internal static Vector4 ShineAt(Vector3 place)
    {
        var shine = Vector4.Zero;
        foreach (var light in active)
        {
            if (light.kind != LightKind.Point) continue;
            float near = 1 - Vector3.Distance(light.Position, place) / light.range;
            if (near > 0) shine += (Vector4)light.colour * near * near;
        }
        return shine;
    }

    protected internal override void OnEnabled() => active.Add(this);
    protected internal override void OnDisabled() => active.Remove(this);
}
