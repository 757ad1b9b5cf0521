namespace Velmora.Ui;

// How a step shows its control: by a hole in the dark, and a hand that points at it.
public sealed partial class UIGuideFocus
{
    /// <summary>The rectangle that lies over the control and receives its clicks.</summary>
    [Authored] public RectPlacement goFocus = null!;

    /// <summary>The pictures of the hole: the first with a frame, the second without.</summary>
    [Authored] public List<SceneObject> goFocusImages = [];

    /// <summary>The object that makes the rest of the screen dark.</summary>
    [Authored] public SceneObject? maskRoot;
    [Authored] public GuideMask mask = null!;

    /// <summary>
    /// The effects on the control: the first shows where to press, the second where there is only something to see.
    /// </summary>
    [Authored] public SceneObject? goFocusEffFinger, goFocusEff;

    /// <summary>Canvas units of room that the hand needs below its tip and beside it.</summary>
    [Authored] public float fingerLength = 144;

    /// <summary>The point on the control at which the hand points, from lower left (0) to upper right (1).</summary>
    [Authored] public Vector2 fingerAt = new(0.75f, 0.45f);

    RectPlacement? targetGraphic;
    Widget? targetButton;

    /// <summary>The control that the finger has pressed through the hole; it is let go even if its step has ended.</summary>
    Widget? pressedButton;

    void Focus(RectPlacement control)
    {
        targetButton = (Widget?)control.Object.Get<Button>() ?? control.Object.Get<Toggle>();
        targetGraphic = control;
        Reposition();
    }

    void LetGo()
    {
        targetGraphic = null;
        targetButton = null;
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
        speech.goOnHint.SetVisible(on && step?.endType == UIGuideFocusTarget.EEndType.TextComplete);
    }

    /// <summary>Follows the control, which may move, and may be hidden for a while.</summary>
    void Reposition()
    {
        bool isSeen = targetGraphic!.Object.IsActive;
        Show(isSeen);
        speech.Show(isSeen);
        if (!isSeen) return;

        var hole = GuideMask.PlaceOn(Placement, targetGraphic);
        GuideMask.Put(goFocus, hole);
        if (goFocusEffFinger) PointAt(hole, goFocusEffFinger.Placement);
        bool isFramed = step?.focusType == UIGuideFocusTarget.EFocusType.Rect;
        for (int i = 0; i < goFocusImages.Count; i++) goFocusImages[i].Active = i == 0 ? isFramed : !isFramed;
        mask.Around(hole, Placement.Size);
        speech.PlaceBeside(hole, Placement);
    }

    /// <summary>Turns the hand: it comes from the lower right, or from wherever the screen has room for it.</summary>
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
}
