using Solvane.Share.Responses.GuildUnion;

namespace Solvane.Share.Responses.Guild;

/// <summary>One page of a union search.</summary>
[MessagePackObject]
public class GuildUnionSearchResponse
{
    /// <summary>The unions found.</summary>
    [Key(0)]
    public GuildUnionResponse[] Unions { get; set; } = null!;

    /// <summary>A further page exists.</summary>
    [Key(1)]
    public bool NextPagePossible { get; set; }

    /// <summary>Number of this page.</summary>
    [Key(2)]
    public int Page { get; set; }

    /// <summary>Ids of unions in a pending join request of the player's guild.</summary>
    [Key(3)]
    public long[] RequestingGuildUnionIds { get; set; } = null!;
}
