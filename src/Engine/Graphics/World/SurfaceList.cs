using System.Numerics;

namespace Velmora.Engine;

[Flags]
enum SurfaceKind { Rigid = 0, Skinned = 1, Fading = 2 }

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
    /// <param name="lineWidth">Of an outline at full strength, in world units.</param>
    public void Add(ModelRenderer renderer, ModelPart part, in Matrix4x4 place, float lineWidth)
    {
        var look = renderer.Values;
        if (look.Tint.W <= 0 || renderer.Palette is not { } palette) return;
        float width = look.Numbers.X * lineWidth;
        look.Numbers = look.Numbers with { X = width };
        var bones = renderer.Bones;
        var kind = (bones.IsEmpty ? 0 : SurfaceKind.Skinned) | (look.Tint.W < 1 ? SurfaceKind.Fading : 0);
        surfaces.Add(new(part.Mesh, palette, values.Add(look, place, bones), kind, renderer.castsShadow, width > 0));
    }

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
