namespace Velmora.Ui;

// What the player sees of a step.
public sealed partial class UIGuideFocus
{
    [ContentKind]
    public sealed class TextBoxGroup
    {
        /// <summary>The side of the control that it is for.</summary>
        [Authored] public UIGuideFocusTarget.EStringPosition position;

        [Authored] public RectPlacement guideTextBox = null!;
        [Authored] public TextTyper guideText = null!;

        /// <summary>Portrait and name of the player's hero, who speaks the text; may be missing.</summary>
        [Authored] public Image? face;
        [Authored] public Text? speaker;

        /// <summary>Points at the control from the box's edge; may be missing.</summary>
        [Authored] public RectPlacement? arrow;
    }

    /// <summary>Lies over the control and receives its clicks.</summary>
    [Authored] public RectPlacement goFocus = null!;

    /// <summary>Pictures of the hole: with a frame, and without.</summary>
    [Authored] public List<SceneObject> goFocusImages = [];

    /// <summary>What makes the rest of the screen dark.</summary>
    [Authored] public SceneObject? maskRoot;
    [Authored] public GuideMask mask = null!;

    /// <summary>Shown where the player should press, and where there is only something to see.</summary>
    [Authored] public SceneObject? goFocusEffFinger, goFocusEff;

    /// <summary>Tells how to go on from a step that only explains.</summary>
    [Authored] public SceneObject? goOnHint;

    /// <summary>Canvas units that the hand needs below its tip and beside it.</summary>
    [Authored] public float fingerLength = 144;

    /// <summary>Where on the control the hand points, from lower left (0) to upper right (1).</summary>
    [Authored] public Vector2 fingerAt = new(0.75f, 0.45f);

    [Authored] public List<TextBoxGroup> guideTextBoxs = [];

    /// <summary>Canvas units between the control and the middle of a text box.</summary>
    [Authored] public float textDistance = 100, textDistanceAside = 50;

    /// <summary>Canvas units that a text box stays away from the screen's edge.</summary>
    [Authored] public float screenMargin = 16;

    RectPlacement? targetGraphic;
    Widget? targetButton;
    TextBoxGroup? activeTextBox;
    bool textOutputCompleteTouch;

    /// <summary>The first text box whose position is Custom.</summary>
    public TextBoxGroup? GetCustomTextBox() => BoxFor(UIGuideFocusTarget.EStringPosition.Custom);

    TextBoxGroup? BoxFor(UIGuideFocusTarget.EStringPosition position) =>
        guideTextBoxs.Find(box => box.position == position);

    void HideAll()
    {
        foreach (var box in guideTextBoxs) box.guideTextBox.Object.Active = false;
        Show(false);
    }

    // ---- the text ----

    void Say(UIGuideFocusTarget.GuideFocusTargetData step)
    {
        textOutputCompleteTouch = false;
        if (step.guideStringKey == "" || BoxFor(step.stringPosition) is not { } box) return;
        activeTextBox = box;
        box.guideTextBox.Object.Active = true;
        ShowSpeaker(box);
        box.guideText.onCompleteClick = () => textOutputCompleteTouch = true;
        box.guideText.SetString(step.guideStringKey.FromTable());
    }

    static void ShowSpeaker(TextBoxGroup box)
    {
        box.speaker?.SetKey(Hero.characterType);
        if (box.face) box.face.Sprite = Data.inventory.GetAvatar(Hero)?.LoadIcon();
    }

    void StopTalking()
    {
        if (activeTextBox?.guideTextBox is { } box) box.Object.Active = false;
        activeTextBox = null;
    }

    /// <summary>A click beside the control completes the line that is being typed, or goes to the next.</summary>
    public void SkipText() => activeTextBox?.guideText.Click();

    // ---- the hole ----

    void Focus(RectPlacement control)
    {
        targetButton = (Widget?)control.Object.Get<Button>() ?? control.Object.Get<Toggle>();
        targetGraphic = control;
        Reposition();
    }

    void Unfocus()
    {
        StopTalking();
        (step, targetGraphic, targetButton) = (null, null, null);
        Show(false);
    }

    void Show(bool on)
    {
        goFocus.Object.Active = on;
        maskRoot.SetVisible(on);
        closeButtonEditor.SetVisible(on);
        bool press = step?.endType == UIGuideFocusTarget.EEndType.Click;
        goFocusEffFinger.SetVisible(on && press);
        goFocusEff.SetVisible(on && !press);
        goOnHint.SetVisible(on && step?.endType == UIGuideFocusTarget.EEndType.TextComplete);
    }

    /// <summary>The control may move, and may be hidden for a while.</summary>
    void Reposition()
    {
        bool isSeen = targetGraphic!.Object.IsActive;
        Show(isSeen);
        if (activeTextBox is { } box) box.guideTextBox.Object.Active = isSeen;
        if (!isSeen) return;

        var hole = GuideMask.PlaceOn(Placement, targetGraphic);
        GuideMask.Put(goFocus, hole);
        if (goFocusEffFinger) PointAt(hole, goFocusEffFinger.Placement);
        bool isFramed = step?.focusType == UIGuideFocusTarget.EFocusType.Rect;
        for (int i = 0; i < goFocusImages.Count; i++) goFocusImages[i].Active = i == 0 ? isFramed : !isFramed;
        mask.Around(hole, Placement.Size);
        if (activeTextBox is not null) Place(activeTextBox, hole);
    }

    /// <summary>The hand comes from the lower right, or from wherever there is room for it on the screen.</summary>
    void PointAt(Rect hole, Placement finger)
    {
        bool comesFromLeft = hole.X + hole.Width * fingerAt.X + fingerLength > Placement.Size.X;
        var tip = hole.Size * (comesFromLeft ? fingerAt with { X = 1 - fingerAt.X } : fingerAt);
        bool isAtBottom = hole.Y + tip.Y < fingerLength;
        int side = comesFromLeft ? -1 : 1;
        finger.Position = goFocus.PointToWorld(new(tip, 0));
        finger.LocalScale = new(side, 1, 1);
        finger.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, isAtBottom ? side * MathF.PI / 3 : 0);
    }

    void Place(TextBoxGroup group, Rect hole)
    {
        var box = group.guideTextBox;
        float aside = textDistanceAside + box.Size.X / 2;
        Vector2 middle = group.position switch
        {
            UIGuideFocusTarget.EStringPosition.Top => new(hole.Centre.X, hole.High.Y + textDistance),
            UIGuideFocusTarget.EStringPosition.Bottom => new(hole.Centre.X, hole.Y - textDistance),
            UIGuideFocusTarget.EStringPosition.Right => new(hole.High.X + aside, hole.Centre.Y),
            _ => new(-1),
        };
        if (middle.X < 0) return;
        var margin = box.Size / 2 + new Vector2(screenMargin);
        middle = Vector2.Clamp(middle, margin, Placement.Size - margin);
        GuideMask.Put(box, Rect.Between(middle - box.Size / 2, middle + box.Size / 2));
        if (group.arrow is not { } arrow) return;
        arrow.AnchoredPosition = arrow.AnchoredPosition with { X = hole.Centre.X - box.AnchoredPosition.X };
    }
}
