using MessagePack;
using Solvane.Share.Enums;
using Solvane.Share.Enums.Error;
using Solvane.Share.Responses.Feed;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Guild;

/// <summary>One page of the player's friends with their guilds.</summary>
[MessagePackObject]
public class FriendGuildListResponse
{
    /// <summary>One entry per friend on this page.</summary>
    [Key(0)]
    public FriendGuildResponse[] Guilds { get; set; } = null!;

    [Key(1)]
    public int PageNo { get; set; }
}

[MessagePackObject]
public class FriendGuildResponse
{
    /// <summary>The friend's guild.</summary>
    [Key(0)]
    public GuildResponse Guild { get; set; } = null!;

    [Key(1)]
    public UserResponse Friend { get; set; } = null!;

    /// <summary>The friend has been invited to the player's guild.</summary>
    [Key(2)]
    public bool IsInvited { get; set; }
}

/// <summary>Why the server refused a guild call.</summary>
[MessagePackObject]
public class GuildErrorMessageResponse
{
    /// <summary>Title of the message.</summary>
    [Key(0)]
    public string Title { get; set; } = null!;

    [Key(1)]
    public string Message { get; set; } = null!;

    /// <summary>The reason for the refusal.</summary>
    [Key(2)]
    public GuildErrorCode Code { get; set; }
}

/// <summary>One invitation of a user to a guild.</summary>
[MessagePackObject]
public class GuildInviteRequestResponse
{
    /// <summary>The inviting guild.</summary>
    [Key(0)]
    public GuildResponse Guild { get; set; } = null!;

    /// <summary>Id of the inviting guild.</summary>
    [Key(1)]
    public long GuildId { get; set; }

    /// <summary>When the invitation was made.</summary>
    [Key(2)]
    public DateTime RequestDate { get; set; }

    /// <summary>User id of the invited user.</summary>
    [Key(3)]
    public uint Uid { get; set; }

    /// <summary>The invited user.</summary>
    [Key(4)]
    public UserResponse UserResponse { get; set; } = null!;
}

/// <summary>One request of a user to join a guild.</summary>
[MessagePackObject]
public class GuildJoinRequestResponse
{
    /// <summary>Id of the guild asked.</summary>
    [Key(0)]
    public long GuildId { get; set; }

    /// <summary>User id of the requesting user.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>The requesting user.</summary>
    [Key(2)]
    public UserResponse UserResponse { get; set; } = null!;

    /// <summary>The guild asked.</summary>
    [Key(3)]
    public GuildResponse Guild { get; set; } = null!;

    /// <summary>When the request was made.</summary>
    [Key(4)]
    public DateTime RequestDate { get; set; }
}

/// <summary>One banner of the join prompt.</summary>
[MessagePackObject]
public class GuildPromptBannerResponse
{
    [Key(0)]
    public long BannerId { get; set; }

    /// <summary>Start of the display period.</summary>
    [Key(1)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the display period.</summary>
    [Key(2)]
    public DateTime ToDate { get; set; }

    [Key(3)]
    public int Priority { get; set; }

    /// <summary>What a tap opens.</summary>
    [Key(4)]
    public BannerLinkCategory LinkCategory { get; set; }

    /// <summary>Argument of the link.</summary>
    [Key(5)]
    public string LinkParam { get; set; } = null!;

    /// <summary>The encoded banner image, decoded into a texture when first shown.</summary>
    [Key(6)]
    public byte[] ImageBytes { get; set; } = null!;
}

/// <summary>The display rule of one join prompt.</summary>
[MessagePackObject]
public class GuildPromptMasterResponse
{
    [Key(0)]
    public long GuildPromptId { get; set; }

    /// <summary>Where the prompt is shown.</summary>
    [Key(1)]
    public GuildPromptConditionCategory ConditionCategory { get; set; }

    [Key(2)]
    public int ConditionValue0 { get; set; }

    /// <summary>Days to the next automatic opening after the first display.</summary>
    [Key(3)]
    public int ConditionValue1 { get; set; }

    /// <summary>Days to the next automatic opening after a later display.</summary>
    [Key(4)]
    public int ConditionValue2 { get; set; }
}

/// <summary>The guild battle rank of a guild with what it takes to rise or stay.</summary>
[MessagePackObject]
public class GuildRankMasterResponse
{
    [Key(0)]
    public GuildRank GuildRankId { get; set; }

    /// <summary>Display name of the rank.</summary>
    [Key(1)]
    public string GuildRankName { get; set; } = null!;

    /// <summary>Wins needed to rise to NextRankId.</summary>
    [Key(2)]
    public int RequireRankUpWinNum { get; set; }

    /// <summary>Wins needed to keep the rank.</summary>
    [Key(3)]
    public int RequireStayWinNum { get; set; }

    [Key(4)]
    public GuildRank? BeforeRankId { get; set; }

    /// <summary>The rank after it.</summary>
    [Key(5)]
    public GuildRank? NextRankId { get; set; }
}

[MessagePackObject]
public class GuildResponse
{
    /// <summary>Join requests are approved without the managers.</summary>
    [Key(0)]
    public bool AllowAutoApproval { get; set; }

    /// <summary>The guild can be found by search.</summary>
    [Key(1)]
    public bool AllowSearchTarget { get; set; }

    /// <summary>The guild's atmosphere.</summary>
    [Key(2)]
    public Atmosphere Atmosphere { get; set; }

    /// <summary>First guild battle entry.</summary>
    [Key(3)]
    public int? BattleEntry1 { get; set; }

    /// <summary>Second guild battle entry, the same way.</summary>
    [Key(4)]
    public int? BattleEntry2 { get; set; }

    /// <summary>The guild's experience value.</summary>
    [Key(5)]
    public int Exp { get; set; }

    /// <summary>The play experience the guild looks for.</summary>
    [Key(6)]
    public Experience Experience { get; set; }

    [Key(7)]
    public long GuildId { get; set; }

    /// <summary>Likes the guild has received.</summary>
    [Key(8)]
    public long LikeNum { get; set; }

    /// <summary>User id of the guild master.</summary>
    [Key(9)]
    public uint MasterId { get; set; }

    /// <summary>Most members the guild can have.</summary>
    [Key(10)]
    public int MaxMemberNum { get; set; }

    /// <summary>Members the guild has.</summary>
    [Key(11)]
    public int MemberNum { get; set; }

    /// <summary>The guild's message.</summary>
    [Key(12)]
    public string Message { get; set; } = null!;

    /// <summary>The guild's name.</summary>
    [Key(13)]
    public string Name { get; set; } = null!;

    /// <summary>The titles the guild holds.</summary>
    [Key(14)]
    public GuildTitleMasterResponse[] HasTitles { get; set; } = null!;

    /// <summary>The title the guild shows.</summary>
    [Key(15)]
    public GuildTitleMasterResponse Title { get; set; } = null!;

    /// <summary>The members.</summary>
    [Key(16)]
    public GuildUserResponse[] Users { get; set; } = null!;

    /// <summary>Guild battles won.</summary>
    [Key(17)]
    public int WinNum { get; set; }

    /// <summary>Guild battles lost.</summary>
    [Key(18)]
    public int LoseNum { get; set; }

    /// <summary>The guild's feed entries.</summary>
    [Key(19)]
    public FeedResponse[] GuildFeeds { get; set; } = null!;

    [Key(20)]
    public bool IsIndependent { get; set; }

    /// <summary>The guild master.</summary>
    [Key(21)]
    public UserResponse MasterUser { get; set; } = null!;

    [Key(22)]
    public string RecruitComment { get; set; } = null!;

    /// <summary>The guild is recruiting.</summary>
    [Key(23)]
    public bool IsRecruit { get; set; }

    [Key(24)]
    public long RoomId { get; set; }

    /// <summary>The guild battle summary.</summary>
    [Key(25)]
    public GuildBattleHistoryResponse GuildBattleHistory { get; set; } = null!;

    /// <summary>Join requests waiting for the managers.</summary>
    [Key(26)]
    public int JoinRequestNum { get; set; }

    /// <summary>The guild's guild battle rank.</summary>
    [Key(27)]
    public GuildRank GuildRank { get; set; }

    /// <summary>What the rank takes.</summary>
    [Key(28)]
    public GuildRankMasterResponse RankMaster { get; set; } = null!;

    /// <summary>The guild offers itself to unions.</summary>
    [Key(29)]
    public bool IsRequestJoinUnion { get; set; }

    /// <summary>The union the guild belongs to.</summary>
    [Key(30)]
    public long? GuildUnionId { get; set; }

    /// <summary>When the guild joined its union.</summary>
    [Key(31)]
    public DateTime? GuildUnionJoinedDate { get; set; }

    /// <summary>The guild's appeal to unions.</summary>
    [Key(32)]
    public string GuildUnionApealComment { get; set; } = null!;

    /// <summary>The guild looks for fighters.</summary>
    [Key(33)]
    public bool IsRecruitFighter { get; set; }

    /// <summary>The guild looks for sorcerers.</summary>
    [Key(34)]
    public bool IsRecruitSorcerer { get; set; }

    /// <summary>The guild looks for hunters.</summary>
    [Key(35)]
    public bool IsRecruitHunter { get; set; }

    /// <summary>The guild looks for healers.</summary>
    [Key(36)]
    public bool IsRecruitHealer { get; set; }

    /// <summary>The guild battle event under way.</summary>
    [Key(37)]
    public GuildBattleEventResponse GuildBattleEvent { get; set; } = null!;

    /// <summary>The guild battle event before it.</summary>
    [Key(38)]
    public GuildBattleEventResponse LastGuildBattleEvent { get; set; } = null!;
}

/// <summary>One page of a guild search.</summary>
[MessagePackObject]
public class GuildSearchResponse
{
    /// <summary>The guilds found.</summary>
    [Key(0)]
    public GuildResponse[] GuildResponsies { get; set; } = null!;

    /// <summary>A further page exists.</summary>
    [Key(1)]
    public bool NextPagePossible { get; set; }

    /// <summary>Number of this page.</summary>
    [Key(2)]
    public int Page { get; set; }

    /// <summary>Ids of guilds in a pending union formation request with the player's guild.</summary>
    [Key(3)]
    public long[] RequestingFormationsGuildIds { get; set; } = null!;
}

/// <summary>A title that a guild can hold.</summary>
[MessagePackObject]
public class GuildTitleMasterResponse
{
    [Key(0)]
    public int TitleId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Desc { get; set; } = null!;
}

[MessagePackObject]
public class GuildUserResponse
{
    /// <summary>The member's role.</summary>
    [Key(0)]
    public MemberType MemberType { get; set; }

    /// <summary>User id of the member.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>The member as a player.</summary>
    [Key(2)]
    public UserResponse UserModel { get; set; } = null!;

    /// <summary>When the member joined.</summary>
    [Key(3)]
    public DateTime JoinDate { get; set; }

    /// <summary>The member is the guild's ace.</summary>
    [Key(4)]
    public bool IsAce { get; set; }

    /// <summary>The guild battle field the member has reserved.</summary>
    [Key(5)]
    public GuildBattleFieldType ReservedFieldType { get; set; }

    /// <summary>The field of the second reservation.</summary>
    [Key(6)]
    public GuildBattleFieldType ReservedFieldType2 { get; set; }

    /// <summary>The position reserved on that field.</summary>
    [Key(7)]
    public PlayerPosition ReservedFieldPos { get; set; }

    /// <summary>The position of the second reservation.</summary>
    [Key(8)]
    public PlayerPosition ReservedFieldPos2 { get; set; }
}

/// <summary>The outcome of an invitation.</summary>
[MessagePackObject]
public class InviteResponse
{
    [Key(0)]
    public InviteResult Result { get; set; }
}

/// <summary>One page of a search for users to invite.</summary>
[MessagePackObject]
public class InviteSearchResponse
{
    /// <summary>The users found.</summary>
    [Key(0)]
    public UserResponse[] UserResponsies { get; set; } = null!;

    /// <summary>A further page exists.</summary>
    [Key(1)]
    public bool NextPagePossible { get; set; }

    /// <summary>Number of this page.</summary>
    [Key(2)]
    public int Page { get; set; }

    /// <summary>A flag of the server's search.</summary>
    [Key(3)]
    public bool SecondarySearch { get; set; }
}

/// <summary>The counts after a like.</summary>
[MessagePackObject]
public class LikeResponse
{
    /// <summary>Likes of the feed entry.</summary>
    [Key(0)]
    public int Like { get; set; }

    /// <summary>Likes of the guild.</summary>
    [Key(1)]
    public long TotalLike { get; set; }
}
