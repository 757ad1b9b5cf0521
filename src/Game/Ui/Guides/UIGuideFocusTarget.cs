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

    /// <summary>Whether the hole gets a frame that highlights it.</summary>
    public enum EFocusType { None = -1, Rect }

    [ContentKind]
    public sealed class GuideFocusTargetData
    {
        /// <summary>The guide to which the step belongs.</summary>
        [Authored] public string guideGroup = "";

        /// <summary>The name of the step. The first step of each guide is "Start".</summary>
        [Authored] public string name = "Start";

        /// <summary>The name of the step that follows; empty = the guide ends here.</summary>
        [Authored] public string nextName = "";

        /// <summary>
        /// The <see cref="dynamicKey"/> of the next step's control, for
        /// one of many copies; empty = any control that has the step.
        /// </summary>
        [Authored] public string nextKey = "";

        /// <summary>The side of the control on which the text stands.</summary>
        [Authored] public EStringPosition stringPosition;

        /// <summary>The key of the step's text; empty = no text.</summary>
        [Authored] public string guideStringKey = "";

        [Authored] public EEndType endType;

        /// <summary>Seconds that the step lasts, if time ends it.</summary>
        [Authored] public float durationSec = 1;

        /// <summary>The control at which the guide points; none = the one that carries this component.</summary>
        [Authored] public RectPlacement? targetTransform;

        /// <summary>Whether the guide points at the control itself or at one of its children.</summary>
        [Authored] public ETargetType targetType;

        /// <summary>The number of the child at which the guide points, from 0 on, if targetType asks for one.</summary>
        [Authored] public int childIndex;

        [Authored] public EFocusType focusType;
    }

    [Authored] public List<GuideFocusTargetData> lstGuideData = [];

    /// <summary>
    /// For one of many copies, such as chapters: guides find the control only once it has a <see cref="dynamicKey"/>.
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

    /// <param name="key">The key that the control must have; empty = any will do.</param>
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
