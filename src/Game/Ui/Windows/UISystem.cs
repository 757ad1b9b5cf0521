using Velmora.Data;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>
/// All windows of the game. They are opened by name; each kind has a layer, in which the last window is the top one.
/// Made once from "Resources/UI/UISystem", then given the table of windows with <see cref="SetDefinitions"/>.
/// </summary>
public sealed partial class UISystem : MonoSingleton<UISystem>
{
    /// <summary>The parent object of each window layer.</summary>
    [Authored] public SceneObject? m_uiSceneRoot, m_uiPopupRoot, m_uiMsgBoxRoot, m_uiTooltipRoot;

    /// <summary>The canvases of the popups and of the message boxes.</summary>
    [Authored] public UISystem_CanvasRoot? compPopupRoot, compMsgBoxRoot;
    [Authored] public UITooltipRoot? compTooltipRoot;

    /// <summary>The spinner that blocks the screen while a request is open.</summary>
    [Authored] public SceneObject? watingForNetwork;

    /// <summary>The page behind all windows, such as the lobby; hidden while a scene window is open.</summary>
    public SceneObject? defaultScene;

    /// <summary>The lobby; none in other scenes.</summary>
    public static ref ILobby? Lobby => ref lobby.Value;
    static readonly PerRun<ILobby?> lobby = new();

    /// <summary>All windows that can be opened by name.</summary>
    public IReadOnlyList<UIDef> Definitions => m_lstDef;
    List<UIDef> m_lstDef = [];

    // ---- opening ----

    /// <summary>Opens the window of that name or brings it to the top. None for an unknown name.</summary>
    public SceneObject? Show(string name_) =>
        _FindDef(name_) is { } def ? _Show(def.type, def.name, def.Template) : null;

    public T? Show<T>(string name_) where T : class => Show(name_)?.Get<T>();

    /// <summary>Opens the window that is named after its class.</summary>
    public T? Show<T>() where T : UIBase
    {
        string name = typeof(T).Name;
        if (_FindDef(name) is null) Debug.LogError($"The table of windows has no row for {name}");
        return Show<T>(name);
    }

    /// <summary>Always a new box, above those that are open. The caller fills it.</summary>
    public T? ShowMsgBox<T>(string name_) where T : class
    {
        if (_FindDef(name_) is not { type: UIDef.EType.MessageBox, Template: { } template }) return null;
        if (m_uiMsgBoxRoot is not { } root) return null;
        Hide(root);
        root.Active = true;
        ModelPicture.KeepForAFrame();
        var box = template.Copy(root);
        box.GetOrAdd<HasteGuard>();
        return box.Get<T>();
    }

    /// <summary>A new box of the kind that is named after its class.</summary>
    public T? ShowMsgBox<T>() where T : UIMessageBox => ShowMsgBox<T>(typeof(T).Name);

    /// <param name="data_">What it describes.</param>
    /// <param name="rect">Where it appears; <see cref="UIBase.SetEdgePosition"/> can move it to an edge.</param>
    public T? ShowTooltip<T>(UITooltipRoot.ETooltipType eTooltipType, IToolTipData? data_, RectPlacement? rect)
        where T : UITooltipBase
    {
        if (compTooltipRoot?.GetTooltipTemplate(eTooltipType) is not { } template) return null;
        return ShowTooltip<T>(eTooltipType.ToString(), template, data_, rect);
    }

    /// <summary>Opens a tooltip that only one screen has, from that screen's own template.</summary>
    public T? ShowTooltip<T>(T template, IToolTipData? data_, RectPlacement? rect) where T : UITooltipBase =>
        ShowTooltip<T>(template.Name, template.Object, data_, rect);

    T? ShowTooltip<T>(string name, SceneObject template, IToolTipData? data_, RectPlacement? rect)
        where T : UITooltipBase
    {
        if (_Show(UIDef.EType.Tooltip, name, template) is not { } window) return null;
        if (window.Get<T>() is not { } tooltip)
        {
            Debug.LogError(window.Name + "에 UITooltipBase Component가 없음");
            return null;
        }
        if (data_ is not null) tooltip.SetData(data_);
        if (rect) tooltip.SetPosition(rect);
        return tooltip;
    }

    /// <summary>Whether a window of that name can be opened.</summary>
    public bool HasTemplate(string name_) =>
        _FindDef(name_) is { } def && Assets.Load<SceneObject>(def.templatePath) is not null;

    UIDef? _FindDef(string name_) => m_lstDef.Find(def => def.name == name_);

    SceneObject? _Show(UIDef.EType eType, string name, SceneObject? template)
    {
        if (template is null || GetRootTransform(eType) is not { } root) return null;
        if (eType == UIDef.EType.Scene)
        {
            CloseAll(UIDef.EType.Popup);
            CloseAll(UIDef.EType.Tooltip);
            defaultScene.SetVisible(false);
        }
        root.Active = true;
        ModelPicture.KeepForAFrame();
        var window = Find(root, name) ?? template.CopyAsleep(root);
        if (eType != UIDef.EType.Tooltip) window.GetOrAdd<HasteGuard>();
        var ui = window.Get<UIBase>();
        if (eType != UIDef.EType.Popup || ui is { fullScreen: true }) Hide(root, but: window);

        window.Name = name;
        window.MoveToLast();
        window.Active = true;
        ui?.OnShow();
        return window;
    }

    /// <summary>Windows that are playing their closing animation stay visible until it ends.</summary>
    static void Hide(SceneObject root, SceneObject? but = null)
    {
        for (int i = root.ChildCount - 1; i >= 0; i--)
            if (root.Child(i) is var window && window != but && !IsLeaving(window)) window.Active = false;
    }

    // ---- closing ----

    /// <summary>Closes the popup of that name, or else the scene window.</summary>
    public void Close(string name_)
    {
        if (Find(m_uiPopupRoot, name_) is { } popup) popup.Get<UIBase>()!.Close();
        else Find(m_uiSceneRoot, name_)?.Get<UIBase>()?.Destory();
    }

    /// <summary>Ends all windows of a kind at once, without their closing animations.</summary>
    public void CloseAll(UIDef.EType eType)
    {
        if (GetRootTransform(eType) is { } root) DestoryChildren(root, root.Active);
    }

    public void DestoryChildren(SceneObject? root, bool active)
    {
        if (!root) return;
        for (int i = root.ChildCount - 1; i >= 0; i--) root.Child(i).Destroy();
        root.DetachChildren();
        root.Active = active;
    }

    /// <summary>Called by a window that has closed: the one below it is shown again.</summary>
    public void OnUIClose(UIDef.EType eType, SceneObject tr)
    {
        if (GetRootTransform(eType) is not { } root || tr.Parent != root) return;
        tr.MoveToFirst();
        if (eType == UIDef.EType.Popup && tr.Get<UIBase>() is { fullScreen: true }) Uncover(root);
        if (Top(root) is { } next)
        {
            if (eType == UIDef.EType.MessageBox) next.Active = true; else Show(next.Name);
        }
        else if (eType == UIDef.EType.Scene && defaultScene) defaultScene.Active = true;
    }

    /// <summary>Shows the popups below one that has closed, down to the next full-screen one.</summary>
    static void Uncover(SceneObject root)
    {
        for (int i = root.ChildCount - 1; i >= 0; i--)
        {
            if (root.Child(i) is var window && IsLeaving(window)) continue;
            window.Active = true;
            if (window.Get<UIBase>() is { fullScreen: true }) return;
        }
    }

    // ---- queries ----

    /// <summary>Whether a popup of that name is open.</summary>
    public bool IsOpen(string name_) => Find(m_uiPopupRoot, name_) is not null;

    /// <summary>How many windows of a kind are open.</summary>
    public int GetChildCount(UIDef.EType eType)
    {
        int count = 0;
        if (GetRootTransform(eType) is { } root) foreach (var window in root) if (!IsLeaving(window)) count++;
        return count;
    }

    public UIScene? GetTopMostScene() => m_uiSceneRoot is { } root ? Top(root)?.Get<UIScene>() : null;

    public bool HasTooltip() => TopTooltip is not null;

    public SceneObject? GetRootTransform(UIDef.EType eType)
    {
        switch (eType)
        {
            case UIDef.EType.Scene: return m_uiSceneRoot;
            case UIDef.EType.Popup: return m_uiPopupRoot;
            case UIDef.EType.MessageBox: return m_uiMsgBoxRoot;
            case UIDef.EType.Tooltip: return m_uiTooltipRoot;
            default: Debug.LogErrorFormat("UI Def 오류 {0}", eType); return null;
        }
    }

    static SceneObject? Find(SceneObject? root, string name)
    {
        if (root) foreach (var window in root) if (window.Name == name && !IsLeaving(window)) return window;
        return null;
    }

    static SceneObject? Top(SceneObject root)
    {
        for (int i = root.ChildCount - 1; i >= 0; i--)
            if (!IsLeaving(root.Child(i))) return root.Child(i);
        return null;
    }

    /// <summary>Whether the window plays its closing animation, or will be destroyed at the frame's end.</summary>
    static bool IsLeaving(SceneObject window) => window.IsMarked || window.Get<UIBase>() is { nowClose: true };

    // ---- set-up and scene changes ----

    /// <summary>Changes how the canvases above the scene windows are drawn.</summary>
    public void ChangeRenderMode(RenderMode renderMode)
    {
        compPopupRoot?.ChangeRenderMode(renderMode);
        compMsgBoxRoot?.ChangeRenderMode(renderMode);
        compTooltipRoot?.ChangeRenderMode(renderMode);
    }

    /// <summary>Replaces the table of windows.</summary>
    public void SetDefinitions(List<UIDef> lstDef) => m_lstDef = lstDef;

    protected override void _Initialize()
    {
        Scenes.Loaded += OnSceneLoaded;
        Scenes.Unloaded += OnSceneUnloaded;
        m_lstDef = [];
        m_uiSceneRoot ??= RootOf("Scene");
        m_uiPopupRoot ??= RootOf("Popup");
        m_uiMsgBoxRoot ??= RootOf("MessageBox");
        m_uiTooltipRoot ??= RootOf("Tooltip");
        m_uiPopupRoot.Active = m_uiMsgBoxRoot.Active = m_uiTooltipRoot.Active = false;
        ClientSession.Screen = new SessionScreen(this);
    }

    SceneObject RootOf(string name) => RectPlacement.Create(name, Object).Object;

    protected override void OnStarted() => Init();

    protected override void _OnDestroy()
    {
        Scenes.Loaded -= OnSceneLoaded;
        Scenes.Unloaded -= OnSceneUnloaded;
        ClientSession.Screen = null;
    }

    /// <summary>Destroys the scene windows that are not defined for the new scene.</summary>
    void OnSceneLoaded(string scene, bool added)
    {
        if (added || m_uiSceneRoot is not { } root) return;
        foreach (var window in root)
            if (_FindDef(window.Name) is { } def && !def.IsActiveScene(scene)) window.Destroy();
    }

    void OnSceneUnloaded(string scene) => DestoryChildren(m_uiPopupRoot, false);
}
