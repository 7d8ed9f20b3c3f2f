using Solvane.Share.Responses.News;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Help;

/// <summary>One help article.</summary>
[MessagePackObject]
public class ArticleMasterResponse
{
    [Key(0)]
    public int ArticleId { get; set; }

    /// <summary>Title of the article.</summary>
    [Key(1)]
    public string ArticleSubject { get; set; } = null!;

    [Key(2)]
    public int NavigationTargetId { get; set; }
}

[MessagePackObject]
public class FAQChapterMasterResponse
{
    [Key(0)]
    public int ChapterId { get; set; }

    [Key(1)]
    public string ChapterName { get; set; } = null!;
}

/// <summary>One page of an FAQ chapter.</summary>
[MessagePackObject]
public class FAQMasterResponse
{
    [Key(0)]
    public int ChapterId { get; set; }

    [Key(1)]
    public int PageNumber { get; set; }

    [Key(2)]
    public int ArticleId { get; set; }

    [Key(3)]
    public string ReplacementSubject { get; set; } = null!;

    [Key(4)]
    public string BodySource { get; set; } = null!;

    [Key(5)]
    public string Body { get; set; } = null!;
}

[MessagePackObject]
public class HelpChapterMasterResponse
{
    [Key(0)]
    public int ChapterId { get; set; }

    /// <summary>Title of the chapter.</summary>
    [Key(1)]
    public string ChapterName { get; set; } = null!;
}

/// <summary>One page of a help chapter.</summary>
[MessagePackObject]
public class HelpMasterResponse
{
    /// <summary>Chapter that the page belongs to.</summary>
    [Key(0)]
    public int ChapterId { get; set; }

    /// <summary>Position of the page within its chapter.</summary>
    [Key(1)]
    public int PageNumber { get; set; }

    /// <summary>Article shown on the page.</summary>
    [Key(2)]
    public int ArticleId { get; set; }

    [Key(3)]
    public string ReplacementSubject { get; set; } = null!;

    [Key(4)]
    public string BodySource { get; set; } = null!;

    [Key(5)]
    public string Body { get; set; } = null!;
}

/// <summary>One announcement as this player sees it.</summary>
[MessagePackObject]
public class NewsInfoResponse
{
    /// <summary>The announcement.</summary>
    [Key(0)]
    public NewsMasterResponse Master { get; set; } = null!;

    [Key(1)]
    public bool IsAlreadyRead { get; set; }

    /// <summary>The player has received its reward.</summary>
    [Key(2)]
    public bool GotReward { get; set; }
}

/// <summary>One page of the news list.</summary>
[MessagePackObject]
public class NewsInfoTopResponse
{
    /// <summary>The announcements of the page, in list order.</summary>
    [Key(0)]
    public NewsInfoResponse[] NewsInfoResponses { get; set; } = null!;

    /// <summary>The page returned.</summary>
    [Key(1)]
    public int CurrentPage { get; set; }

    [Key(2)]
    public int TotalPageCount { get; set; }

    [Key(3)]
    public SolvaneUserDataResponse SolvaneUserDataResponse { get; set; } = null!;

    /// <summary>The pick-up announcements shown as banners.</summary>
    [Key(4)]
    public NewsInfoResponse[] PickupNewsInfoResponses { get; set; } = null!;
}

/// <summary>One announcement.</summary>
[MessagePackObject]
public class NewsMasterResponse
{
    /// <summary>Id of the announcement.</summary>
    [Key(0)]
    public int NewsId { get; set; }

    /// <summary>Start of publication.</summary>
    [Key(1)]
    public DateTime BeginPublish { get; set; }

    /// <summary>End of publication.</summary>
    [Key(2)]
    public DateTime EndPublish { get; set; }

    [Key(3)]
    public int Priority { get; set; }

    [Key(4)]
    public string Title { get; set; } = null!;

    [Key(5)]
    public string Headline { get; set; } = null!;

    /// <summary>An encoded image file.</summary>
    [Key(6)]
    public byte[] HeaderImageBytes { get; set; } = null!;

    /// <summary>Text of the announcement.</summary>
    [Key(7)]
    public string Body { get; set; } = null!;

    [Key(8)]
    public string BodySource { get; set; } = null!;

    [Key(9)]
    public bool Pickup { get; set; }

    /// <summary>Caption of the announcement's link.</summary>
    [Key(10)]
    public string LinkCaption { get; set; } = null!;

    /// <summary>Destination of the announcement's link.</summary>
    [Key(11)]
    public string LinkDestination { get; set; } = null!;

    [Key(12)]
    public bool IgnoreUnreadCount { get; set; }

    [Key(13)]
    public bool Disable { get; set; }

    /// <summary>Category of the announcement.</summary>
    [Key(14)]
    public NewsCategory NewsCategory { get; set; }

    [Key(15)]
    public bool ShowBugList { get; set; }

    /// <summary>Screen that the announcement leads to.</summary>
    [Key(16)]
    public NewsNavigationType NavigationType { get; set; }

    /// <summary>Start of the maintenance that the announcement is about.</summary>
    [Key(17)]
    public DateTime? MaintenanceStartDate { get; set; }

    [Key(18)]
    public DateTime? MaintenanceEndDate { get; set; }

    /// <summary>Reward set attached to the announcement.</summary>
    [Key(19)]
    public int NewsRewardItemSetId { get; set; }

    [Key(20)]
    public string Notification { get; set; } = null!;

    [Key(21)]
    public bool IsPushNotification { get; set; }
}

/// <summary>The result of receiving an announcement's reward.</summary>
[MessagePackObject]
public class NewsRewardResponse
{
    /// <summary>The announcement with its new state.</summary>
    [Key(0)]
    public NewsInfoResponse NewsInfoResponse { get; set; } = null!;

    /// <summary>The reward received.</summary>
    [Key(1)]
    public NewsRewardMasterResponse NewsRewardMasterResponse { get; set; } = null!;

    /// <summary>Player data after the reward.</summary>
    [Key(2)]
    public SolvaneUserDataResponse SolvaneUserDataResponse { get; set; } = null!;
}

/// <summary>Membership of one article in one group of related help.</summary>
[MessagePackObject]
public class RelatedHelpMasterResponse
{
    /// <summary>Id of the group.</summary>
    [Key(0)]
    public int RelatedHelpId { get; set; }

    /// <summary>Article of the group.</summary>
    [Key(1)]
    public int ArticleId { get; set; }
}
