namespace Velmora.Engine;

/// <summary>A scene that was asked for. Its content gets ready at once; it becomes visible when the frame ends, or when released.</summary>
public sealed class SceneLoad : Wait
{
    internal SceneLoad(string name, bool added, bool held) => (Name, IsAdded, IsReleased) = (name, added, !held);

    public string Name { get; }
    internal bool IsAdded { get; }

    /// <summary>The scene's objects, still asleep; null while nobody has asked for them.</summary>
    internal Task<IReadOnlyList<SceneObject>>? Making { get; init; }
    internal bool IsReleased { get; private set; }

    /// <summary>The scene stands.</summary>
    public bool IsDone { get; internal set; }

    /// <summary>Lets a held scene become active at the end of a frame. May be called again in every frame until then.</summary>
    public void Release() => IsReleased = true;

    internal override bool IsOver(in WaitStart since) => IsDone;
}
