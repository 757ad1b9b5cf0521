namespace Velmora.Engine;

/// <summary>
/// A requested scene load. The scene opens at the end of the frame, or of the frame in which a held one is released.
/// </summary>
public sealed class SceneLoad : Wait
{
    internal SceneLoad(string name, bool added, bool held) => (Name, IsAdded, IsReleased) = (name, added, !held);

    public string Name { get; }
    internal bool IsAdded { get; }

    /// <summary>Makes the scene's objects in the background; null unless the load is held.</summary>
    internal Task<IReadOnlyList<SceneObject>>? Making { get; init; }
    internal bool IsReleased { get; private set; }

    /// <summary>Whether the scene is open.</summary>
    public bool IsDone { get; internal set; }

    /// <summary>
    /// Lets a held scene become active at the end of a frame. It may be called again in every frame until then.
    /// </summary>
    public void Release() => IsReleased = true;

    internal override bool IsOver(in WaitStart since) => IsDone;
}
