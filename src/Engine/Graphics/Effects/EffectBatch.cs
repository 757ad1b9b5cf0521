using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Collects the triangles of effects in their drawing order and draws them in as few calls as their textures allow.
/// Works in the world and inside windows.
/// </summary>
public sealed class EffectBatch
{
    readonly ShaderProgram program = ShaderFile.Load("effect");
    readonly List<(Texture Texture, int From)> runs = [];

    /// <summary>The mesh into which triangles are written, after <see cref="Use"/>.</summary>
    public DynamicMesh<EffectVertex> Triangles { get; } = new();

    /// <summary>
    /// The directions to the right and up in the picture, one unit long: what is built from them faces the viewer.
    /// </summary>
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }

    /// <summary>
    /// One unit toward the viewer. What faces him steps forward
    /// by its own reach, so that the ground does not cut it off.
    /// </summary>
    public Vector3 Near { get; private set; }

    Matrix4x4 toView;

    public void Begin(Camera camera)
    {
        toView = camera.ToView;
        Matrix4x4.Invert(toView, out var toWorld);
        Right = Vector3.TransformNormal(Vector3.UnitX, toWorld);
        Up = Vector3.TransformNormal(Vector3.UnitY, toWorld);
        Near = Vector3.TransformNormal(-Vector3.UnitZ, toWorld);
        Triangles.Clear();
        runs.Clear();
    }

    /// <summary>Where a direction leads in the picture, to the right and up.</summary>
    public Vector2 InPicture(Vector3 direction)
    {
        var seen = Vector3.TransformNormal(direction, toView);
        return new(seen.X, seen.Y);
    }

    /// <summary>Sets the texture for the triangles from here on; null = they only show their colours.</summary>
    public void Use(Texture? texture)
    {
        texture ??= Gpu.White;
        if (runs.Count == 0 || runs[^1].Texture != texture) runs.Add((texture, Triangles.IndexCount));
    }

    /// <param name="depth">Test in the world, None inside windows.</param>
    public void Draw(DepthUse depth)
    {
        if (Triangles.IndexCount == 0) return;
        Triangles.Upload();
        DrawState.Set(Blending.Premultiplied, depth);
        program.Use();
        for (int i = 0; i < runs.Count; i++)
        {
            int end = i + 1 < runs.Count ? runs[i + 1].From : Triangles.IndexCount;
            runs[i].Texture.Bind();
            Triangles.Draw(runs[i].From, end - runs[i].From);
        }
    }
}
