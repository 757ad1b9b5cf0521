using System.Numerics;

namespace Velmora.Engine;

/// <summary>Draws the ground decals: marks in their order, then blob shadows. They write no depth.</summary>
sealed class MarkPainter
{
    /// <summary>Units above the ground at which marks are drawn, against z-fighting.</summary>
    const float Lift = 0.03f;

    readonly record struct Vertex(Vector3 Position, Vector2 Place, Vector2 Size, Vector4 Colour, Vector2 Kind) : IVertex
    {
        static readonly VertexPart[] parts = [new(3), new(2), new(2), new(4), new(2)];
        static ReadOnlySpan<VertexPart> IVertex.Parts => parts;
    }

    // A software driver runs every branch of a shader, and soft discs cover most of the pixels: they have their own.
    readonly ShaderProgram shapes = ShaderFile.Load("mark"), discs = ShaderFile.Load("mark", "SOFT");
    readonly DynamicMesh<Vertex> mesh = new();
    readonly DrawOrder<GroundMark> order = new();

    public void Draw(in CameraView view, Atmosphere air)
    {
        order.Clear();
        for (int i = 0, n = GroundMark.All.BeginWalk(); i < n; i++)
            if (GroundMark.All[i] is { } mark && view.Draws(mark.Object)
                && view.Sees(mark.Position with { Y = 0 }, mark.halfWidth + mark.halfLength))
                order.Add(mark, above: mark.shape == MarkShape.Soft ? 1 : 0);
        order.Sort();

        mesh.Clear();
        int banks = AddLights() + (air.mist.strength > 0 ? AddMist(air.mist, air.haze) : 0);
        for (int i = 0; i < order.Count; i++) Add(order[i]);
        if (mesh.IndexCount == 0) return;
        mesh.Upload();
        DrawState.Set(Blending.Premultiplied, DepthUse.Test);
        discs.Use();
        mesh.Draw(0, banks * 6);
        // Neighbours with the same shader and texture are drawn in one call.
        for (int from = 0, to; from < order.Count; from = to)
        {
            var (program, texture) = LookOf(order[from]);
            for (to = from + 1; to < order.Count && LookOf(order[to]) == (program, texture);) to++;
            program.Use();
            texture?.Bind();
            mesh.Draw((banks + from) * 6, (to - from) * 6);
        }
    }

    /// <summary>Adds the brighter ground where lamps stand.</summary>
    int AddLights()
    {
        const float OnGround = 0.4f;
        int count = 0;
        foreach (var light in Light.Active)
        {
            if (light.kind != LightKind.Point) continue;
            AddQuad(light.Position with { Y = Lift }, Vector3.UnitZ, new(light.range),
                light.colour with { A = OnGround }, MarkShape.Glow, 0);
            count++;
        }
        return count;
    }

    /// <summary>Adds the banks of mist, to the left and to the right in turn. They never cover a mark.</summary>
    int AddMist(in MistBanks mist, Colour haze)
    {
        const float Spacing = 1.25f;
        int count = (int)MathF.Ceiling(2 * mist.end / Spacing) + 1;
        float time = (float)Clock.GameTime * 0.25f;
        for (int i = 0; i < count; i++)
        {
            float side = i % 2 * 2 - 1, size = 1.9f + 0.6f * MathF.Sin(i * 1.7f + time);
            float x = side * (mist.side - 1.3f * MathF.Abs(MathF.Sin(i * 2.3f + time * 0.3f)));
            float z = -mist.end + i * Spacing + MathF.Sin(i * 5.1f + time * 0.7f) * 0.5f;
            AddQuad(new(x, Lift, z), Vector3.UnitZ, new(size), haze with { A = mist.strength }, MarkShape.Soft, 0);
        }
        return count;
    }

    (ShaderProgram, Texture?) LookOf(GroundMark mark) => mark.shape switch
    {
        MarkShape.Soft or MarkShape.Glow => (discs, null),
        MarkShape.Picture => (shapes, mark.material.OrNone()?.texture.OrNone()),
        _ => (shapes, null),
    };

    void Add(GroundMark mark)
    {
        var look = mark.Values;
        var half = new Vector2(mark.halfWidth, mark.halfLength > 0 ? mark.halfLength : mark.halfWidth);
        AddQuad(mark.Position with { Y = Lift }, mark.Ahead, half, look.Tint, mark.shape, look.Numbers.Z);
    }

    void AddQuad(Vector3 middle, Vector3 ahead, Vector2 half, Vector4 colour, MarkShape shape, float fill)
    {
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        Vertex Corner(float x, float y) =>
            new(middle + right * x + ahead * y, new(x, y), half, colour, new((int)shape, fill));
        mesh.AddQuad(
            Corner(-half.X, -half.Y), Corner(half.X, -half.Y), Corner(half.X, half.Y), Corner(-half.X, half.Y));
    }
}
