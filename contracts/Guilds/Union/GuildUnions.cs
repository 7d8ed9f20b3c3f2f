using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Guild;

namespace Solvane.Share.Responses.GuildUnion;

/// <summary>A request from one guild to another to form a union.</summary>
[MessagePackObject]
public class GuildUnionFormationRequestResponse
{
    [Key(0)]
    public GuildResponse FromGuild { get; set; } = null!;

    [Key(1)]
    public GuildResponse ToGuild { get; set; } = null!;

    [Key(2)]
    public string Message { get; set; } = null!;

    /// <summary>When the request was made.</summary>
    [Key(3)]
    public DateTime RequestDate { get; set; }
}

[MessagePackObject]
public class GuildUnionJoinRequestResponse
{
    /// <summary>The union asked.</summary>
    [Key(0)]
    public GuildUnionResponse Union { get; set; } = null!;

    [Key(1)]
    public GuildResponse Guild { get; set; } = null!;

    /// <summary>Guild ids of the union's guilds that have approved the request.</summary>
    [Key(2)]
    public long[] ApplyGuilds { get; set; } = null!;

    [Key(3)]
    public string Message { get; set; } = null!;

    /// <summary>When the request was made.</summary>
    [Key(4)]
    public DateTime RequestDate { get; set; }
}

/// <summary>One row of the union rank table.</summary>
[MessagePackObject]
public class GuildUnionRankMasterResponse : IIconResource
{
    /// <summary>Emblem image of the rank.</summary>
    [Key(0)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    [Key(1)]
    public int Rank { get; set; }

    [Key(2)]
    public int RequirePoint { get; set; }

    [Key(3)]
    public int Difficulty { get; set; }
}

/// <summary>A request to remove one guild from the union, with the guilds that approved it.</summary>
[MessagePackObject]
public class GuildUnionRemoveGuildRequestResponse
{
    [Key(0)]
    public long GuildId { get; set; }

    /// <summary>Guild ids of the union's guilds that have approved the removal.</summary>
    [Key(1)]
    public long[] ApplyGuilds { get; set; } = null!;

    [Key(2)]
    public GuildUnionResponse Union { get; set; } = null!;
}

/// <summary>One of the own guild's outgoing requests, either a join request or a formation request.</summary>
[MessagePackObject]
public class GuildUnionRequestResponse
{
    /// <summary>True for a join request, false for a formation request.</summary>
    [Key(0)]
    public bool IsJoinRequest { get; set; }

    /// <summary>The join request, when IsJoinRequest is true.</summary>
    [Key(1)]
    public GuildUnionJoinRequestResponse JoinRequest { get; set; } = null!;

    /// <summary>The formation request, when IsJoinRequest is false.</summary>
    [Key(2)]
    public GuildUnionFormationRequestResponse FormationRequest { get; set; } = null!;

    /// <summary>When the request was made.</summary>
    [Key(3)]
    public DateTime RequestDate { get; set; }
}

[MessagePackObject]
public class GuildUnionResponse
{
    /// <summary>Row of the union's current rank.</summary>
    [Key(0)]
    public GuildUnionRankMasterResponse CurrentRankMaster { get; set; } = null!;

    [Key(1)]
    public GuildResponse[] Guilds { get; set; } = null!;

    [Key(2)]
    public long Id { get; set; }

    /// <summary>Largest number of member guilds.</summary>
    [Key(3)]
    public int MaxGuildNum { get; set; }

    [Key(4)]
    public GuildUnionRankMasterResponse NextRankMaster { get; set; } = null!;

    /// <summary>The union's points.</summary>
    [Key(5)]
    public int Point { get; set; }

    /// <summary>The union's current rank.</summary>
    [Key(6)]
    public int UnionRank { get; set; }

    /// <summary>Guild ids of member guilds marked as removal targets.</summary>
    [Key(7)]
    public long[] RemoveTargettableGuilds { get; set; } = null!;
}

/// <summary>The number of formation requests addressed to the own guild.</summary>
[MessagePackObject]
public class GuildUnionTopRequestResponse
{
    /// <summary>Number of formation requests addressed to the own guild.</summary>
    [Key(0)]
    public int RequestFormationsNum { get; set; }
}
