using Solvane.Share.Enums.Error;
using Solvane.Share.Responses.Feed;
using Solvane.Share.Responses.GuildBattle;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Guild;

/// <summary>Why the server refused a guild call.</summary>
[MessagePackObject]
public class GuildErrorMessageResponse
{
    [Key(0)]
    public string Title { get; set; } = null!;

    [Key(1)]
    public string Message { get; set; } = null!;

    /// <summary>The reason for the refusal.</summary>
    [Key(2)]
    public GuildErrorCode Code { get; set; }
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

    [Key(21)]
    public UserResponse MasterUser { get; set; } = null!;

    [Key(22)]
    public string RecruitComment { get; set; } = null!;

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

    [Key(7)]
    public PlayerPosition ReservedFieldPos { get; set; }

    /// <summary>The position of the second reservation.</summary>
    [Key(8)]
    public PlayerPosition ReservedFieldPos2 { get; set; }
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
