namespace Velmora.Engine;

/// <summary>
/// An asset with a file format of its own: a texture, sound, font or model.
/// Implementing this is enough for <see cref="Assets"/> and references to load it.
/// </summary>
public interface IMedium<TSelf> where TSelf : class, IMedium<TSelf>
{
    /// <summary>The file extensions from which the medium is read, in lower case: "png".</summary>
    static abstract IReadOnlyList<string> Extensions { get; }

    /// <summary>
    /// Reads a file. Called on any thread, and also without a window. Return soon and leave slow work to a task or to
    /// the first use. Free native resources (video memory, sound buffers) in a finalizer.
    /// </summary>
    static abstract TSelf Read(MediaFile file);
}
