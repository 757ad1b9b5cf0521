/*
 * Keeps a scene's top objects in order, for Scenes to search and to empty on closing.
 */
namespace Velmora.Engine;

/// <summary>A loaded scene: a name and its top objects in order.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name => name;
    public IReadOnlyList<SceneObject> Roots => RootList;

    internal T? Find<T>() where T : class
    {
        foreach (var root in RootList) if (root.Active && root.GetBelow<T>() is { } found) return found;
        return null;
    }

    internal void Remove(SceneObject root) => RootList.Remove(root);

    /// <summary>
    /// Ends only once each root has left the list through its destruction; rereading the first one
    /// allows for changes meanwhile.
    /// </summary>
    internal void RemoveAll()
    {
        while (RootList.Count > 0) RootList[0].DestroyNow();
    }
}
