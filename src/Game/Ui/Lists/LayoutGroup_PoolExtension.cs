namespace Velmora.Ui;

/// <summary>Fills a layout group from a list of data, reusing its children.</summary>
public static class LayoutGroup_PoolExtension
{
    static LayoutGroup_TemplatePool Pool(LayoutGroup layout) => layout.Object.GetOrAdd<LayoutGroup_TemplatePool>();

    /// <summary>Makes one child for each element, in their order.</summary>
    /// <param name="handler">Fills a child with its element; called for every child, changed or not.</param>
    public static List<SceneObject> Rebuild<T>(
        this LayoutGroup layout, SceneObject template, IReadOnlyList<T> newList, Action<SceneObject, T>? handler = null)
        where T : notnull =>
        Pool(layout).Rebuild(template, newList, handler);

    public static void RemoveAll(this LayoutGroup layout) => Pool(layout).RemoveAll();

    public static SceneObject SpawnLayoutGroupItem(this LayoutGroup layout, SceneObject template, object data) =>
        Pool(layout).SpawnLayoutGroupItem(template, data);

    public static T? SpawnLayoutGroupItem<T>(this LayoutGroup layout, T template, object data) where T : Component =>
        layout.SpawnLayoutGroupItem(template.Object, data).Get<T>();
}
