using System.Numerics;

namespace Velmora.Engine;

enum SurfaceKind { Rigid, Skinned, Ground }

/// <summary>One mesh of this picture, with where its values stand in the <see cref="SurfaceBuffer"/>.</summary>
/// <param name="Shadow">The mesh that throws the shadow; none when there is no shadow.</param>
/// <param name="ShowsThrough">Whether it also shows, faintly, where the stage hides it.</param>
readonly record struct Surface(
    Mesh Mesh, Mesh? Shadow, Texture Palette, int Values, SurfaceKind Kind, bool IsFading, bool HasOutline,
    bool ShowsThrough)
{
    public Mesh? Outlined => HasOutline ? Mesh : null;
}

/// <summary>All models that one camera sees, ready for as many passes as the picture takes.</summary>
sealed class SurfaceList
{
    readonly SurfaceBuffer values = new();
    readonly List<Surface> surfaces = [];
    bool uploaded;

    public void Clear()
    {
        surfaces.Clear();
        values.Clear();
        uploaded = HasFading = HasShowingThrough = false;
    }

    /// <summary>Whether some of the models are see-through.</summary>
    public bool HasFading { get; private set; }

    /// <summary>Whether some of the models show where the stage hides them.</summary>
    public bool HasShowingThrough { get; private set; }

    /// <param name="place">The matrix from the model to the picture's world.</param>
    /// <param name="bones">The matrices of the bones; empty for things that only stand somewhere.</param>
    /// <param name="lineWidth">Units that an outline at full strength is wide.</param>
    /// <param name="showsThrough">Whether the surface also shows, faintly, where the stage hides it.</param>
    public void Add(
        Mesh mesh, Mesh? shadow, Texture palette, SurfaceValues look,
        in Matrix4x4 place, ReadOnlySpan<Matrix4x4> bones, float lineWidth, bool showsThrough = false)
    {
        if (look.Tint.W <= 0) return;
        float width = look.Numbers.X * lineWidth;
        look.Numbers = look.Numbers with { X = width };
        bool fading = look.Tint.W < 1;
        HasFading |= fading;
        HasShowingThrough |= showsThrough;
        int at = values.Add(look, Light.ShineAt(place.Translation), place, bones);
        var kind = bones.IsEmpty ? SurfaceKind.Rigid : SurfaceKind.Skinned;
        surfaces.Add(new(mesh, shadow, palette, at, kind, fading, HasOutline: width > 0, showsThrough));
    }

    public void AddGround(Mesh mesh, Texture picture, in Matrix4x4 place, Colour tint)
    {
        int at = values.Add(SurfaceValues.Plain with { Tint = tint }, default, place, default);
        surfaces.Add(new(
            mesh, null, picture, at, SurfaceKind.Ground, IsFading: false, HasOutline: false, ShowsThrough: false));
    }

    /// <summary>Draws the surfaces, kind by kind, so that each program is chosen once.</summary>
    /// <param name="meshOf">The mesh of a surface for this pass; none when it takes no part.</param>
    public void Draw(SurfacePrograms programs, Func<Surface, Mesh?> meshOf)
    {
        if (!uploaded) values.Upload();
        uploaded = true;
        for (var kind = SurfaceKind.Rigid; kind <= SurfaceKind.Ground; kind++)
            foreach (var surface in surfaces)
            {
                if (surface.Kind != kind || meshOf(surface) is not { } mesh) continue;
                programs.For(kind).Use();
                surface.Palette.Bind();
                values.Select(surface.Values);
                mesh.Draw();
            }
    }
}
