namespace Velmora.Engine;

/// <summary>
/// Destroys objects and components. A marked one stays fully usable until the frame removes it. To hide it at once,
/// deactivate it first.
/// </summary>
public static class Destruction
{
    static readonly List<EngineObject> marked = [];
    static readonly List<(double Time, EngineObject What)> later = [];

    public static void Destroy(this EngineObject? what)
    {
        if (!what || what is Placement) return;
        (what as SceneObject)?.Mark();
        marked.Add(what);
    }

    /// <summary>Destroys the object after that much game time.</summary>
    public static void Destroy(this EngineObject? what, float seconds)
    {
        if (what) later.Add((Clock.GameTime + seconds, what));
    }

    /// <summary>Destroys the object inside this call.</summary>
    public static void DestroyNow(this EngineObject? what)
    {
        if (what is SceneObject o) o.Remove();
        else if (what is Component { Object: { } owner } c and not Placement) owner.Remove(c);
    }

    /// <summary>Removes all that is marked. It goes on until nothing is left, since hooks may destroy more.</summary>
    internal static void RemoveMarked()
    {
        for (int i = later.Count - 1; i >= 0; i--)
        {
            if (later[i].Time > Clock.GameTime) continue;
            later[i].What.Destroy();
            later.RemoveAt(i);
        }
        for (int i = 0; i < marked.Count; i++) marked[i].DestroyNow();
        marked.Clear();
    }

    internal static void Clear() { marked.Clear(); later.Clear(); }
}
