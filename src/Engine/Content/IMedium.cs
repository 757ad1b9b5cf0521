namespace Velmora.Engine;

/// <summary>Content that is a file of its own kind: a picture, sound, font or model. To have this interface is all that <see cref="Assets"/> and references need.</summary>
public interface IMedium<TSelf> where TSelf : class, IMedium<TSelf>
{
    /// <summary>Of the files that it is read from, in small letters: "png".</summary>
    static abstract IReadOnlyList<string> Extensions { get; }

    /// <summary>
    /// Called on any thread, without a window too. Return soon and leave slow work to a task or to the first use.
    /// What is held outside (on the graphics card, in the sound library) is freed in a finalizer.
    /// </summary>
    static abstract TSelf Read(MediaFile file);
}
