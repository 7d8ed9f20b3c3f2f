using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Home;

/// <summary>One banner of a banner place.</summary>
[MessagePackObject]
public class BannerResponse
{
    [Key(0)]
    public long BannerId { get; set; }

    [Key(1)]
    public DateTime FromDate { get; set; }

    [Key(2)]
    public DateTime ToDate { get; set; }

    [Key(3)]
    public int Priority { get; set; }

    /// <summary>Where a tap on the banner leads.</summary>
    [Key(4)]
    public BannerLinkCategory LinkCategory { get; set; }

    /// <summary>Parameter of the link.</summary>
    [Key(5)]
    public string LinkParam { get; set; } = null!;

    /// <summary>The banner picture as encoded image bytes.</summary>
    [Key(6)]
    public byte[] ImageBytes { get; set; } = null!;
}

/// <summary>One banner of an event that has closed.</summary>
[MessagePackObject]
public class EventBannerResponse
{
    [Key(0)]
    public int EventId { get; set; }

    /// <summary>Banner picture, loaded as a sprite when shown.</summary>
    [Key(1)]
    public QuorinAssetSourceResponse Banner { get; set; } = null!;

    [Key(2)]
    public EventNavigationType NavigationType { get; set; }

    /// <summary>Path of the page.</summary>
    [Key(3)]
    public string NavigationOption { get; set; } = null!;

    /// <summary>Title of the web-view popup.</summary>
    [Key(4)]
    public string StatusPopupTitle { get; set; } = null!;

    /// <summary>Subtitle of the web-view popup.</summary>
    [Key(5)]
    public string StatusPopupSubTitle { get; set; } = null!;
}

/// <summary>The definition of a home login bonus.</summary>
[MessagePackObject]
public class HomeLoginBonusMasterResponse
{
    [Key(0)]
    public string Id { get; set; } = null!;

    [Key(1)]
    public string Title { get; set; } = null!;

    [Key(2)]
    public DateTime StartDate { get; set; }

    [Key(3)]
    public DateTime EndDate { get; set; }

    /// <summary>Priority among the bonuses.</summary>
    [Key(4)]
    public int Priority { get; set; }

    [Key(5)]
    public int ContentType { get; set; }

    /// <summary>Address of the background picture.</summary>
    [Key(6)]
    public string BackgroundImageUrl { get; set; } = null!;

    /// <summary>Address of the slide picture.</summary>
    [Key(7)]
    public string SlideImageUrl { get; set; } = null!;

    [Key(8)]
    public int RewardId { get; set; }

    [Key(9)]
    public bool IsBeginner { get; set; }

    /// <summary>The bonus is for returning players.</summary>
    [Key(10)]
    public bool IsComeback { get; set; }

    [Key(11)]
    public string Body { get; set; } = null!;

    [Key(12)]
    public string BodySource { get; set; } = null!;

    [Key(13)]
    public string Comment { get; set; } = null!;

    [Key(14)]
    public string Conditions { get; set; } = null!;
}

/// <summary>One home login bonus with the player's read mark.</summary>
[MessagePackObject]
public class HomeLoginBonusResponse
{
    /// <summary>The bonus itself.</summary>
    [Key(0)]
    public HomeLoginBonusMasterResponse Master { get; set; } = null!;

    /// <summary>Whether the player has already read it.</summary>
    [Key(1)]
    public bool IsAlreadyRead { get; set; }
}

[MessagePackObject]
public class HomeLoginBonusRewardMasterResponse
{
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public int No { get; set; }

    [Key(2)]
    public string Description { get; set; } = null!;

    [Key(3)]
    public string GiftMessage { get; set; } = null!;

    [Key(4)]
    public ObjectCategory ObjectCategory { get; set; }

    [Key(5)]
    public int ObjectId { get; set; }

    [Key(6)]
    public int Num { get; set; }
}

[MessagePackObject]
public class HomeLoginBonusRewardResponse
{
    [Key(0)]
    public HomeLoginBonusResponse HomeLoginBonusResponse { get; set; } = null!;

    [Key(1)]
    public HomeLoginBonusRewardMasterResponse[] HomeLoginBonusRewardMasterResponse { get; set; } = null!;

    [Key(2)]
    public SolvaneUserDataResponse SolvaneUserDataResponse { get; set; } = null!;
}

[MessagePackObject]
public class HomeLoginBonusUnreadCountResponse
{
    [Key(0)]
    public int Count { get; set; }
}

[MessagePackObject]
public class HomeResponse
{
    [Key(0)]
    public int MessageCount { get; set; }

    [Key(1)]
    public int MissonCount { get; set; }

    [Key(2)]
    public int JoiningCount { get; set; }

    [Key(3)]
    public int QuestId { get; set; }

    [Key(4)]
    public int ColosseumRankNumber { get; set; }

    [Key(5)]
    public string GuildName { get; set; } = null!;

    [Key(6)]
    public int DeckId { get; set; }
}

[MessagePackObject]
public class QuestJoiningResponse
{
    [Key(0)]
    public uint FriendUid { get; set; }

    [Key(1)]
    public int QuestId { get; set; }

    [Key(2)]
    public QuestDifficulty DIfficulty { get; set; }
}
