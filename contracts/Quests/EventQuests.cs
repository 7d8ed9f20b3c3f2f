using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Quest;

/// <summary>One entry of the event calendar.</summary>
[MessagePackObject]
public class EventCalendarResponse
{
    [Key(0)]
    public int EventId { get; set; }

    [Key(1)]
    public DateTime From { get; set; }

    [Key(2)]
    public DateTime To { get; set; }

    /// <summary>The player has reserved a reminder for this entry.</summary>
    [Key(3)]
    public bool IsReserved { get; set; }

    [Key(4)]
    public string EventName { get; set; } = null!;

    /// <summary>Recommended party power as display text.</summary>
    [Key(5)]
    public string RecommendedPowerText { get; set; } = null!;

    /// <summary>Tag picture.</summary>
    [Key(6)]
    public QuorinAssetSourceResponse TagImage { get; set; } = null!;

    /// <summary>Icon picture.</summary>
    [Key(7)]
    public QuorinAssetSourceResponse IconImage { get; set; } = null!;

    /// <summary>Kind of the linked news or article.</summary>
    [Key(8)]
    public EventCalendarArticleType? ArticleType { get; set; }

    [Key(9)]
    public int? ArticleId { get; set; }

    /// <summary>The entry yields a local notification.</summary>
    [Key(10)]
    public bool IsNotificationTarget { get; set; }
}

[MessagePackObject]
public class EventQuestGroupMasterResponse
{
    /// <summary>The event's quest group.</summary>
    [Key(0)]
    public int QuestGroupId { get; set; }

    /// <summary>The group's quests open to this player, with their per-player state.</summary>
    [Key(1)]
    public UnlockedEventQuestResponse[] UnlockedQuests { get; set; } = null!;

    [Key(2)]
    public EventQuestType EventQuestType { get; set; }

    /// <summary>Whether and how the group may be entered now.</summary>
    [Key(3)]
    public EventQuestAvailableType AvailableType { get; set; }

    /// <summary>Description shown on banners and on the difficulty selection.</summary>
    [Key(4)]
    public string Desc { get; set; } = null!;

    /// <summary>Banner in event lists.</summary>
    [Key(5)]
    public QuorinAssetSourceResponse EventBanner { get; set; } = null!;

    /// <summary>Banner in ticket lists.</summary>
    [Key(6)]
    public QuorinAssetSourceResponse TicketBanner { get; set; } = null!;

    /// <summary>Small icon.</summary>
    [Key(7)]
    public QuorinAssetSourceResponse EventIcon { get; set; } = null!;

    /// <summary>Frame picture shown with the banners.</summary>
    [Key(8)]
    public QuorinAssetSourceResponse EventTimeFrame { get; set; } = null!;

    /// <summary>Conditions for unlocking the group.</summary>
    [Key(9)]
    public EventQuestUnlockStatusResponse[] UnlockStatuses { get; set; } = null!;

    /// <summary>Sort order in lists.</summary>
    [Key(10)]
    public int Order { get; set; }

    [Key(11)]
    public int EventId { get; set; }

    /// <summary>Banner on the home screen.</summary>
    [Key(12)]
    public QuorinAssetSourceResponse HomeEventBanner { get; set; } = null!;

    /// <summary>TowerEvent makes the difficulty selection offer the event status page.</summary>
    [Key(13)]
    public RewardEventType RewardEventType { get; set; }

    [Key(14)]
    public string StatusPopupTitle { get; set; } = null!;

    [Key(15)]
    public string StatusPopupSubTitle { get; set; } = null!;

    [Key(16)]
    public bool IsAutoOpenUnlockedQuest { get; set; }

    /// <summary>Display and flow flags.</summary>
    [Key(17)]
    public EventQuestFlags EventQuestFlags { get; set; }

    /// <summary>Kind of the linked news or article.</summary>
    [Key(18)]
    public EventCalendarArticleType? ArticleType { get; set; }

    /// <summary>Id of the linked news or article.</summary>
    [Key(19)]
    public int? ArticleId { get; set; }
}

/// <summary>One condition for unlocking an event group.</summary>
[MessagePackObject]
public class EventQuestUnlockStatusResponse
{
    /// <summary>The quest that counts.</summary>
    [Key(0)]
    public int QuestId { get; set; }

    [Key(1)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The group of conditions this one belongs to.</summary>
    [Key(2)]
    public int UnlockGroup { get; set; }

    /// <summary>Progress so far.</summary>
    [Key(3)]
    public int CurrentCount { get; set; }

    /// <summary>Progress needed.</summary>
    [Key(4)]
    public int TargetCount { get; set; }

    /// <summary>Text naming the condition.</summary>
    [Key(5)]
    public string Name { get; set; } = null!;
}

/// <summary>A daily window in which guilds may enter guild battles.</summary>
[MessagePackObject]
public class GuildBattleEntryMasterResponse
{
    /// <summary>Entry window id.</summary>
    [Key(0)]
    public int EntryId { get; set; }

    /// <summary>Start, as time of day.</summary>
    [Key(1)]
    public TimeSpan FromTime { get; set; }

    /// <summary>End, as time of day.</summary>
    [Key(2)]
    public TimeSpan ToTime { get; set; }
}
