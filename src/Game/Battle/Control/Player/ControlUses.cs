/*
 * Gates the player's orders and keeps two records: the time of the last input, and a count of uses
 * per control. HeroOrders asks IsAllowed before an order and calls LogControl after it, while the
 * input classes call NoteInput.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using static Velmora.Battle.EnityController_VorrinStyle;

namespace Velmora.Battle;

/// <summary>Which controls the player may use and has used: for the tutorial, the auto play and analytics.</summary>
sealed class ControlUses
{
    /// <summary>Uses of each control in the first world, over all battles since the program started.</summary>
    static readonly PerRun<Dictionary<EControl, int>> dicControl = new(() => []);

    EControl eForceControl;
    Action? onForceSkillComplete;
    double lastControlTime;

    public bool IsStickEnabled { get; set; } = true;

    public double SecondsSinceInput => Clock.RealTime - lastControlTime;

    public void NoteInput() => lastControlTime = Clock.RealTime;

    public void Force(EControl control, Action? onComplete)
    {
        eForceControl = control;
        onForceSkillComplete = onComplete;
    }

    public bool IsForced(EControl control) => eForceControl == control;
    /// <summary>
    /// eNone is the enum's first member and so the field's default: until Force is called, all
    /// controls pass.
    /// </summary>
    public bool IsAllowed(EControl control) => IsForced(EControl.eNone) || IsForced(control);

    public void LogControl(EControl control, bool sendEventLog_)
    {
        if (onForceSkillComplete is not null)
        {
            onForceSkillComplete();
            eForceControl = EControl.eNone;
        }
        // Walking passes false, so its frame-by-frame reports are not counted.
        if (sendEventLog_ && IsInFirstWorld) Count(control);
    }

    static bool IsInFirstWorld =>
        GameDataManager.Instance.data.playData is { world: EWorld.eWorld1 } run && run.IsValid();

    static void Count(EControl control)
    {
        int count = dicControl.Value[control] = dicControl.Value.GetValueOrDefault(control) + 1;
        // The tenth swipe logs eSwipe_10 and the fifth double tap eDoubleTab_5; between the first
        // use and the milestone nothing is logged.
        int milestone = control == EControl.eSwipe ? 10 : 5;
        if (count == 1) Velmora_Analytics.LogEvent(control.ToString(), addUserType: true);
        if (count == milestone) Velmora_Analytics.LogEvent($"{control}_{count}", addUserType: true);
    }
}
