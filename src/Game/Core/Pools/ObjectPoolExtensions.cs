using System.Diagnostics.CodeAnalysis;

namespace Velmora.Core;

/// <summary>Taking copies of a template from its pool and giving them back.</summary>
public static class ObjectPoolExtensions
{
    [return: NotNullIfNotNull(nameof(template))]
    public static SceneObject? Spawn(this SceneObject? template) =>
        MonoObjectPool.Spawn(template, null, default, Quaternion.Identity);

    [return: NotNullIfNotNull(nameof(template))]
    public static SceneObject? Spawn(this SceneObject? template, SceneObject parent) =>
        MonoObjectPool.Spawn(template, parent, parent.Placement.Position, parent.Placement.Rotation);

    [return: NotNullIfNotNull(nameof(template))]
    public static SceneObject? Spawn(this SceneObject? template, Vector3 position) =>
        MonoObjectPool.Spawn(template, null, position, Quaternion.Identity);

    [return: NotNullIfNotNull(nameof(template))]
    public static SceneObject? Spawn(this SceneObject? template, SceneObject? parent, Vector3 position) =>
        MonoObjectPool.Spawn(template, parent, position, Quaternion.Identity);

    [return: NotNullIfNotNull(nameof(template))]
    public static SceneObject? Spawn(this SceneObject? template, Vector3 position, Quaternion rotation) =>
        MonoObjectPool.Spawn(template, null, position, rotation);

    [return: NotNullIfNotNull(nameof(template))]
    public static SceneObject? Spawn(
        this SceneObject? template, SceneObject? parent, Vector3 position, Quaternion rotation) =>
        MonoObjectPool.Spawn(template, parent, position, rotation);

    // Does the same for a template that is held by one of its components: the copy's own component comes back.
    [return: NotNullIfNotNull(nameof(component))]
    public static T? Spawn<T>(this T? component) where T : Component =>
        component.OrNone()?.Object.Spawn()?.Get<T>();

    [return: NotNullIfNotNull(nameof(component))]
    public static T? Spawn<T>(this T? component, SceneObject parent) where T : Component =>
        component.OrNone()?.Object.Spawn(parent)?.Get<T>();

    [return: NotNullIfNotNull(nameof(component))]
    public static T? Spawn<T>(this T? component, Vector3 position) where T : Component =>
        component.OrNone()?.Object.Spawn(position)?.Get<T>();

    [return: NotNullIfNotNull(nameof(component))]
    public static T? Spawn<T>(this T? component, SceneObject? parent, Vector3 position) where T : Component =>
        component.OrNone()?.Object.Spawn(parent, position)?.Get<T>();

    [return: NotNullIfNotNull(nameof(component))]
    public static T? Spawn<T>(this T? component, Vector3 position, Quaternion rotation) where T : Component =>
        component.OrNone()?.Object.Spawn(position, rotation)?.Get<T>();

    [return: NotNullIfNotNull(nameof(component))]
    public static T? Spawn<T>(this T? component, SceneObject? parent, Vector3 position, Quaternion rotation)
        where T : Component =>
        component.OrNone()?.Object.Spawn(parent, position, rotation)?.Get<T>();

    public static void Recycle(this SceneObject? copy) => MonoObjectPool.Recycle(copy);
    public static void Recycle<T>(this T? component) where T : Component =>
        MonoObjectPool.Recycle(component.OrNone()?.Object);

    public static void CreatePool(
        this SceneObject template, int initialPoolSize, MonoObjectPool.EPoolDeleteTime eType) =>
        MonoObjectPool.CreatePool(template, initialPoolSize, eType);

    /// <summary>
    /// Spawns that many copies and recycles them. Unlike those of a new pool
    /// they have woken once, which is when most components set themselves up.
    /// </summary>
    /// <param name="parent">The object below which they will be spawned: it makes room for that many children.</param>
    /// <param name="setUp">What is done to each copy while it is awake.</param>
    public static void Reserve(
        this SceneObject template, int count, SceneObject? parent, Action<SceneObject>? setUp = null)
    {
        using var copies = new Scratch<SceneObject>();
        for (int i = 0; i < count; i++) copies.List.Add(template.Spawn(parent, Vector3.Zero));
        foreach (var copy in copies.List)
        {
            setUp?.Invoke(copy);
            copy.Recycle();
        }
    }

    public static void DestroyInstance(this SceneObject template) => MonoObjectPool.DestroyTemplate(template);
    public static void DestroyInstance<T>(this T component) where T : Component =>
        MonoObjectPool.DestroyInstance(component);

    /// <summary>A reference to the copy that becomes null when it is recycled.</summary>
    public static Held<T> Hold<T>(this T component) where T : Component =>
        new(component, MonoObjectPool.LoanOf(component.Object));
}
