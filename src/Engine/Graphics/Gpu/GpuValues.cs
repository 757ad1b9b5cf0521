namespace Velmora.Engine;

/// <summary>A uniform buffer. Written once, it serves every shader that is connected to its slot.</summary>
public sealed unsafe class GpuValues<T>(uint slot) where T : unmanaged
{
    readonly GpuHandle handle = new(GpuKind.Buffer);

    /// <summary>Sets the values that programs see from here on.</summary>
    public void Set(in T values)
    {
        Gl.BindBuffer(Gl.UniformBuffer, handle.Id);
        fixed (T* data = &values) Gl.BufferData(Gl.UniformBuffer, sizeof(T), data, Gl.StreamDraw);
        Gl.BindBufferBase(Gl.UniformBuffer, slot, handle.Id);
    }
}
