using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.User;

/// <summary>What opening one gift, or the gifts of a page, gave.</summary>
[MessagePackObject]
public class GiftOpenResultResponse : IGotItemsResponse
{
    /// <summary>The objects received.</summary>
    [Key(0)]
    public List<SolvaneObjectResponse> OpenedObjects { get; set; } = null!;

    /// <summary>Number of gifts that could not be received because a possession limit would be passed.</summary>
    [Key(1)]
    public int MaxHasNumOverCount { get; set; }

    /// <summary>The box after opening, at the page that the call named.</summary>
    [Key(2)]
    public GiftPagedListResponse PagedUserGifts { get; set; } = null!;

    /// <summary>The whole gift history after opening.</summary>
    [Key(3)]
    public GiftResponse[] AllGiftHistorys { get; set; } = null!;

    /// <summary>The player's data after opening.</summary>
    [Key(4)]
    public SolvaneUserDataResponse SolvaneUserData { get; set; } = null!;

    /// <summary>Ids by which received objects make accessory recipes available.</summary>
    [Key(5)]
    public int[] ReleasedRecipeIds { get; set; } = null!;

    /// <summary>The characters obtained.</summary>
    [Key(6)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;
}

/// <summary>One page of the unopened gifts.</summary>
[MessagePackObject]
public class GiftPagedListResponse
{
    [Key(0)]
    public GiftResponse[] PagedUserGifts { get; set; } = null!;

    /// <summary>Number of unopened gifts in the whole box.</summary>
    [Key(1)]
    public int TotalGiftCount { get; set; }

    /// <summary>Number of pages of the box.</summary>
    [Key(2)]
    public int TotalPageCount { get; set; }

    /// <summary>Number of this page, counted from 1.</summary>
    [Key(3)]
    public int CurrentPage { get; set; }
}

/// <summary>One gift, waiting in the box or, once opened, in the history.</summary>
[MessagePackObject]
public class GiftResponse
{
    [Key(0)]
    public long UserGiftId { get; set; }

    /// <summary>User id of the player who holds the gift.</summary>
    [Key(1)]
    public uint Uid { get; set; }

    /// <summary>Message that comes with the gift.</summary>
    [Key(2)]
    public string Message { get; set; } = null!;

    /// <summary>The object that the gift holds.</summary>
    [Key(3)]
    public SolvaneObjectResponse Object { get; set; } = null!;

    /// <summary>When the gift reached the box.</summary>
    [Key(4)]
    public DateTime RecieveDate { get; set; }

    [Key(5)]
    public DateTime? LimitDate { get; set; }

    /// <summary>When the gift was opened.</summary>
    [Key(6)]
    public DateTime? OpenDate { get; set; }
}
