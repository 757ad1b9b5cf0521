using System.Numerics;

namespace Velmora.Engine;

/// <summary>Anything visible on a canvas. It keeps its triangles until something about it changes.</summary>
public abstract class Graphic : UiComponent
{
    /// <summary>The colour that tints the graphic, and its opacity.</summary>
    [field: Authored("colour")] public Colour Colour { get; set => Change(ref field, value); } = Colour.White;

    /// <summary>
    /// The material that changes the graphic's look, as <see cref="Shading.Grey"/> does; none = the usual look.
    /// </summary>
    [field: Authored("material")] public Material? Material { get; set => Change(ref field, value); }

    /// <summary>The graphic catches clicks, even where it is clear. If not, they reach what lies behind it.</summary>
    [field: Authored("takesHits")] public bool TakesHits { get; set; } = true;

    /// <summary>The texture that the triangles show; none for plain colour.</summary>
    public virtual Texture? Texture => null;

    /// <summary>The sheet with the letters of a text; none for all other graphics.</summary>
    internal virtual GlyphSheet? Letters => null;

    /// <summary>Whether something outside has made the triangles wrong.</summary>
    internal virtual bool IsStale => false;

    /// <summary>Whether a point, measured from the pivot, lies on it.</summary>
    public virtual bool Covers(Vector2 point) => Placement.Rect.Contains(point);

    /// <summary>Makes the triangles, measured from the pivot.</summary>
    protected abstract void FillMesh(GraphicMesh mesh);

    GraphicMesh? mesh;
    Rect filledRect;
    bool meshChanged = true;

    /// <summary>Asks for new triangles before the next picture.</summary>
    public void MeshChanged() => meshChanged = true;

    /// <summary>The triangles as they now should be.</summary>
    /// <param name="isNew">Whether the triangles differ from those of the last call.</param>
    internal GraphicMesh UpToDateMesh(out bool isNew)
    {
        var rect = Placement.Rect;
        isNew = meshChanged || rect != filledRect || IsStale;
        mesh ??= new();
        if (!isNew) return mesh;
        meshChanged = false;
        filledRect = rect;
        mesh.Clear();
        try { FillMesh(mesh); }
        catch (Exception e)
        {
            mesh.Clear();
            Log.Exception(e, this);
        }
        return mesh;
    }

    protected internal override void OnEnabled() => Canvases.Rearranged();
    protected internal override void OnDisabled() => Canvases.Rearranged();

    protected void Change<T>(ref T field, T value)
    {
        if (Replace(ref field, value)) MeshChanged();
    }
}
