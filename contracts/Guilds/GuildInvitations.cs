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

/// <summary>One invitation of a user to a guild.</summary>
[MessagePackObject]
public class GuildInviteRequestResponse
{
    [Key(0)]
    public GuildResponse Guild { get; set; } = null!;

    [Key(1)]
    public long GuildId { get; set; }

    /// <summary>When the invitation was made.</summary>
    [Key(2)]
    public DateTime RequestDate { get; set; }

    /// <summary>User id of the invited user.</summary>
    [Key(3)]
    public uint Uid { get; set; }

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

    [Key(2)]
    public UserResponse UserResponse { get; set; } = null!;

    /// <summary>The guild asked.</summary>
    [Key(3)]
    public GuildResponse Guild { get; set; } = null!;

    /// <summary>When the request was made.</summary>
    [Key(4)]
    public DateTime RequestDate { get; set; }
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
