using System.Collections.Concurrent;

namespace Velmora.Engine;

enum GpuKind { Texture, Buffer, VertexArray, Framebuffer, Renderbuffer, Program }

/// <summary>Owns one thing on the graphics card. It is given back when disposed, or some frame after nobody holds it any more.</summary>
sealed unsafe class GpuHandle : IDisposable
{
    static readonly ConcurrentQueue<(GpuKind, uint)> unused = new();
    static int windows;

    readonly GpuKind kind;
    readonly int window = windows;

    public uint Id { get; private set; }

    public GpuHandle(GpuKind kind)
    {
        this.kind = kind;
        uint id = 0;
        switch (kind)
        {
            case GpuKind.Texture: Gl.GenTextures(1, &id); break;
            case GpuKind.Buffer: Gl.GenBuffers(1, &id); break;
            case GpuKind.VertexArray: Gl.GenVertexArrays(1, &id); break;
            case GpuKind.Framebuffer: Gl.GenFramebuffers(1, &id); break;
            case GpuKind.Renderbuffer: Gl.GenRenderbuffers(1, &id); break;
            case GpuKind.Program: id = Gl.CreateProgram(); break;
        }
        Id = id;
    }

    // The collector works on a thread of its own, where the driver must not be called.
    ~GpuHandle()
    {
        if (window == windows) unused.Enqueue((kind, Id));
    }

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        if (window == windows) Delete(kind, Id);
        Id = 0;
    }

    /// <summary>Deletes what the collector has found; once a frame.</summary>
    public static void DeleteUnused()
    {
        while (unused.TryDequeue(out var one)) Delete(one.Item1, one.Item2);
    }

    /// <summary>With a window all that belonged to it is gone; the next one gives the same numbers to other things.</summary>
    public static void Forget()
    {
        windows++;
        unused.Clear();
    }

    static void Delete(GpuKind kind, uint id)
    {
        switch (kind)
        {
            case GpuKind.Texture: Gl.DeleteTextures(1, &id); break;
            case GpuKind.Buffer: Gl.DeleteBuffers(1, &id); break;
            case GpuKind.VertexArray: Gl.DeleteVertexArrays(1, &id); break;
            case GpuKind.Framebuffer: Gl.DeleteFramebuffers(1, &id); break;
            case GpuKind.Renderbuffer: Gl.DeleteRenderbuffers(1, &id); break;
            case GpuKind.Program: Gl.DeleteProgram(id); break;
        }
    }
}
