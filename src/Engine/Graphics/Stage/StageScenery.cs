using System.Numerics;
using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>
/// The static part of a stage: its ground and pieces, merged into two meshes. It also sets the lighting.
/// </summary>
public sealed class StageScenery : Component
{
    static readonly List<StageScenery> active = [];

    [Authored] public StageLayout? layout;

    /// <summary>The model that holds the pieces of this world.</summary>
    [Authored] public ModelData? pieces;

    [Authored] public Material? material;

    readonly HashSet<string> hidden = [];
    Mesh? ground, things;
    Texture? painting;

    /// <summary>Grows with every change of what stands there.</summary>
    internal int Version { get; private set; }

    /// <summary>The one that was switched on last.</summary>
    internal static StageScenery? Current => active.Count > 0 ? active[^1] : null;

    /// <summary>Takes all pieces of a name away or puts them back: a gate's door opens.</summary>
    public void Show(string piece, bool shown)
    {
        if (shown ? !hidden.Remove(piece) : !hidden.Add(piece)) return;
        things = null;
        Version++;
    }

    protected internal override void OnEnabled()
    {
        active.Add(this);
        if (layout is not { Air: var air } || Object.Get<Atmosphere>() is not null) return;
        var around = Object.Add<Atmosphere>();
        (around.sun, around.shade) = (air.Sun, air.Shade);
        (around.haze, around.veil, around.mist) = (air.Haze, air.Veil, air.Mist);
    }

    protected internal override void OnDisabled() => active.Remove(this);

    internal void AddTo(SurfaceList surfaces, Camera camera)
    {
        if (layout is null || pieces is null || material.OrNone()?.texture.OrNone() is not { } palette) return;
        var place = Placement.ToWorld;
        ground ??= Floor.Of(layout.Size);
        painting ??= Painting(layout, camera);
        things ??= Join(layout, pieces);
        surfaces.AddGround(ground, painting, place, Colour.White);
        surfaces.Add(things, null, palette, material!.Values, place, default, camera.outlineWidth);
    }

    /// <summary>Frees the ground texture's video memory until it is drawn again.</summary>
    internal void FreeGround() => painting?.Free();

    Texture Painting(StageLayout plan, Camera camera)
    {
        if (Assets.Load<Texture>(plan.Ground) is not { } painting)
        {
            Log.Error($"{plan.Name}: there is no picture \"{plan.Ground}\" for its ground", this);
            return Gpu.White;
        }
        // Mipmaps are only needed in perspective, where far ground is much smaller than its texture.
        painting.Filter = camera.orthographic ? TextureFilter.Smooth : TextureFilter.Mipmapped;
        return painting;
    }

    /// <summary>Merges the pieces into one mesh. Optimised at once, since every stage begins with it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    Mesh Join(StageLayout plan, ModelData from)
    {
        foreach (var missing in plan.Pieces.Select(p => p.piece).Distinct().Where(p => from.FindPart(p) is null))
            Log.Error($"{plan.Name}: {from.Name} has no piece \"{missing}\"", this);
        var standing = plan.Pieces
            .Where(p => !hidden.Contains(p.piece) && from.FindPart(p.piece) is not null)
            .Select(p => (Piece: p, Mesh: from.FindPart(p.piece)!.Fine))
            .ToArray();
        var vertices = new ModelVertex[standing.Sum(s => s.Mesh.Vertices.Length)];
        var indices = new uint[standing.Sum(s => s.Mesh.Indices.Length)];
        int vertex = 0, index = 0;
        foreach (var (piece, mesh) in standing)
        {
            uint first = (uint)vertex;
            Matrix4x4 place = piece.ToWorld, turn = Matrix4x4.CreateRotationY(piece.yaw * Angles.ToRadians);
            foreach (ref readonly var v in mesh.Vertices)
                vertices[vertex++] = v with
                {
                    Position = Vector3.Transform(v.Position, place),
                    Normal = Vector3.TransformNormal(v.Normal, turn),
                    Outward = Vector3.TransformNormal(v.Outward, turn),
                };
            foreach (uint i in mesh.Indices) indices[index++] = first + i;
        }
        return Mesh.Of<ModelVertex>(vertices, indices);
    }
}
