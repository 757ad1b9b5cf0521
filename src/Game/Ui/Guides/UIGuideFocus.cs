using Velmora.Account;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>
/// Leads a new player's hand: all is dark but one control, somebody says what it is for, and only that control can be pressed.
/// The steps of a guide stand on the controls, see <see cref="UIGuideFocusTarget"/>; which guides there are is told by the table in another file.
/// </summary>
public sealed partial class UIGuideFocus : UiComponent, IPressed, IClicked
{
    /// <summary>Leaves the guide for good.</summary>
    [Authored] public Button? closeButtonEditor;

    static UIGuideFocus? _instance;

    /// <summary>None while there is no window system.</summary>
    public static UIGuideFocus? Instance => _instance.OrNone();

    /// <summary>One guide a visit is enough: the lobby allows another one when it opens.</summary>
    public static bool newGuideEnable { get; set; } = true;

    const string FirstStep = "Start";

    /// <summary>The guide that runs, or looks for its beginning.</summary>
    string? guide;

    /// <summary>The step that is shown or looked for, and the key of its control.</summary>
    string stepName = FirstStep, stepKey = "";

    /// <summary>The step that is shown; none while its control is not there.</summary>
    UIGuideFocusTarget.GuideFocusTargetData? step;
    float fGuideAccTime;

    static UIGuideFocus() => Runtime.Ended += () => newGuideEnable = true;

    protected override void OnCreated()
    {
        _instance = this;
        closeButtonEditor?.Click.Listen(ForceEnd);
        HideAll();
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
        UIGuideFocusTarget.EEndType.TextComplete => textOutputCompleteTouch,
        _ => false,
    };

    // ---- beginning ----

    /// <summary>The first guide of the table whose time has come and whose first control is on the screen.</summary>
    protected override void OnLate()
    {
        if (!GameDataManager.HasInstance()) return;
        if (step is { endType: not UIGuideFocusTarget.EEndType.SearchTarget } || (step is null && stepName != FirstStep)) return;
        foreach (var row in Waiting())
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
            (this.guide, this.stepName, this.stepKey) = (guide, stepName, stepKey);
            (step, fGuideAccTime) = (found, 0);
            Say(found);
            Focus(control);
            return true;
        }
        return false;
    }

    // ---- the player ----

    public void OnPressed(PointerData data)
    {
        if (IsHole(data)) targetButton.OrNone()?.OnPressed(data);
    }

    public void OnReleased(PointerData data) => targetButton.OrNone()?.OnReleased(data);

    public void OnClicked(PointerData data)
    {
        if (IsHole(data)) OnClick(); else SkipText();
    }

    bool IsHole(PointerData data) => data.Over is { } over && over == goFocus.Object;

    /// <summary>The control is pressed, when that is what the step waits for.</summary>
    public void OnClick()
    {
        if (step is not { endType: UIGuideFocusTarget.EEndType.Click }) { SkipText(); return; }
        var pressed = targetButton.OrNone();
        Clear();
        (pressed as Button)?.Click.Raise();
        if (pressed is Toggle toggle) toggle.Value = true;
    }

    // ---- the end ----

    /// <summary>Ends the step, and the guide with its last one.</summary>
    public void Clear()
    {
        if (step is not { } done) return;
        Unfocus();
        (stepName, stepKey) = (done.nextName, done.nextKey);
        if (stepName == "") Complete();
    }

    /// <summary>The player knows enough.</summary>
    public void ForceEnd()
    {
        Unfocus();
        Complete();
    }

    void Complete()
    {
        var row = lstAllGuide.Find(g => g.guideGroupName == guide);
        (guide, stepName, stepKey) = (null, FirstStep, "");
        if (row is null) return;
        newGuideEnable = false;
        Complete(row);
    }

    void Complete(GuideActiveDataBase row)
    {
        looked = default;
        ServerData?.GuideComplete(row.ID);
        if (ClientSession.HasInstance()) ClientSession.Instance.Send_GUIDE_COMPLETE_REQ(row.ID);
    }

    static AccountServerData? ServerData => GameDataManager.HasInstance() ? GameDataManager.Instance.data.account.serverData : null;
}
