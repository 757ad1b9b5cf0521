using System.Numerics;

namespace Velmora.Engine;

/// <summary>Level ground of one colour or with a picture, for places that are not stages.</summary>
public sealed class Floor : Component
{
    static readonly List<Floor> active = [];

    /// <summary>The width and depth of the floor in units.</summary>
    [Authored] public Vector2 size = new(60);

    [Authored] public Colour colour = Colour.White;

    /// <summary>The picture that is laid once over the whole floor; none = it has one colour.</summary>
    [Authored] public Texture? picture;

    Mesh? mesh;

    protected internal override void OnEnabled() => active.Add(this);
    protected internal override void OnDisabled() => active.Remove(this);

    internal static void AddAll(SurfaceList surfaces, in CameraView view)
    {
        foreach (var floor in active)
            if (view.Draws(floor.Object))
            {
                floor.mesh ??= Of(floor.size);
                var texture = floor.picture.OrNone() ?? Gpu.White;
                surfaces.AddGround(floor.mesh, texture, floor.Placement.ToWorld, floor.colour);
            }
    }

    internal static Mesh Of(Vector2 size)
    {
        ModelVertex Corner(float u, float v)
        {
            var position = new Vector3((u - 0.5f) * size.X, 0, (0.5f - v) * size.Y);
            return new(position, Vector3.UnitY, new(u, v), ContactShadow: 1, OutlineWidth: 0, Vector3.UnitY, default);
        }
        return Mesh.Of<ModelVertex>([Corner(0, 1), Corner(1, 1), Corner(1, 0), Corner(0, 0)], [0, 1, 2, 0, 2, 3]);
    }
}
