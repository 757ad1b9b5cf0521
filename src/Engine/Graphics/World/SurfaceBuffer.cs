using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// One uniform buffer with the values and bones of all visible surfaces, uploaded once a frame. Each draw call binds
/// its own range.
/// </summary>
sealed unsafe class SurfaceBuffer
{
    public const int MostBones = 64;
    const uint Slot = 1;
    const int Head = 5, Whole = Head + MostBones * 3;     // vectors in the shader's block

    readonly GpuHandle buffer = new(GpuKind.Buffer);
    readonly int step;
    Vector4[] data = new Vector4[Whole * 16];
    int used;

    public SurfaceBuffer()
    {
        int bytes;
        Gl.GetIntegerv(Gl.UniformOffsetAlignment, &bytes);
        step = Math.Max(1, bytes / sizeof(Vector4));
    }

    public void Clear() => used = 0;

    /// <param name="shine">The light that lamps add to the colours.</param>
    /// <param name="bones">
    /// The matrices from rest to now in model space; none for things that only stand somewhere.
    /// </param>
    /// <returns>What <see cref="Select"/> takes.</returns>
    public int Add(in SurfaceValues values, Vector4 shine, in Matrix4x4 place, ReadOnlySpan<Matrix4x4> bones)
    {
        // The last one needs room behind it, since the block is always read whole.
        if (used + Whole * 2 > data.Length) Array.Resize(ref data, data.Length * 2);
        int at = used;
        MemoryMarshal.Write(MemoryMarshal.AsBytes(data.AsSpan(at, Head)), values);
        data[at + Head - 1] = shine;
        var rows = data.AsSpan(at + Head);
        if (bones.IsEmpty) Write(rows, place);
        for (int i = 0; i < bones.Length; i++) Write(rows[(i * 3)..], bones[i] * place);
        used += (Head + Math.Max(1, bones.Length) * 3 + step - 1) / step * step;
        return at;
    }

    static void Write(Span<Vector4> rows, in Matrix4x4 m)
    {
        rows[0] = new(m.M11, m.M21, m.M31, m.M41);
        rows[1] = new(m.M12, m.M22, m.M32, m.M42);
        rows[2] = new(m.M13, m.M23, m.M33, m.M43);
    }

    public void Upload()
    {
        Gl.BindBuffer(Gl.UniformBuffer, buffer.Id);
        fixed (Vector4* all = data)
            Gl.BufferData(Gl.UniformBuffer, (nint)(used + Whole) * sizeof(Vector4), all, Gl.StreamDraw);
    }

    /// <summary>Makes the next draws read these values.</summary>
    public void Select(int at) =>
        Gl.BindBufferRange(Gl.UniformBuffer, Slot, buffer.Id, (nint)at * sizeof(Vector4), Whole * sizeof(Vector4));

    public static void Connect(ShaderProgram program) => program.Connect("Surface", Slot);
}
