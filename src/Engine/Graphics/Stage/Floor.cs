using System.Numerics;

namespace Velmora.Engine;

/// <summary>Level ground of one colour or with a picture, for places that are not stages.</summary>
public sealed class Floor : Component
{
    static readonly List<Floor> active = [];

    /// <summary>Width and depth in world units.</summary>
    [Authored] public Vector2 size = new(60);

    [Authored] public Colour colour = Colour.White;

    /// <summary>Laid once over the whole ground.</summary>
    [Authored] public Texture? picture;

    Mesh? mesh;

    protected internal override void OnEnabled() => active.Add(this);
    protected internal override void OnDisabled() => active.Remove(this);

    internal static void AddAll(SurfaceList surfaces, in CameraView view)
    {
        foreach (var floor in active)
            if (view.Draws(floor.Object)) surfaces.AddGround(floor.mesh ??= Of(floor.size), floor.picture.OrNone() ?? Gpu.White, floor.Placement.ToWorld, floor.colour);
    }

    internal static Mesh Of(Vector2 size)
    {
        ModelVertex Corner(float u, float v) => new(new((u - 0.5f) * size.X, 0, (0.5f - v) * size.Y), Vector3.UnitY, new(u, v), 1, 0, Vector3.UnitY, default);
        return Mesh.Of<ModelVertex>([Corner(0, 1), Corner(1, 1), Corner(1, 0), Corner(0, 0)], [0, 1, 2, 0, 2, 3]);
    }
}
