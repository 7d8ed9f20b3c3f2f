using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Camp.Scripts.Common;

/// <summary>A short notice that shows at the foot of the screen until the player has seen it.</summary>
public class CampNotification(NotificationCategory category, NotificationSubCategory subCategory, string content, object? extra, ChatRoomId? chatRoomId)
{
    private readonly ReactiveProperty<bool> dismissed = new(false);

    public NotificationCategory Category { get; } = category;

    public NotificationSubCategory SubCategory { get; } = subCategory;

    public string Content { get; } = content;

    /// <summary>What the notice tells of, if there is a record of it.</summary>
    public object? Extra { get; } = extra;

    /// <summary>The room that a message came in.</summary>
    public ChatRoomId? ChatRoomId { get; } = chatRoomId;

    public IReadOnlyReactiveProperty<bool> Dismissed => dismissed;

    public virtual bool IsExpired => false;

    public bool IsInvalid => IsExpired || Dismissed.Value;

    public void Dismiss()
    {
        if (!Dismissed.Value)
        {
            dismissed.Value = true;
            OnDismissed();
        }
    }

    public override string ToString() => $"CampNotification: Category={Category}, SubCategory={SubCategory}, Content={Content}, Extra={Extra}";

    protected virtual void OnDismissed()
    {
    }
}

/// <summary>A notice that tells of a record.</summary>
/// <param name="isPast">Tells whether it isn't true or of use any more.</param>
public class CampNotification<T>(NotificationSubCategory subCategory, string content, T extra, ChatRoomId? chatRoomId, Func<bool>? isPast = null)
    : CampNotification(subCategory.ToCategory(), subCategory, content, extra, chatRoomId)
{
    public new T Extra => (T)base.Extra!;

    public override bool IsExpired => isPast?.Invoke() == true;
}

/// <summary>One notice in place of many. Having seen it, the player has seen them all.</summary>
public sealed class BundledCampNotification(NotificationSubCategory subCategory, string content, CampNotification[] notifications)
    : CampNotification<CampNotification[]>(subCategory, content, notifications, null)
{
    protected override void OnDismissed() => Array.ForEach(Extra, static notification => notification.Dismiss());
}
