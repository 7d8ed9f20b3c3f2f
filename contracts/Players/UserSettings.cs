using Solvane.Share.Responses.Guild;

namespace Solvane.Share.Responses.User;

/// <summary>The guild data of a player who belongs to no guild.</summary>
[MessagePackObject]
public class GuildIndependentUserResponse
{
    /// <summary>The player's own record.</summary>
    [Key(0)]
    public UserResponse UserResponse { get; set; } = null!;

    /// <summary>Number of guild invitations that the player has received.</summary>
    [Key(1)]
    public int RequestGuildInvitedNum { get; set; }

    /// <summary>Number of the player's own join requests.</summary>
    [Key(2)]
    public int RequestGuildJoinedNum { get; set; }

    /// <summary>Number of invitations that are new to the player.</summary>
    [Key(3)]
    public int NewerRequestGuildInviteNum { get; set; }
}

/// <summary>The player's listing as looking for a guild.</summary>
[MessagePackObject]
public class RequestGuildInviteSettingsResponse
{
    /// <summary>The player allows joining automatically.</summary>
    [Key(0)]
    public bool AllowAutoJoin { get; set; }

    /// <summary>The guild atmosphere that the player looks for.</summary>
    [Key(1)]
    public Atmosphere Atmosphere { get; set; }

    /// <summary>First choice of guild-battle entry time.</summary>
    [Key(2)]
    public int BattleEntryId { get; set; }

    /// <summary>Second choice of guild-battle entry time.</summary>
    [Key(3)]
    public int BattleEntryId2 { get; set; }

    /// <summary>The player's appeal text.</summary>
    [Key(4)]
    public string Comment { get; set; } = null!;

    /// <summary>Experience level of the listing.</summary>
    [Key(5)]
    public Experience Experience { get; set; }

    /// <summary>The listing is active.</summary>
    [Key(6)]
    public bool IsRequested { get; set; }

    /// <summary>The listing offers the role RoleType.Fighter.</summary>
    [Key(7)]
    public bool IsRecruitFighter { get; set; }

    /// <summary>The listing offers the role RoleType.Sorcerer.</summary>
    [Key(8)]
    public bool IsRecruitSorcerer { get; set; }

    /// <summary>The listing offers the role RoleType.Hunter.</summary>
    [Key(9)]
    public bool IsRecruitHunter { get; set; }

    /// <summary>The listing offers the role RoleType.Healer.</summary>
    [Key(10)]
    public bool IsRecruitHealer { get; set; }
}

/// <summary>The player's state of one prompt to join a guild.</summary>
[MessagePackObject]
public class UserGuildPromptResponse
{
    [Key(0)]
    public GuildPromptMasterResponse GuildPromptMasterResponse { get; set; } = null!;

    /// <summary>User id of the player.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    [Key(2)]
    public long GuildPromptId { get; set; }

    /// <summary>How many times the prompt has been shown.</summary>
    [Key(3)]
    public int DispNum { get; set; }

    [Key(4)]
    public int Counter { get; set; }

    /// <summary>When the prompt was last shown.</summary>
    [Key(5)]
    public DateTime? DispLastDate { get; set; }
}

[MessagePackObject]
public class UserPushNotificationSettingsResponse
{
    /// <summary>The server wants a new device token.</summary>
    [Key(0)]
    public bool NewTokenRequired { get; set; }

    /// <summary>Push a notice when an item that the player sells in the bazaar is sold.</summary>
    [Key(1)]
    public bool NotifyWhenBazaarItemIsSold { get; set; }

    /// <summary>Push a notice before a guild battle.</summary>
    [Key(2)]
    public bool NotifyBeforeGuildBattle { get; set; }

    /// <summary>Push a notice for news.</summary>
    [Key(3)]
    public bool NotifyNews { get; set; }
}

[MessagePackObject]
public class UserSystemSettingsResponse
{
    /// <summary>Notice before a guild battle.</summary>
    [Key(0)]
    public bool NotifyBeforeGuildBattle { get; set; }

    /// <summary>Notice when an item that the player sells in the bazaar is sold.</summary>
    [Key(1)]
    public bool NotifyWhenBazaarItemIsSold { get; set; }

    [Key(2)]
    public bool AcceptTalkOnlyFriend { get; set; }

    /// <summary>Notices of talk messages are on.</summary>
    [Key(3)]
    public bool TalkNotificationEnabled { get; set; }

    /// <summary>Which chat senders the footer notices accept.</summary>
    [Key(4)]
    public ChatNotificationTargetType AcceptFooterInfo { get; set; }

    [Key(5)]
    public bool AcceptPresentOnlyFriend { get; set; }

    [Key(6)]
    public PowerSavingMode PowerSavingMode { get; set; }

    /// <summary>Notice for news.</summary>
    [Key(7)]
    public bool NotifyNews { get; set; }
}
