/*
 * Turns seconds and time spans into texts, and compares dates by calendar day, week or month.
 * Remaining times are measured on LocalDateTime's clock and returned as a key with arguments, so
 * the language is settled only on display. The comparisons read no clock.
 */
namespace Velmora.Core;

/// <summary>Play times and remaining times as texts, and small comparisons of dates.</summary>
public static class TimeUtil
{
    /// <summary>A play time in minutes and seconds, as in 1:15; an hour is 60:00.</summary>
    public static string TimeToGameText(float seconds)
    {
        // Rounding before the split lets seconds carry into minutes: 59.6 gives 1:00, not 0:60.
        int whole = (int)MathF.Round(seconds);
        return $"{whole / 60}:{whole % 60:00}";
    }

    public static LocalizedKeyArgs RemainTimeToString(DateTime endUTCTime) =>
        RemainTimeToString(endUTCTime - LocalDateTime.UtcNow);

    /// <summary>
    /// The first match wins, so each arm relies on those above it: 3700 seconds passes two and
    /// gives 1 hour, 1 minute.
    /// </summary>
    public static LocalizedKeyArgs RemainTimeToString(TimeSpan timeGap) => timeGap switch
    {
        { TotalSeconds: < 60 } => new("시간_초", timeGap.Seconds),
        { TotalHours: < 1 } => new("시간_분_초", timeGap.Minutes, timeGap.Seconds),
        { TotalDays: < 1 } => new("시간_시_분", timeGap.Hours, timeGap.Minutes),
        _ => new("시간_일_시_분", timeGap.Days, timeGap.Hours, timeGap.Minutes),
    };

    public static float MSToSecond(double ms) => (float)(Math.Round(ms) / 1000);
    public static float SecondToMS(double seconds) => (float)Math.Round(seconds * 1000);

    public static bool SameDay(DateTime a, DateTime b) => a.Date == b.Date;
    public static bool SameMonth(DateTime a, DateTime b) => a.GetMonthID() == b.GetMonthID();

    public static bool SameWeek(DateTime left, DateTime right)
    {
        // Without these checks, two dates that have no week would both begin at DateTime.MaxValue
        // and count as equal.
        if (!LocalDateTime.HasWeek(left)) return Refuse("dtLeft_", left);
        if (!LocalDateTime.HasWeek(right)) return Refuse("dtRight_", right);
        return left.GetWeekBegin() == right.GetWeekBegin();
    }

    static bool Refuse(string name, DateTime date)
    {
        Debug.LogError($"Input parameter is invalid. {name} : {date}.");
        return false;
    }

    /// <summary>
    /// Midnight ends the span: 23:59:59 and 00:00:01 fail, whatever the limit.
    /// </summary>
    public static bool IsInSec(DateTime prev, DateTime current, double seconds) =>
        SameDay(prev, current) && (current - prev).TotalSeconds < seconds;

    public static bool IsInOneMinute(DateTime left, DateTime right) =>
        SameDay(left, right) && left.Hour == right.Hour
        && TimeSpan.FromSeconds((int)right.TimeOfDay.TotalSeconds - (int)left.TimeOfDay.TotalSeconds).Minutes < 1;
}
