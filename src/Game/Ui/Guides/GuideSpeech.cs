using Velmora.Account;

namespace Velmora.Ui;

/// <summary>What a guide says about a control: a speech bubble beside it, and how to go on.</summary>
[ContentKind]
public sealed class GuideSpeech
{
    [ContentKind]
    public sealed class TextBoxGroup
    {
        /// <summary>The side of the control on which this text box stands.</summary>
        [Authored] public UIGuideFocusTarget.EStringPosition position;

        [Authored] public RectPlacement guideTextBox = null!;
        [Authored] public TextTyper guideText = null!;

        /// <summary>The portrait of the player's hero, who speaks the text; none = no portrait.</summary>
        [Authored] public Image? face;

        /// <summary>The frame of the portrait, which stands above the text box.</summary>
        [Authored] public RectPlacement? portrait;

        /// <summary>The name of the player's hero, who speaks the text; none = no name.</summary>
        [Authored] public Text? speaker;

        /// <summary>The arrow that points from the text box at the control; none = there is none.</summary>
        [Authored] public RectPlacement? arrow;
    }

    [Authored] public List<TextBoxGroup> guideTextBoxs = [];

    /// <summary>
    /// Canvas units from the control to the middle of a text box above or below it, and to the edge of one beside it.
    /// </summary>
    [Authored] public float textDistance = 100, textDistanceAside = 50;

    /// <summary>Canvas units that a text box keeps from the edge of the screen.</summary>
    [Authored] public float screenMargin = 16;

    /// <summary>The hint that tells how to go on from a step that only explains.</summary>
    [Authored] public SceneObject? goOnHint;

    TextBoxGroup? activeTextBox;

    /// <summary>The place of the hint as long as nothing else stands there.</summary>
    Vector2 hintHome;

    /// <summary>Whether the player has clicked once more after the whole text.</summary>
    public bool IsRead { get; private set; }

    /// <summary>Prepares the text boxes. Call it once, before the first text.</summary>
    public void Prepare()
    {
        if (goOnHint?.Placement is RectPlacement hint) hintHome = hint.AnchoredPosition;
        foreach (var box in guideTextBoxs) box.guideTextBox.Object.Active = false;
    }

    public TextBoxGroup? BoxFor(UIGuideFocusTarget.EStringPosition position) =>
        guideTextBoxs.Find(box => box.position == position);

    public void Say(UIGuideFocusTarget.GuideFocusTargetData step)
    {
        IsRead = false;
        if (step.guideStringKey == "" || BoxFor(step.stringPosition) is not { } box) return;
        activeTextBox = box;
        box.guideTextBox.Object.Active = true;
        ShowSpeaker(box);
        box.guideText.onCompleteClick = () => IsRead = true;
        box.guideText.SetString(step.guideStringKey.FromTable());
    }

    static void ShowSpeaker(TextBoxGroup box)
    {
        var hero = GameDataManager.Instance.currentChar;
        box.speaker?.SetKey(hero.characterType);
        if (box.face) box.face.Sprite = GameDataManager.Instance.data.inventory.GetAvatar(hero)?.LoadIcon();
    }

    /// <summary>Completes the line that is being typed, or goes to the next.</summary>
    public void Skip() => activeTextBox?.guideText.Click();

    public void Stop()
    {
        Show(false);
        activeTextBox = null;
    }

    /// <summary>Shows or hides the bubble of the text that is being said.</summary>
    public void Show(bool on)
    {
        if (activeTextBox?.guideTextBox is { } box) box.Object.Active = on;
    }

    // ---- where it stands ----

    /// <summary>
    /// Places the bubble beside the control: on the side that the step
    /// asks for, or else on one that leaves the control in sight.
    /// </summary>
    /// <param name="hole">The control's place on the screen.</param>
    public void PlaceBeside(Rect hole, RectPlacement screen)
    {
        if (activeTextBox is not { } group || group.position == UIGuideFocusTarget.EStringPosition.Custom) return;
        var box = group.guideTextBox;
        var place = PlaceAt(group.position, group, hole, screen.Size);
        bool isMoved = place.Overlaps(hole);
        if (isMoved) place = PlaceAt(UIGuideFocusTarget.EStringPosition.Bottom, group, hole, screen.Size);
        if (place.Overlaps(hole)) place = PlaceAt(UIGuideFocusTarget.EStringPosition.Top, group, hole, screen.Size);
        GuideMask.Put(box, place with { Height = box.Size.Y });
        PlaceHint(hole, place, screen);
        if (group.arrow is not { } arrow) return;
        arrow.Object.Active = !isMoved;
        arrow.AnchoredPosition = arrow.AnchoredPosition with { X = hole.Centre.X - box.AnchoredPosition.X };
    }

    /// <summary>The place of the text box with its portrait: on a side of the control, inside the screen.</summary>
    Rect PlaceAt(UIGuideFocusTarget.EStringPosition side, TextBoxGroup group, Rect hole, Vector2 screen)
    {
        var box = group.guideTextBox;
        float head = HeadOf(group);
        Vector2 middle = side switch
        {
            UIGuideFocusTarget.EStringPosition.Top => new(hole.Centre.X, hole.High.Y + textDistance),
            UIGuideFocusTarget.EStringPosition.Bottom => new(hole.Centre.X, hole.Y - textDistance - head),
            UIGuideFocusTarget.EStringPosition.Right =>
                new(hole.High.X + textDistanceAside + box.Size.X / 2, hole.Centre.Y),
            _ => screen / 2,
        };
        var size = box.Size with { Y = box.Size.Y + head };
        var margin = new Vector2(screenMargin);
        var low = Vector2.Clamp(middle - box.Size / 2, margin, screen - margin - size);
        return Rect.Between(low, low + size);
    }

    /// <summary>Canvas units by which the portrait stands out above the text box.</summary>
    static float HeadOf(TextBoxGroup group) => group.portrait is { } portrait
        ? group.guideTextBox.FromBelow(portrait, portrait.Rect.High).Y - group.guideTextBox.Rect.High.Y
        : 0;

    /// <summary>Places the hint at the screen's bottom, or above the bubble where they would overlap.</summary>
    void PlaceHint(Rect hole, Rect bubble, RectPlacement screen)
    {
        if (goOnHint is not { Placement: RectPlacement hint }) return;
        hint.AnchoredPosition = hintHome;
        var place = GuideMask.PlaceOn(screen, hint);
        if (place.Overlaps(hole) || place.Overlaps(bubble))
            hint.AnchoredPosition += new Vector2(0, bubble.High.Y - place.Y);
    }
}
