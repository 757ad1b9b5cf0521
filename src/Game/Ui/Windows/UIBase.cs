namespace Velmora.Ui;

/// <summary>The base of all windows. The states "Show" and "Hide" of its animator, if any, open and close it.</summary>
public abstract class UIBase : UiComponent
{
    /// <summary>The animator that opens and closes the window; none = the one on the same object, if any.</summary>
    [Authored] public Animator? showAndHide;

    /// <summary>While the window is on top, no other one of its kind is seen.</summary>
    [Authored] public bool fullScreen;

    /// <summary>Called once when the window is destroyed.</summary>
    public Action? onDestory;

    bool isReported;

    /// <summary>The window is closing or closed.</summary>
    public bool nowClose { get; private set; }

    /// <summary>The object that had the keyboard focus when another window came on top.</summary>
    internal SceneObject? LastFocus { get; set; }

    protected abstract UISystem.UIDef.EType Kind { get; }

    /// <summary>Called each time that the window is opened or comes to the top again.</summary>
    public virtual void OnShow() { }

    /// <summary>Called for the back key and for a click beside the window.</summary>
    public virtual void OnESC() => Close();

    /// <summary>Opens another window. For buttons in templates.</summary>
    [Bindable] public void Show(string name) => UISystem.Instance.Show(name);

    /// <inheritdoc cref="Show"/>
    [Bindable] public void ShowUI(string name) => Show(name);

    // ---- closing ----

    /// <summary>Plays the closing animation, then destroys the window. A second call does nothing.</summary>
    [Bindable]
    public virtual void Close()
    {
        if (nowClose) return;
        nowClose = true;
        var animator = showAndHide ?? Object.Get<Animator>();
        if (animator is { IsOn: true } && animator.HasState("Hide")) Run(Hide(animator)); else Destory();
    }

    IEnumerator<Wait?> Hide(Animator animator)
    {
        animator.Play("Hide");
        while (animator.State() is { Time: < 1 } state && state.IsNamed("Hide")) yield return null;
        Destory();
    }

    /// <summary>Destroys the window at once; the one below it is shown again.</summary>
    [Bindable]
    public void Destory()
    {
        nowClose = true;
        Object.Active = false;
        Object.Destroy();
        ReportClosed();
    }

    void ReportClosed()
    {
        if (isReported || !UISystem.HasInstance()) return;
        isReported = true;
        UISystem.Instance.OnUIClose(Kind, Object);
    }

    /// <summary>Deactivation stops the closing routine, so a closing window is destroyed here.</summary>
    protected override void OnDisabled()
    {
        if (nowClose) Destory();
    }

    protected override void OnDestroyed()
    {
        ReportClosed();
        onDestory?.Invoke();
    }

    // ---- positioning ----

    /// <summary>Places the window outside an edge of another rectangle, then moves it inside its own parent.</summary>
    /// <param name="offset_">Canvas units between the two.</param>
    public virtual void SetEdgePosition(RectPlacement relativeRect, Edge edge_, float offset_)
    {
        Canvases.RebuildNow(Placement);
        var parent = Object.Parent;

        // The opening animation starts smaller, but the window has to fit at its full size.
        var animatedScale = Placement.LocalScale;
        Placement.LocalScale = Vector3.One;
        float size = edge_ is Edge.Top or Edge.Bottom ? Placement.Size.Y : Placement.Size.X;
        Object.SetParent(relativeRect.Object);
        Placement.PlaceAtEdge(edge_, -size - offset_, size);
        Object.SetParent(parent);
        ChangePosInBound(Placement, null);
        Position = Position with { Z = parent?.Placement.Position.Z ?? 0 };
        Placement.LocalScale = animatedScale;
    }

    /// <summary>
    /// Moves a rectangle inside another one; none = its parent. One that is too large keeps its upper right corner
    /// inside.
    /// </summary>
    public static void ChangePosInBound(RectPlacement target_, RectPlacement? parent_)
    {
        if ((parent_ ?? target_.Object.Parent?.Placement as RectPlacement) is not { } parent)
        {
            Debug.LogError("Parent찾을 수 없음. 명시적으로 지정 필요." + target_.Name);
            return;
        }
        Span<Vector3> own = stackalloc Vector3[4], room = stackalloc Vector3[4];
        target_.WorldCorners(own);
        parent.WorldCorners(room);
        var low = room[0] - own[0];
        var high = room[2] - own[2];
        var scale = parent.EffectiveScale;
        target_.AnchoredPosition += new Vector2(Shift(low.X, high.X) / scale.X, Shift(low.Y, high.Y) / scale.Y);

        static float Shift(float low, float high) => high < 0 ? high : MathF.Max(0, low);
    }
}
