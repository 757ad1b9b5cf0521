namespace Velmora.Core;

/// <summary>Base class of what one scene passes on to the next.</summary>
public sealed class SceneRootParameter
{
    public long uidParam;
    public object? anyParam;
}

/// <summary>The root object of a scene on the scene stack. Only the top scene is shown.</summary>
public class SceneRoot : Component
{
    static readonly List<SceneRoot> lstScenes = [];
    static readonly PerRun<SceneRootParameter?> handedOver = new();

    protected SceneRootParameter? sceneParam { get; private set; }

    /// <param name="additive">True pushes it on top of the current scenes; false replaces them.</param>
    /// <param name="nextSceneParam">What the next root that becomes active gets.</param>
    public static void LoadScene(string sceneName, bool additive, SceneRootParameter? nextSceneParam = null)
    {
        handedOver.Value = nextSceneParam;
        if (additive) Scenes.LoadAdded(sceneName); else Scenes.Load(sceneName);
    }

    /// <summary>Unloads this scene and shows the one below it.</summary>
    public void UnloadScene()
    {
        if (lstScenes.Count == 0) return;
        var scene = Object.Scene!;
        Object.Active = false;
        lstScenes.Remove(this);
        Scenes.Unload(scene.Name);
        Show(true);
    }

    /// <summary>Called whenever the root becomes active.</summary>
    protected virtual void SceneRootInitialize(SceneRootParameter? param) { }

    protected override void OnEnabled()
    {
        sceneParam = handedOver.Value;
        SceneRootInitialize(sceneParam);
        handedOver.Value = null;
        if (lstScenes.Contains(this)) return;
        Show(false);
        lstScenes.Add(this);
    }

    protected override void OnDestroyed() => lstScenes.Remove(this);

    static void Show(bool top)
    {
        if (lstScenes.Count > 0) lstScenes[^1].Object.Active = top;
    }
}
