namespace Velmora.DevTools;

/// <summary>Builds the shapes that show what can't be seen in the game.</summary>
public static class GizmoHelper
{
    /// <summary>A capsule along Y round the origin. Rows run from the top down, columns from +Z towards +X.</summary>
    /// <param name="height">From pole to pole. Below twice the radius the capsule is a sphere.</param>
    /// <param name="segments">Round the axis, at least 2. An odd count is raised by one, to get an equator.</param>
    public static ModelPart GenerateCapsuleMesh(float height, float radius, int segments)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(segments, 2);
        segments += segments & 1;

        // A ring's last point repeats its first, for the seam of the texture.
        int points = segments + 1;
        var around = SinesAndCosines(points, 360f / segments);
        var down = SinesAndCosines(points, 180f / segments);
        float halfSide = Math.Max((height - 2 * radius) * 0.5f, 0);
        float uStep = 1f / segments;
        List<ModelVertex> vertices = [];

        // Both halves have the equator; the straight side lies between its two copies.
        for (int row = 0; row <= segments / 2; row++) AddRing(row, halfSide);
        for (int row = segments / 2; row < points; row++) AddRing(row, -halfSide);
        return new("ProceduralCapsule", new(vertices.ToArray(), JoinRings(points + 1, points)));

        void AddRing(int row, float lift)
        {
            var (width, level) = down[row];
            for (int column = 0; column < points; column++)
            {
                var outward = new Vector3(around[column].Sin * width, level, around[column].Cos * width);
                var place = outward * radius + Vector3.UnitY * lift;
                var uv = new Vector2(1 - uStep * column, (place.Y + height * 0.5f) / height);
                vertices.Add(new(place, outward, uv, ContactShadow: 1, OutlineWidth: 0, outward, Bones: Vector3.UnitZ));
            }
        }
    }

    /// <param name="step">In degrees; the first angle is 0.</param>
    static (float Sin, float Cos)[] SinesAndCosines(int count, float step)
    {
        var table = new (float Sin, float Cos)[count];
        float angle = 0;
        for (int i = 0; i < count; i++, angle += step) table[i] = MathF.SinCos(angle * Angles.ToRadians);
        return table;
    }

    /// <summary>The indices of two triangles for each quad between neighbouring rings.</summary>
    static uint[] JoinRings(int rings, int points)
    {
        List<uint> triangles = [];
        for (int ring = 0; ring < rings - 1; ring++)
            for (int column = 0; column < points - 1; column++)
            {
                uint upper = (uint)(points * ring + column), lower = upper + (uint)points;
                triangles.AddRange([upper, lower, lower + 1, upper + 1, upper, lower + 1]);
            }
        return [.. triangles];
    }
}
