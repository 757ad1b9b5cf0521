namespace Velmora.Engine;

/// <summary>A loaded scene: a name and its top objects in order.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name => name;
    public IReadOnlyList<SceneObject> Roots => RootList;

    internal void Remove(SceneObject root) => RootList.Remove(root);

    internal void RemoveAll()
    {
        while (RootList.Count > 0) RootList[0].DestroyNow();
    }
}
