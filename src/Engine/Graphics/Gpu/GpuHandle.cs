using System.Collections.Concurrent;

namespace Velmora.Engine;

enum GpuKind { Texture, Buffer, VertexArray, Framebuffer, Renderbuffer, Program }

/// <summary>
/// Owns one OpenGL object. It is deleted on disposal, or in some frame after the handle was garbage-collected.
/// </summary>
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

    // Finalizers run on another thread, where OpenGL must not be called.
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

    /// <summary>Deletes the objects of finalized handles; once a frame.</summary>
    public static void DeleteUnused()
    {
        while (unused.TryDequeue(out var one)) Delete(one.Item1, one.Item2);
    }

    /// <summary>
    /// Forgets all handles, because the OpenGL context is new:
    /// they must not delete the objects that now have their ids.
    /// </summary>
    public static void Forget()
    {
        windows++;
        unused.Clear();
    }

    static void Delete(GpuKind kind, uint id)
    {
        switch (kind)
        {
            case GpuKind.Texture: Texture.Forget(id); Gl.DeleteTextures(1, &id); break;
            case GpuKind.Buffer: Gl.DeleteBuffers(1, &id); break;
            case GpuKind.VertexArray: Mesh.Forget(id); Gl.DeleteVertexArrays(1, &id); break;
            case GpuKind.Framebuffer: Gl.DeleteFramebuffers(1, &id); break;
            case GpuKind.Renderbuffer: Gl.DeleteRenderbuffers(1, &id); break;
            case GpuKind.Program: Gl.DeleteProgram(id); break;
        }
    }
}
