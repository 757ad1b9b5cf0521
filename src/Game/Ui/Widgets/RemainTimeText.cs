namespace Velmora.Ui;

/// <summary>Counts down to a time of the server, once a second.</summary>
public sealed class RemainTimeText : Component
{
    /// <summary>None: the text on the same object.</summary>
    [Authored] public Text? text;

    /// <summary>
    /// Run once when the countdown ends. If set, the text is cleared then; else it keeps its last value.
    /// </summary>
    public Action? onComplete;

    DateTime endTime;
    string stringKey = "";
    Routine? refreshRoutine;

    /// <param name="stringKey_">Key of a text with a place for the time; none for the time alone.</param>
    public void SetData(DateTime endTime_, string stringKey_ = "")
    {
        (endTime, stringKey) = (endTime_, stringKey_);
        Refresh();
        if (IsOn) OnEnabled();
    }

    protected override void OnEnabled() => RoutineUtil.StartRoutine(ref refreshRoutine, this, CountDown());

    IEnumerator<Wait?> CountDown()
    {
        while (true)
        {
            yield return RoutineUtil.ms_wait_1_0;
            if (endTime == default) continue;
            Refresh();
            if (endTime <= LocalDateTime.UtcNow) break;
        }
        if (onComplete is null) yield break;
        Label!.SetKeyArgs(LocalizedKeyArgs.FromString(""));
        onComplete();
    }

    Text? Label => text ?? Object.Get<Text>();

    void Refresh()
    {
        var span = endTime - LocalDateTime.UtcNow;
        var left = TimeUtil.RemainTimeToString(span > TimeSpan.Zero ? span : TimeSpan.Zero);
        Label!.SetKeyArgs(stringKey == "" ? left : new(stringKey, left));
    }
}
