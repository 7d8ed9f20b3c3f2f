namespace Solvane.Quorin.Features.UI.Notification;

/// <summary>A line that is to be shown over every screen.</summary>
/// <param name="Message">Its "{0}" becomes the minutes until the start.</param>
/// <param name="ShowDate">It is shown no earlier.</param>
/// <param name="StartDate">When what it announces begins, if it announces something.</param>
public sealed record GeneralNotificationMessage(string Message, DateTime ShowDate, DateTime? StartDate, GeneralNotificationCategory Category);
