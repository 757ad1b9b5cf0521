namespace Velmora.Engine;

/// <summary>
/// The loaded scenes. A load is only requested: the switch comes after the frame, so that the caller's frame ends
/// normally. The events report the stages of a switch in order; what their listeners destroy is gone before the next
/// stage.
/// </summary>
public static class Scenes
{
    static readonly List<Scene> loaded = [];
    static readonly List<SceneLoad> asked = [];
    static readonly List<string> leaving = [];
    static Scene kept = new("Kept");

    /// <summary>Whether the active scene is new, so that memory is tidied up after its first frame.</summary>
    static bool isUntidy;

    /// <summary>Makes the top objects of a scene anew, still outside every scene.</summary>
    public static Func<string, IReadOnlyList<SceneObject>> Source { get; set; } = Assets.MakeScene;

    public static Scene Active { get; private set; } = new("");

    /// <summary>The scene that gets new top objects: the active one, or the one that is about to become it.</summary>
    internal static Scene Home { get; private set; } = Active;

    public static event Action<string>? Unloaded;
    public static event Action<string, bool>? Loaded;
    public static event Action<Scene, Scene>? ActiveChanged;

    /// <summary>Replaces all scenes. Asking again before the switch changes nothing.</summary>
    public static SceneLoad Load(string name) => Ask(name, added: false, held: false);

    /// <summary>Puts a scene beside the others; it does not become the active one.</summary>
    public static SceneLoad LoadAdded(string name) => Ask(name, added: true, held: false);

    /// <summary>
    /// Like <see cref="Load"/>, but the switch waits for <see cref="SceneLoad.Release"/>.
    /// Other loads may come before it.
    /// </summary>
    public static SceneLoad LoadHeld(string name) => Ask(name, added: false, held: true);

    /// <summary>Removes an added scene at the end of the frame.</summary>
    public static void Unload(string name) => leaving.Add(name);

    /// <summary>
    /// Lets an object survive changes of scene. A child becomes a root first, and keeps its place in the world.
    /// </summary>
    public static void Keep(SceneObject o)
    {
        if (o.Parent is not null) o.SetParent(null);
        o.MoveTo(kept);
    }

    static SceneLoad Ask(string name, bool added, bool held)
    {
        if (asked.Find(l => l.Name == name && l.IsAdded == added) is { } same)
        {
            if (!held) same.Release();
            return same;
        }
        // The objects of a held scene are made in the background.
        var load = new SceneLoad(name, added, held) { Making = held ? Background.Start(() => Source(name)) : null };
        asked.Add(load);
        return load;
    }

    // ---- searches over everything that is loaded ----

    public static IEnumerable<SceneObject> Roots
    {
        get
        {
            foreach (var scene in loaded) foreach (var o in scene.RootList) yield return o;
            foreach (var o in kept.RootList) yield return o;
        }
    }

    /// <summary>The first component of a class on an active object.</summary>
    public static T? Find<T>() where T : class
    {
        foreach (var scene in loaded) if (scene.Find<T>() is { } found) return found;
        return kept.Find<T>();
    }

    public static List<T> FindAll<T>() where T : class
    {
        var all = new List<T>();
        foreach (var root in Roots) if (root.Active) root.GetAllBelow(all);
        return all;
    }

    /// <summary>Calls every component whose object has ever woken.</summary>
    internal static void Tell(Action<Component> call)
    {
        var all = new List<Component>();
        foreach (var root in Roots) root.GetAllBelow(all, inactiveToo: true);
        foreach (var c in all)
            if (c.HasWoken) try { call(c); } catch (Exception e) { Log.Exception(e, c); }
    }

    // ---- switching ----

    internal static void Switch()
    {
        if (isUntidy) UnusedMemory.GiveBack();
        isUntidy = false;

        foreach (var name in leaving)
            if (loaded.Find(s => s.Name == name && s != Active) is { } scene) Close(scene);
        leaving.Clear();

        while (asked.Find(static l => l.IsReleased) is { } load)
        {
            asked.Remove(load);
            try { Open(load); } catch (Exception e) { Log.Exception(e, $"scene {load.Name}"); }
            load.IsDone = true;
        }
    }

    static void Open(SceneLoad load)
    {
        // Read the content first: if that fails, the current scene stays.
        var roots = load.Making?.GetAwaiter().GetResult() ?? Source(load.Name);
        var scene = new Scene(load.Name);
        bool hadCamera = Camera.Active.Count > 0;
        if (!load.IsAdded)
        {
            Home = scene;
            foreach (var old in loaded.ToArray()) Close(old);
        }
        loaded.Add(scene);
        // Add all roots before activating any, so that their hooks find each other.
        foreach (var root in roots) root.MoveTo(scene);
        foreach (var root in roots) root.WakeIfDue();
        Loaded.CallEach(load.Name, load.IsAdded);
        Destruction.RemoveMarked();
        if (load.IsAdded) return;

        var previous = Active;
        Active = scene;
        ActiveChanged.CallEach(previous, scene);
        Destruction.RemoveMarked();

        // Collect the garbage of loading soon, not in the middle of a fight: after the first frame, in which the scene
        // gets ready. From menu to menu it would only delay.
        // A scene that follows itself, as stages do, needs the same content again: a full collection would unload it.
        if (previous.Name == scene.Name) GC.Collect(generation: 1);
        else if (hadCamera || Camera.Active.Count > 0)
        {
            if (Window.IsOpen) Picture.ForgetStage();
            isUntidy = true;
        }
    }

    static void Close(Scene scene)
    {
        scene.RemoveAll();
        loaded.Remove(scene);
        Unloaded.CallEach(scene.Name);
        Destruction.RemoveMarked();
    }

    internal static void Begin()
    {
        kept = new("Kept");
        Active = Home = new("");
        loaded.Clear(); asked.Clear(); leaving.Clear();
        loaded.Add(Active);
    }

    internal static void End()
    {
        foreach (var scene in loaded.Append(kept).ToArray()) scene.RemoveAll();
        loaded.Clear();
        Unloaded = null;
        Loaded = null;
        ActiveChanged = null;
        isUntidy = false;
        Source = Assets.MakeScene;
    }
}
