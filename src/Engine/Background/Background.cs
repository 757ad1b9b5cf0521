namespace Velmora.Engine;

/// <summary>For what takes longer than a frame: packing, decoding, reading.</summary>
public static class Background
{
    public static BackgroundWork<T> Run<T>(Func<T> work) => new(work);

    public static BackgroundWork<bool> Run(Action work) => new(() => { work(); return true; });
}
