namespace Velmora.Ui;

/// <summary>On a control that guides point at: lists the guide steps that do, with their texts.</summary>
public sealed class UIGuideFocusTarget : UiComponent
{
    public enum EStringPosition { None = -1, Top, Bottom, Right, CanvasCenter, Custom }

    /// <summary>
    /// What ends a step: a click on the control, a timer, a click after the text, or the start of any guide.
    /// </summary>
    public enum EEndType { Click, Time, TextComplete, SearchTarget }

    public enum ETargetType { This, Child }

    /// <summary>Whether the hole gets a highlight frame.</summary>
    public enum EFocusType { None = -1, Rect }

    [ContentKind]
    public sealed class GuideFocusTargetData
    {
        /// <summary>The guide that the step belongs to.</summary>
        [Authored] public string guideGroup = "";

        /// <summary>The first step of each guide is "Start".</summary>
        [Authored] public string name = "Start";

        /// <summary>The step after it; none ends the guide.</summary>
        [Authored] public string nextName = "";

        /// <summary>The next step's control must have this <see cref="dynamicKey"/>; none: any.</summary>
        [Authored] public string nextKey = "";

        /// <summary>Where the text stands, seen from the control.</summary>
        [Authored] public EStringPosition stringPosition;

        /// <summary>String key of the step's text; empty for no text.</summary>
        [Authored] public string guideStringKey = "";

        [Authored] public EEndType endType;

        /// <summary>Seconds, when time ends the step.</summary>
        [Authored] public float durationSec = 1;

        /// <summary>The control; none: the one that carries this.</summary>
        [Authored] public RectPlacement? targetTransform;

        /// <summary>The control itself or one of its children.</summary>
        [Authored] public ETargetType targetType;
        [Authored] public int childIndex;

        [Authored] public EFocusType focusType;
    }

    [Authored] public List<GuideFocusTargetData> lstGuideData = [];

    /// <summary>
    /// For one of many copies, such as chapters: it is a target only once it has a <see cref="dynamicKey"/>.
    /// </summary>
    [Authored] public bool needDynamicKey;

    public string? dynamicKey { get; private set; }

    /// <summary>All enabled targets, in the order in which they were enabled.</summary>
    internal static readonly List<UIGuideFocusTarget> enabledTargets = [];

    public void SetDynamicKey(string dynamicKey)
    {
        if (!needDynamicKey) return;
        this.dynamicKey = dynamicKey;
        enabledTargets.Remove(this);
        if (IsOn) enabledTargets.Add(this);
    }

    protected override void OnEnabled()
    {
        if (!needDynamicKey || dynamicKey is not null) enabledTargets.Add(this);
    }

    protected override void OnDisabled() => enabledTargets.Remove(this);

    /// <param name="key">Empty matches any target.</param>
    internal GuideFocusTargetData? Find(string guide, string step, string key)
    {
        if (!string.IsNullOrWhiteSpace(key) && key != dynamicKey) return null;
        foreach (var data in lstGuideData) if (data.guideGroup == guide && data.name == step) return data;
        return null;
    }

    internal RectPlacement? ControlOf(GuideFocusTargetData step)
    {
        var control = step.targetTransform ?? Placement;
        if (step.targetType == ETargetType.This) return control;
        if (step.childIndex >= control.Object.ChildCount) return null;
        return control.Object.Child(step.childIndex).Placement as RectPlacement;
    }
}
