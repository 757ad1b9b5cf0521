using System.Numerics;

namespace Velmora.Engine;

public enum FillKind { None, Horizontal, Vertical, Round }

/// <summary>Clips a mesh to the part that a fill amount shows.</summary>
static class FillCut
{
    static readonly GraphicMesh rest = new();

    public static void Cut(GraphicMesh mesh, Rect area, FillKind kind, float amount, bool back)
    {
        if (amount >= 1) return;
        if (amount <= 0) { mesh.Clear(); return; }
        if (kind == FillKind.Round) CutRound(mesh, area.Centre, amount, back);
        else
        {
            var way = (kind == FillKind.Horizontal ? Vector2.UnitX : Vector2.UnitY) * (back ? -1 : 1);
            var start = back ? area.High : area.Low;
            Keep(mesh, start + way * area.Size * amount, -way);
        }
    }

    /// <summary>
    /// Cuts a radial fill, clockwise from the top. A sector must be convex, so more than half a turn is cut as two.
    /// </summary>
    static void CutRound(GraphicMesh mesh, Vector2 centre, float amount, bool back)
    {
        float side = back ? -1 : 1;
        if (amount <= 0.5f) { KeepSector(mesh, centre, 0, amount, side); return; }
        rest.Clear();
        rest.Add(mesh);
        KeepSector(mesh, centre, 0, 0.5f, side);
        KeepSector(rest, centre, 0.5f, amount, side);
        mesh.Add(rest);
    }

    static void KeepSector(GraphicMesh mesh, Vector2 centre, float from, float to, float side)
    {
        Keep(mesh, centre, Right(from) * new Vector2(side, 1));
        if (to - from < 0.5f) Keep(mesh, centre, -Right(to) * new Vector2(side, 1));
    }

    /// <summary>The right-hand normal of a clock hand at that part of a full turn.</summary>
    static Vector2 Right(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return new(cos, -sin);
    }

    /// <summary>Keeps what lies on the side of the line that the normal points to.</summary>
    static void Keep(GraphicMesh mesh, Vector2 line, Vector2 normal)
    {
        var corners = mesh.Corners;
        var triangles = mesh.Triangles;
        int count = triangles.Count;
        Span<Corner> triangle = stackalloc Corner[3], kept = stackalloc Corner[4];
        var old = corners.Count;
        for (int i = 0; i < count; i += 3)
        {
            for (int k = 0; k < 3; k++) triangle[k] = corners[triangles[i + k]];
            int n = 0;
            for (int k = 0; k < 3; k++)
            {
                Corner a = triangle[k], b = triangle[(k + 1) % 3];
                float sideA = Vector2.Dot(a.Position - line, normal), sideB = Vector2.Dot(b.Position - line, normal);
                if (sideA >= 0) kept[n++] = a;
                if (sideA >= 0 != sideB >= 0) kept[n++] = a.Toward(b, sideA / (sideA - sideB));
            }
            mesh.AddPolygon(kept[..n]);
        }
        mesh.RemoveFirst(old, count);
    }
}
