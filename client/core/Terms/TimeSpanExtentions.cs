namespace Solvane.Quorin.Core.Extensions;

/// <summary>Spans of time in the largest unit that fits: days, hours or minutes.</summary>
public static class TimeSpanExtentions
{
    public static string ToMissionRemainingTime(this TimeSpan timeSpan) =>
        Describe(timeSpan, Term.Shared.OneMoreDays, Term.Shared.OneMoreHours, Term.Shared.OneMoreMinutes);

    public static string ToMissionSwitchingTime(this TimeSpan timeSpan) =>
        Describe(timeSpan, Term.Shared.SwitchDays, Term.Shared.SwitchHours, Term.Shared.SwitchMinutes);

    private static string Describe(TimeSpan span, Term.Shared days, Term.Shared hours, Term.Shared minutes) => span switch
    {
        { Days: >= 1 } => days.GetTermFormat(span.Days),
        { Hours: < 1 } => minutes.GetTermFormat(Math.Max(0, span.Minutes)),
        _ => hours.GetTermFormat(span.Hours),
    };
}
