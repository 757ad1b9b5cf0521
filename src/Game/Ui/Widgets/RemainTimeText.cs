using Velmora.Data;

namespace Velmora.Ui;

/// <summary>Counts down to a time of the server, once a second. In templates: the word "countdown".</summary>
public sealed class RemainTimeText : Component
{
    /// <summary>The text that shows the time; none = the one on the same object.</summary>
    [Authored] public Text? text;

    /// <summary>The key of a text with a place for the time; empty = the time stands alone.</summary>
    [Authored] public string stringKey = "";

    /// <summary>Raised once at the end. Passing time changes no flag, so the owner redraws from here.</summary>
    [field: Authored("ended")] public ContentEvent Ended { get; } = new();

    /// <summary>Called once at the end. If set, the text is cleared then; if not, it keeps its last value.</summary>
    public Action? onComplete;

    DateTime endTime;
    long shownSeconds;
    Routine? refreshRoutine;

    Text Label => text ??= Object.Get<Text>()!;

    TimeSpan Left => LocalDateTime.CalcRemainTime(endTime) is { Ticks: > 0 } span ? span : TimeSpan.Zero;

    /// <summary>The seconds that are left, as coarse as the text shows them: from an hour on, whole minutes.</summary>
    long SecondsToShow => Left.TotalHours < 1 ? (long)Left.TotalSeconds : (long)Left.TotalMinutes * 60;

    /// <param name="stringKey_">The key of the text, in place of <see cref="stringKey"/>.</param>
    public void SetData(DateTime endTime_, string? stringKey_ = null)
    {
        endTime = endTime_;
        stringKey = stringKey_ ?? stringKey;
        if (IsOn) OnEnabled();
        else Refresh();
    }

    /// <summary>Counts down to the counter's next charge. Empty without a counter, or while it is full.</summary>
    public void SetNextCharge(DB_AutoRechargeItem? counter)
    {
        if (counter?.GetNextChargeTime() is { Ticks: > 0 } wait) SetData(LocalDateTime.UtcNow + wait);
        else Stop();
    }

    /// <summary>Counts down to the counter's next day or week. Empty without a counter.</summary>
    public void SetNextReset(DB_AutoRechargeItem? counter)
    {
        if (counter is null) Stop();
        else SetData(counter.ResetTime());
    }

    /// <summary>Stops counting, and shows another text or nothing.</summary>
    public void Stop(LocalizedKeyArgs? instead = null)
    {
        endTime = default;
        RoutineUtil.StopRoutine(ref refreshRoutine, this);
        Label.SetKeyArgs(instead ?? LocalizedKeyArgs.FromString(""));
    }

    protected override void OnEnabled()
    {
        if (endTime == default) return;
        Refresh();
        RoutineUtil.StartRoutine(ref refreshRoutine, this, CountDown());
    }

    IEnumerator<Wait?> CountDown()
    {
        do
        {
            yield return RoutineUtil.ms_wait_1_0;
            if (SecondsToShow != shownSeconds) Refresh();
        }
        while (Left > TimeSpan.Zero);
        End();
    }

    void End()
    {
        endTime = default;
        if (onComplete is not null) Label.SetKeyArgs(LocalizedKeyArgs.FromString(""));
        onComplete?.Invoke();
        Ended.Raise();
    }

    void Refresh()
    {
        shownSeconds = SecondsToShow;
        var left = TimeUtil.RemainTimeToString(Left);
        Label.SetKeyArgs(stringKey == "" ? left : new(stringKey, left));
    }
}
