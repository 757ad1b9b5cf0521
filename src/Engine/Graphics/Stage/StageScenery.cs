using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// The static part of a stage: its ground and pieces, merged into a few meshes. It also sets the lighting.
/// </summary>
public sealed class StageScenery : Component
{
    static readonly List<StageScenery> active = [];

    [Authored] public StageLayout? layout;

    /// <summary>The model that holds the pieces of this world.</summary>
    [Authored] public ModelData? pieces;

    [Authored] public Material? material;

    readonly HashSet<string> hidden = [];
    List<PieceRow>? rows;
    Mesh? ground;
    Texture? painting;

    /// <summary>The box around what has come or gone since the stage was painted. Its painter resets it.</summary>
    internal Bounds Changed { get; set; } = Bounds.None;

    /// <summary>The scenery that was switched on last.</summary>
    internal static StageScenery? Current => active.Count > 0 ? active[^1] : null;

    /// <summary>Takes all pieces of a name away or puts them back, as when a gate's door opens.</summary>
    public void Show(string piece, bool shown)
    {
        if (shown ? !hidden.Remove(piece) : !hidden.Add(piece)) return;
        foreach (var row in rows?.Where(row => row.Has(piece)) ?? [])
        {
            row.ForgetMesh();
            Changed = Changed.With(row.Box);
        }
    }

    protected internal override void OnEnabled()
    {
        active.Add(this);
        if (layout is not { Air: var air } || Object.Get<Atmosphere>() is not null) return;
        var around = Object.Add<Atmosphere>();
        around.sun = air.Sun;
        around.shade = air.Shade;
        around.haze = air.Haze;
        around.veil = air.Veil;
        around.mist = air.Mist;
    }

    protected internal override void OnDisabled() => active.Remove(this);

    /// <param name="isSeen">
    /// Called with the box of each row of pieces, to leave out what can't be seen; none = all are drawn.
    /// </param>
    internal void AddTo(SurfaceList surfaces, Camera camera, Func<Bounds, bool>? isSeen = null)
    {
        if (layout is null || pieces is null || material.OrNone()?.texture.OrNone() is not { } palette) return;
        var place = Placement.ToWorld;
        ground ??= Floor.Of(layout.Size);
        painting ??= Painting(layout, camera);
        rows ??= SortIntoRows(layout, pieces);
        surfaces.AddGround(ground, painting, place, Colour.White);
        foreach (var row in rows)
        {
            if (isSeen?.Invoke(row.Box) == false) continue;
            surfaces.Add(row.MeshWithout(hidden), null, palette, material!.Values, place, default, camera.outlineWidth);
        }
    }

    /// <summary>Whether a piece may stand between the camera and something; false is certain.</summary>
    /// <param name="towardViewer">The direction that leads straight into the camera.</param>
    internal bool MayHide(Vector3 centre, float radius, Vector3 towardViewer)
    {
        var start = Placement.PointToLocal(centre);
        var ray = new Ray(start, Placement.PointToLocal(centre + towardViewer) - start);
        var perUnit = Bounds.PerUnit(ray);
        foreach (var row in rows ?? [])
            if (row.MayStop(ray, perUnit, radius)) return true;
        return false;
    }

    /// <summary>Frees the video memory of ground and pieces until they are drawn again.</summary>
    internal void Free()
    {
        painting?.Free();
        foreach (var row in rows ?? []) row.ForgetMesh();
    }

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

    List<PieceRow> SortIntoRows(StageLayout plan, ModelData model)
    {
        foreach (var missing in plan.Pieces.Select(p => p.piece).Distinct().Where(p => model.FindPart(p) is null))
            Log.Error($"{plan.Name}: {model.Name} has no piece \"{missing}\"", this);
        return
        [
            .. from piece in plan.Pieces
               let part = model.FindPart(piece.piece)
               where part is not null
               group (piece, part) by MathF.Floor(piece.z / PieceRow.Depth) into row
               select new PieceRow([.. row]),
        ];
    }
}
