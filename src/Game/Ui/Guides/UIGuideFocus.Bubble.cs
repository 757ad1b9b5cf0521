namespace Velmora.Ui;

// What is said about a step: a bubble beside the control, and how to go on.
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

        /// <summary>The portrait's frame, which stands above the box.</summary>
        [Authored] public RectPlacement? portrait;
        [Authored] public Text? speaker;

        /// <summary>Points at the control from the box's edge; may be missing.</summary>
        [Authored] public RectPlacement? arrow;
    }

    [Authored] public List<TextBoxGroup> guideTextBoxs = [];

    /// <summary>Canvas units from the control to the middle of a text box, or to the side of one beside it.</summary>
    [Authored] public float textDistance = 100, textDistanceAside = 50;

    /// <summary>Canvas units that a text box stays away from the screen's edge.</summary>
    [Authored] public float screenMargin = 16;

    /// <summary>Tells how to go on from a step that only explains.</summary>
    [Authored] public SceneObject? goOnHint;

    TextBoxGroup? activeTextBox;
    bool textOutputCompleteTouch;

    /// <summary>Where the hint stands as long as nothing else does.</summary>
    Vector2 hintHome;

    /// <summary>The first text box whose position is Custom.</summary>
    public TextBoxGroup? GetCustomTextBox() => BoxFor(UIGuideFocusTarget.EStringPosition.Custom);

    TextBoxGroup? BoxFor(UIGuideFocusTarget.EStringPosition position) =>
        guideTextBoxs.Find(box => box.position == position);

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

    // ---- where it stands ----

    /// <summary>On the side that the step asks for, or else on one that leaves the control in sight.</summary>
    void PlaceBubble(TextBoxGroup group, Rect hole)
    {
        if (group.position == UIGuideFocusTarget.EStringPosition.Custom) return;
        var box = group.guideTextBox;
        var place = PlaceAt(group.position, group, hole);
        bool isMoved = place.Overlaps(hole);
        if (isMoved) place = PlaceAt(UIGuideFocusTarget.EStringPosition.Bottom, group, hole);
        if (place.Overlaps(hole)) place = PlaceAt(UIGuideFocusTarget.EStringPosition.Top, group, hole);
        GuideMask.Put(box, place with { Height = box.Size.Y });
        PlaceHint(hole, place);
        if (group.arrow is not { } arrow) return;
        arrow.Object.Active = !isMoved;
        arrow.AnchoredPosition = arrow.AnchoredPosition with { X = hole.Centre.X - box.AnchoredPosition.X };
    }

    /// <summary>The box with its portrait, on one side of the control and inside the screen.</summary>
    Rect PlaceAt(UIGuideFocusTarget.EStringPosition side, TextBoxGroup group, Rect hole)
    {
        var box = group.guideTextBox;
        float head = HeadOf(group);
        Vector2 middle = side switch
        {
            UIGuideFocusTarget.EStringPosition.Top => new(hole.Centre.X, hole.High.Y + textDistance),
            UIGuideFocusTarget.EStringPosition.Bottom => new(hole.Centre.X, hole.Y - textDistance - head),
            UIGuideFocusTarget.EStringPosition.Right =>
                new(hole.High.X + textDistanceAside + box.Size.X / 2, hole.Centre.Y),
            _ => Placement.Size / 2,
        };
        var size = box.Size with { Y = box.Size.Y + head };
        var margin = new Vector2(screenMargin);
        var low = Vector2.Clamp(middle - box.Size / 2, margin, Placement.Size - margin - size);
        return Rect.Between(low, low + size);
    }

    /// <summary>How far the portrait stands above the box.</summary>
    static float HeadOf(TextBoxGroup group) => group.portrait is { } portrait
        ? group.guideTextBox.FromBelow(portrait, portrait.Rect.High).Y - group.guideTextBox.Rect.High.Y
        : 0;

    /// <summary>At the bottom of the screen, or above the bubble where it would lie over something.</summary>
    void PlaceHint(Rect hole, Rect bubble)
    {
        if (goOnHint is not { Placement: RectPlacement hint }) return;
        hint.AnchoredPosition = hintHome;
        var place = GuideMask.PlaceOn(Placement, hint);
        if (place.Overlaps(hole) || place.Overlaps(bubble))
            hint.AnchoredPosition += new Vector2(0, bubble.High.Y - place.Y);
    }
}
