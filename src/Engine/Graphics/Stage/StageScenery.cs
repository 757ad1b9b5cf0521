using System.Numerics;

namespace Velmora.Engine;

/// <summary>The standing part of a stage: its ground and pieces, joined into two meshes. It also brings the light of its world.</summary>
public sealed class StageScenery : Component
{
    static readonly List<StageScenery> active = [];

    [Authored] public StageLayout? layout;

    /// <summary>The model that holds the pieces of this world.</summary>
    [Authored] public ModelData? pieces;

    [Authored] public Material? material;

    readonly HashSet<string> hidden = [];
    Mesh? ground, things;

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
        (around.sun, around.shade, around.haze, around.veil, around.mist) = (air.Sun, air.Shade, air.Haze, air.Veil, air.Mist);
    }

    protected internal override void OnDisabled() => active.Remove(this);

    internal void AddTo(SurfaceList surfaces, float lineWidth)
    {
        if (layout is null || pieces is null || material.OrNone()?.texture.OrNone() is not { } palette) return;
        var place = Placement.ToWorld;
        surfaces.AddGround(ground ??= Floor.Of(layout.Size), Painting(layout), place, Colour.White);
        surfaces.Add(things ??= Join(layout, pieces), null, palette, material!.Values, place, default, lineWidth);
    }

    Texture? painting;

    Texture Painting(StageLayout plan)
    {
        if (painting is not null) return painting;
        painting = Assets.Load<Texture>(plan.Ground) ?? throw new FileNotFoundException($"{plan.Name}: there is no picture \"{plan.Ground}\" for its ground");
        painting.Filter = TextureFilter.Mipmapped;
        return painting;
    }

    Mesh Join(StageLayout plan, ModelData from)
    {
        var vertices = new List<ModelVertex>();
        var indices = new List<uint>();
        foreach (var piece in plan.Pieces)
        {
            if (hidden.Contains(piece.piece)) continue;
            var part = from.FindPart(piece.piece) ?? throw new InvalidDataException($"{plan.Name}: {from.Name} has no piece \"{piece.piece}\"");
            uint first = (uint)vertices.Count;
            Matrix4x4 place = piece.ToWorld, turn = Matrix4x4.CreateRotationY(piece.yaw * Angles.ToRadians);
            foreach (ref readonly var v in part.Fine.Vertices)
                vertices.Add(v with { Position = Vector3.Transform(v.Position, place), Normal = Vector3.TransformNormal(v.Normal, turn), Outward = Vector3.TransformNormal(v.Outward, turn) });
            foreach (uint i in part.Fine.Indices) indices.Add(first + i);
        }
        return Mesh.Of<ModelVertex>(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(vertices), System.Runtime.InteropServices.CollectionsMarshal.AsSpan(indices));
    }
}
