/*
 * Lists the subjects of a toast and groups them into broader categories through ToCategory.
 */
namespace Solvane.Share.Enums;

/// <summary>What a toast tells of.</summary>
public enum NotificationSubCategory
{
    TalkMessageReceived = 1000,
    FriendBattleInvitationReceived = 2000,
    TalkHasUnread = 3000,
    TalkGroupInvitationReceived = 4000,
    FriendRequestReceived = 5000,
    PresentReceived = 6000,
    GuildInvitationReceived = 7000,
    StartedBattle = 8000,
    /// <summary>
    /// The largest int, so it sorts after the other subcategories.
    /// </summary>
    Generic = int.MaxValue,
}

public enum NotificationCategory
{
    Generic = 0,
    Talk = 1,
    Battle = 4,
    Friend = 5,
    Present = 6,
    Guild = 7,
}

public static class NotificationSubCategoryExtension
{
    /// <summary>
    /// Chooses by explicit case because the thousands don't match the category numbers:
    /// StartedBattle is 8000 yet gives Battle, 4, and TalkHasUnread is 3000 yet gives Talk, 1. A
    /// value without a case throws NotSupportedException, so a new subcategory needs one before it
    /// can be converted.
    /// </summary>
    public static NotificationCategory ToCategory(this NotificationSubCategory value) => value switch
    {
        NotificationSubCategory.TalkMessageReceived
            or NotificationSubCategory.TalkHasUnread
            or NotificationSubCategory.TalkGroupInvitationReceived => NotificationCategory.Talk,
        NotificationSubCategory.FriendBattleInvitationReceived or NotificationSubCategory.StartedBattle => NotificationCategory.Battle,
        NotificationSubCategory.FriendRequestReceived => NotificationCategory.Friend,
        NotificationSubCategory.GuildInvitationReceived => NotificationCategory.Guild,
        NotificationSubCategory.Generic => NotificationCategory.Generic,
        _ => throw new NotSupportedException($"指定されたサブカテゴリーはどのカテゴリーにも所属していません: {value}"),
    };
}
