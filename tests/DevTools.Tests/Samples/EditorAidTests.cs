/*
 * Checks helpers that serve the editor: the generated capsule mesh, the colours of display names
 * and the merging of foldout group colours. The capsule test works out positions from the mesh's
 * layout, rows of vertices from the top pole to the bottom one, so a change of that layout changes
 * the indices used here.
 */
namespace Velmora.DevTools.Tests;

public class EditorAidTests
{
    /// <summary>
    /// `halfSide` is half the straight part: (4 - 2 * 1) / 2 = 1. A height of 1 is less than the
    /// two caps need, so the side shrinks to 0 and a sphere remains. 23 segments give the same mesh
    /// as 24.
    /// </summary>
    [Theory]
    [InlineData(4, 24, 1)]
    [InlineData(4, 23, 1)]
    [InlineData(1, 24, 0)]
    public void A_capsule_has_its_size_and_faces_outward(float height, int segments, float halfSide)
    {
        var capsule = GizmoHelper.GenerateCapsuleMesh(height, radius: 1, segments);
        var vertices = capsule.Fine.Vertices.ToArray();
        var triangles = capsule.Fine.Indices.ToArray();
        // 24 segments make 26 rows of 25 vertices, which is 650, and 25 bands of 24 quads with 6
        // indices, which is 3600.
        Assert.Equal(650, vertices.Length);
        Assert.Equal(3600, triangles.Length);
        Assert.Equal([0u, 25, 26, 1, 0, 26], triangles[..6]);
        Expect.Near(new(1, 1 + halfSide, 1), capsule.Box.High, 1e-4f);
        Expect.Near(-capsule.Box.High, capsule.Box.Low, 1e-4f);

        // The equator twice: the first column above, a quarter turn below.
        Expect.Near(new(0, halfSide, 1), vertices[12 * 25].Position, 1e-4f);
        Expect.Near(new(1, -halfSide, 0), vertices[13 * 25 + 6].Position, 1e-4f);

        // The palette coordinate runs from 0.5 + `reach` at the top to 0.5 - `reach` at the
        // bottom: from 1 to 0 at height 4, but from 1.5 to -0.5 at height 1.
        float reach = (1 + halfSide) / height;
        Expect.Near(new(1, 0.5f + reach, 0), new(vertices[0].InPalette, 0), 1e-4f);
        Expect.Near(new(0, 0.5f - reach, 0), new(vertices[^1].InPalette, 0), 1e-4f);

        Assert.All(triangles.Chunk(3), corners =>
        {
            var a = vertices[corners[0]];
            var b = vertices[corners[1]];
            var c = vertices[corners[2]];
            var facing = Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Normalised;
            // Triangles at the poles can collapse to a line and have no facing. The others are
            // flat while the normals are round, so the two agree closely but not exactly.
            if (facing != Vector3.Zero) Expect.Above(0.9f, Vector3.Dot(facing, a.Normal));
        });
    }

    [Fact]
    public void A_capsule_needs_two_segments()
    {
        // Two segments make 4 rows of 3 vertices.
        Assert.Equal(12, GizmoHelper.GenerateCapsuleMesh(4, 1, 2).Fine.Vertices.Length);
        Assert.Throws<ArgumentOutOfRangeException>(() => GizmoHelper.GenerateCapsuleMesh(4, 1, 1));
    }

    [Theory]
    [InlineData("Color.yellow", 1, 235 / 255f, 4 / 255f, 1)]
    [InlineData("Color.grey", 0.5f, 0.5f, 0.5f, 1)]
    [InlineData("color.red", 0, 0, 0, 0)]
    public void A_label_knows_colours_by_their_exact_names(string name, float r, float g, float b, float a) =>
        Assert.Equal(new Colour(r, g, b, a), new DisplayNameAttribute("Speed", name).color);

    [Fact]
    public void Two_declarations_of_a_group_keep_the_larger_of_each_channel()
    {
        var group = new ColorFoldoutGroupAttribute("Look", 1, 0, 0, 1);
        group.CombineValuesWith(new("Look", 0, 0.5f, 0, 0.2f));
        Assert.Equal(1, group.R);
        Assert.Equal(0.5f, group.G);
        Assert.Equal(0, group.B);
        Assert.Equal(1, group.A);
    }
}
