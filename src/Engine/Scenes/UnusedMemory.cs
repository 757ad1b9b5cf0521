using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// Gives memory back to the system: what a finished scene has used, and what the new one took to get ready. That takes
/// a while, so it happens only when a scene begins.
/// </summary>
static class UnusedMemory
{
    public static void GiveBack()
    {
        ParsedFiles.Forget();      // they only speed up further loads, and take more memory than what was made of them
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!Window.IsOpen) return;

        GC.WaitForPendingFinalizers();
        GpuHandle.DeleteUnused();
        GiveBackOfDriver();
    }

    /// <summary>
    /// Gives back what a driver needed to get ready. A software driver does so in the game's own memory, and the C
    /// library keeps what is freed in the middle of its heap.
    /// </summary>
    public static unsafe void GiveBackOfDriver()
    {
        if (!Gpu.IsSoftware) return;
        if (Gl.ReleaseShaderCompiler != null) Gl.ReleaseShaderCompiler();
        if (OperatingSystem.IsLinux()) TrimNativeHeap();
    }

    static void TrimNativeHeap()
    {
        try { _ = Trim(0); }
        catch (EntryPointNotFoundException) { }      // not every C library can
    }

    [DllImport("libc", EntryPoint = "malloc_trim")]
    static extern int Trim(nuint keep);
}
