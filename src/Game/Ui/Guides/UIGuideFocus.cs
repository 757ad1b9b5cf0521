using Velmora.Account;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>
/// The tutorial overlay: dims all but one control, explains it, and lets only that control be pressed. The steps are
/// authored on the controls (<see cref="UIGuideFocusTarget"/>); the guides are listed in <see cref="GuideTable"/>.
/// </summary>
public sealed partial class UIGuideFocus : UiComponent, IPressed, IClicked, IInputLock
{
    const string FirstStep = "Start";

    /// <summary>The button "Skip", which completes the guide at once.</summary>
    [Authored] public Button? closeButtonEditor;

    /// <summary>
    /// An invisible object as large as the screen. It takes the rest of a double click that was meant for a text.
    /// </summary>
    [Authored] public SceneObject? shield;

    [Authored] public GuideSpeech speech = new();

    /// <summary>Holds presses off from each new step.</summary>
    [Authored] public HasteGuard guard = null!;

    static UIGuideFocus? _instance;

    /// <summary>The overlay; none while there is no window system.</summary>
    public static UIGuideFocus? Instance => _instance.OrNone();

    /// <summary>
    /// Whether a further guide may begin. After one has been completed
    /// none does until the lobby opens again: one guide a visit.
    /// </summary>
    public static ref bool newGuideEnable => ref isNewGuideEnabled.Value;
    static readonly PerRun<bool> isNewGuideEnabled = new(true);

    /// <summary>The guide that shows a step or waits for its next one; null while there is none.</summary>
    public static string? Running => Instance is { } now && (now.step is not null || now.stepName != FirstStep)
        ? now.guide
        : null;

    readonly GuideTable table = new();

    /// <summary>The guide that is running, or whose first control is being looked for.</summary>
    string? guide;

    /// <summary>The step that is shown or looked for, and the key of its control.</summary>
    string stepName = FirstStep, stepKey = "";

    /// <summary>The step that is shown; none while its control is not there.</summary>
    UIGuideFocusTarget.GuideFocusTargetData? step;
    float fGuideAccTime;

    protected override void OnCreated()
    {
        _instance = this;
        closeButtonEditor?.Click.Listen(ForceEnd);
        speech.Prepare();
        Show(false);
    }

    protected override void OnFrame()
    {
        if (step is not null && !targetGraphic) Unfocus();
        if (step is null)
        {
            if (stepName != FirstStep) Find(guide!, stepName, stepKey);
            return;
        }
        Reposition();
        fGuideAccTime += Clock.UnscaledFrameTime;
        if (IsOver(step)) Clear();
    }

    bool IsOver(UIGuideFocusTarget.GuideFocusTargetData step) => step.endType switch
    {
        UIGuideFocusTarget.EEndType.Time => fGuideAccTime >= step.durationSec,
        UIGuideFocusTarget.EEndType.TextComplete => speech.IsRead,
        _ => false,
    };

    // ---- beginning ----

    /// <summary>Starts the first guide of the table that may begin and whose first control is on the screen.</summary>
    protected override void OnLate()
    {
        if (!GameDataManager.HasInstance()) return;
        TakeEnter();
        bool isShowingStep = step is { endType: not UIGuideFocusTarget.EEndType.SearchTarget };
        bool isBetweenSteps = step is null && stepName != FirstStep;
        if (isShowingStep || isBetweenSteps) return;
        foreach (var row in table.Waiting(newGuideEnable))
        {
            if (step is null) guide = row.guideGroupName;
            if (Find(row.guideGroupName, FirstStep, "")) return;
        }
    }

    /// <summary>Shows a step, if its control is there.</summary>
    bool Find(string guide, string stepName, string stepKey)
    {
        foreach (var target in UIGuideFocusTarget.enabledTargets)
        {
            if (target.Find(guide, stepName, stepKey) is not { } found) continue;
            if (target.ControlOf(found) is not { } control) break;
            if (stepName == FirstStep && !IsInSight(control)) break;
            this.guide = guide;
            this.stepName = stepName;
            this.stepKey = stepKey;
            step = found;
            fGuideAccTime = 0;
            guard.Raise();
            speech.Say(found);
            Focus(control);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Whether the player can see the control. A level may be
    /// gained in a popup or on another page: the guide then waits.
    /// </summary>
    bool IsInSight(RectPlacement control) =>
        UISystem.Instance.IsUncovered(control.Object)
        && Rect.Between(Vector2.Zero, Placement.Size).Contains(GuideMask.PlaceOn(Placement, control).Centre);

    // ---- the player ----

    public void OnPressed(PointerData data)
    {
        pressedButton = IsHole(data) ? targetButton.OrNone() : null;
        pressedButton?.OnPressed(data);
    }

    public void OnReleased(PointerData data)
    {
        pressedButton.OrNone()?.OnReleased(data);

        // The step may have ended under the finger, or hidden its control: that press is no click on what came after.
        bool isLost = pressedButton is not null && (pressedButton != targetButton || !pressedButton.IsOn);
        if (isLost) data.Pressed = null;
    }

    public void OnCancelled(PointerData data) => pressedButton.OrNone()?.OnCancelled(data);

    public void OnClicked(PointerData data)
    {
        if (IsHole(data)) OnClick(); else SkipText();
    }

    /// <summary>
    /// Lets Enter stand for a click into the hole. It is read late: the window
    /// below has had its turn then, and could not be reached through the dim.
    /// </summary>
    void TakeEnter()
    {
        if (!Input.IsPressed(Key.Enter) || !HasKeys || ClientSession.IsWaiting) return;
        if (InputLock.Above(Object) is null) OnClick();
    }

    /// <summary>Whether a step is shown, and no message box lies above it.</summary>
    public bool HasKeys => goFocus.Object.IsActive && !MessageBoxes.IsAnyOpen;

    bool IsHole(PointerData data) => data.Over is { } over && over == goFocus.Object;

    /// <summary>Passes a click on to the control, if the step waits for one.</summary>
    public void OnClick()
    {
        if (step is not { endType: UIGuideFocusTarget.EEndType.Click }) { SkipText(); return; }
        var pressed = targetButton.OrNone();
        Clear();
        (pressed as Button)?.Click.Raise();
        if (pressed is Toggle toggle) toggle.Value = true;
    }

    /// <summary>A click beside the control completes the line that is being typed, or goes to the next.</summary>
    public void SkipText() => speech.Skip();

    /// <summary>The first text box whose position is Custom.</summary>
    public GuideSpeech.TextBoxGroup? GetCustomTextBox() => speech.BoxFor(UIGuideFocusTarget.EStringPosition.Custom);

    // ---- the end ----

    /// <summary>Ends the step. If it was the last, the guide ends too.</summary>
    public void Clear()
    {
        if (step is not { } done) return;
        // The field is focused again: the click on the overlay has taken the keyboard focus from it.
        targetGraphic.OrNone()?.Object.Get<InputField>()?.Focus();
        Unfocus();
        stepName = done.nextName;
        stepKey = done.nextKey;
        if (stepName == "") Complete();
        if (done.endType == UIGuideFocusTarget.EEndType.TextComplete) Run(HoldShield());
    }

    IEnumerator<Wait?> HoldShield()
    {
        shield.SetVisible(true);
        yield return Wait.RealSeconds(Input.Settings.doubleTapTime);
        shield.SetVisible(false);
    }

    /// <summary>A control that takes no press yet takes none through the hole either.</summary>
    public bool LocksInput => shield.OrNone() is { Active: true } || InputLock.Above(targetButton?.Object) is not null;

    /// <summary>Skips the rest of the guide and marks it completed.</summary>
    public void ForceEnd()
    {
        Unfocus();
        Complete();
    }

    void Unfocus()
    {
        speech.Stop();
        step = null;
        LetGo();
    }

    void Complete()
    {
        var done = guide;
        guide = null;
        stepName = FirstStep;
        stepKey = "";
        if (table.Complete(done)) newGuideEnable = false;
    }

    // ---- the table ----

    /// <summary>
    /// Adds the guide for battles in which skills are cast by button only. It runs even if completed before.
    /// </summary>
    public void AddGuideData_ActiveSkillUse() => table.AddSkillGuide();

    /// <summary>Removes the guide for casting by button only, even in the middle of a step.</summary>
    public void RemoveGuideData_ActiveSkillUse()
    {
        table.RemoveSkillGuide();
        if (guide == GuideTable.SkillGuide) ForceEnd();
    }

    /// <summary>Whether a feature may be used: once its guide is completed, and while that runs.</summary>
    /// <param name="data">The feature's guide, which knows the level that opens it; none if no guide does.</param>
    public static bool IsSystemOpen(string guideGroupName, out GuideActiveDataBase? data)
    {
        data = null;
        return GameDataManager.HasInstance() && Instance is { } guides
            && guides.table.IsSystemOpen(guideGroupName, guides.guide, out data);
    }

    /// <summary>
    /// Whether a feature is open, or is about to open because its guide will begin when the player gets there.
    /// </summary>
    public static bool IsWithinReach(string guideGroupName) =>
        IsSystemOpen(guideGroupName, out var guide) || guide?.CheckCondition() == true;
}
