using System.Numerics;

namespace Velmora.Engine;

[Flags]
enum SurfaceKind { Rigid = 0, Skinned = 1, Fading = 2, Ground = 4 }

/// <summary>One mesh of this picture, with where its values stand in the <see cref="SurfaceBuffer"/>.</summary>
readonly record struct Surface(Mesh Mesh, Texture Palette, int Values, SurfaceKind Kind, bool CastsShadow, bool HasOutline);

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
        uploaded = false;
    }

    /// <param name="place">From the model to the picture's world.</param>
    /// <param name="bones">Empty for things that only stand somewhere.</param>
    /// <param name="lineWidth">Of an outline at full strength, in world units.</param>
    public void Add(Mesh mesh, Texture palette, SurfaceValues look, in Matrix4x4 place, ReadOnlySpan<Matrix4x4> bones, bool castsShadow, float lineWidth)
    {
        if (look.Tint.W <= 0) return;
        float width = look.Numbers.X * lineWidth;
        look.Numbers = look.Numbers with { X = width };
        var kind = (bones.IsEmpty ? 0 : SurfaceKind.Skinned) | (look.Tint.W < 1 ? SurfaceKind.Fading : 0);
        surfaces.Add(new(mesh, palette, values.Add(look, place, bones), kind, castsShadow, width > 0));
    }

    public void AddGround(Mesh mesh, Texture picture, in Matrix4x4 place) =>
        surfaces.Add(new(mesh, picture, values.Add(SurfaceValues.Plain, place, default), SurfaceKind.Ground, CastsShadow: false, HasOutline: false));

    /// <summary>Kind by kind, so that each program is chosen once.</summary>
    public void Draw(SurfacePrograms programs, Func<Surface, bool> takesPart)
    {
        if (!uploaded) values.Upload();
        uploaded = true;
        for (int kind = 0; kind < SurfacePrograms.Kinds; kind++)
            foreach (var surface in surfaces)
            {
                if ((int)surface.Kind != kind || !takesPart(surface)) continue;
                programs.For(surface.Kind).Use();
                surface.Palette.Bind();
                values.Select(surface.Values);
                surface.Mesh.Draw();
            }
    }
}
