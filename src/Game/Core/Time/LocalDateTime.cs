namespace Velmora.Core;

/// <summary>
/// The one clock of all rules: the device's UTC time, corrected by how far the server's clock differed when it was last
/// heard. Also the numbers of days, weeks and months that records and tables use. Weeks begin on Monday.
/// </summary>
public static class LocalDateTime
{
    static readonly PerRun<TimeSpan> gap = new();

    /// <summary>The clock that this thread has for itself: the server's true time, or a test's.</summary>
    [ThreadStatic] internal static Func<DateTime>? OfThisThread;

    public static void Initialize(DateTime remoteTime) => gap.Value = remoteTime - DateTime.UtcNow;

    public static DateTime UtcNow => OfThisThread?.Invoke() ?? DateTime.UtcNow + gap.Value;

    public static DateTime Today => DateTime.SpecifyKind(UtcNow.Date, DateTimeKind.Unspecified);

    /// <summary>The time that is left until then; negative once it has passed.</summary>
    public static TimeSpan CalcRemainTime(DateTime remoteUtcTime) => remoteUtcTime - UtcNow;

    /// <summary>The day as a number, as in 20240315.</summary>
    public static int GetDayID(this DateTime date) => date.Year * 10000 + date.Month * 100 + date.Day;

    /// <summary>The month as a number, as in 202403.</summary>
    public static int GetMonthID(this DateTime date) => date.Year * 100 + date.Month;

    /// <summary>
    /// The beginning of the week: 00:00 of the Monday on or before the date. The first days of the calendar have no
    /// week, and give the latest time there is.
    /// </summary>
    public static DateTime GetWeekBegin(this DateTime date) =>
        HasWeek(date) ? date.Date.AddDays(-(((int)date.DayOfWeek + 6) % 7)) : DateTime.MaxValue;

    /// <summary>The day number of the week's Monday; 0 for a date without a week.</summary>
    public static int GetWeekID(this DateTime date) => HasWeek(date) ? date.GetWeekBegin().GetDayID() : 0;

    /// <summary>The beginning of the next such weekday after the date's day.</summary>
    public static DateTime Next00_00(this DateTime date, DayOfWeek dayOfWeek)
    {
        int days = (int)dayOfWeek - (int)date.DayOfWeek;
        return date.Date.AddDays(days < 1 ? days + 7 : days);
    }

    internal static bool HasWeek(DateTime date) => date >= DateTime.MinValue.AddDays(8);
}
