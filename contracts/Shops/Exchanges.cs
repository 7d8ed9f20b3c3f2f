using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Share.Responses.Exchange;

/// <summary>An event with its offers.</summary>
[MessagePackObject]
public class ExchangeEventItemListResponse
{
    /// <summary>The current event.</summary>
    [Key(0)]
    public ExchangeEventResponse ExchangeEvent { get; set; } = null!;

    [Key(1)]
    public ExchangeItemResponse[] Items { get; set; } = null!;
}

[MessagePackObject]
public class ExchangeEventResponse
{
    [Key(0)]
    public int ExchangeEventId { get; set; }

    /// <summary>Start of the event.</summary>
    [Key(1)]
    public DateTime FromDate { get; set; }

    /// <summary>End of the event.</summary>
    [Key(2)]
    public DateTime ToDate { get; set; }

    [Key(3)]
    public bool IsOpen { get; set; }
}

/// <summary>One exchange offer.</summary>
[MessagePackObject]
public class ExchangeItemResponse
{
    /// <summary>Offer id.</summary>
    [Key(0)]
    public int ItemId { get; set; }

    [Key(1)]
    public int Order { get; set; }

    /// <summary>The goods one exchange delivers.</summary>
    [Key(2)]
    public SolvaneObjectResponse Item { get; set; } = null!;

    /// <summary>Accessory details of the goods.</summary>
    [Key(3)]
    public AccessoryCommonInfoResponse AccessoryCommonInfo { get; set; } = null!;

    /// <summary>The materials one exchange consumes.</summary>
    [Key(4)]
    public ExchangeMaterialResponse[] MaterialSet { get; set; } = null!;

    /// <summary>End of the offer.</summary>
    [Key(5)]
    public DateTime? ToDate { get; set; }

    /// <summary>Exchanges still allowed.</summary>
    [Key(6)]
    public int? CanBuyNum { get; set; }

    /// <summary>The offer is new.</summary>
    [Key(7)]
    public bool IsNew { get; set; }

    /// <summary>How many of the goods the player holds.</summary>
    [Key(8)]
    public int HasNum { get; set; }
}

/// <summary>One material of an offer's set.</summary>
[MessagePackObject]
public class ExchangeMaterialResponse
{
    /// <summary>Order within the set.</summary>
    [Key(0)]
    public int Order { get; set; }

    [Key(1)]
    public SolvaneObjectResponse Material { get; set; } = null!;

    /// <summary>Count of the material one exchange consumes.</summary>
    [Key(2)]
    public int RequireNum { get; set; }
}

[MessagePackObject]
public class ExchangeResultResponse : IGotItemsResponse
{
    [Key(0)]
    public ExchangeResultType Result { get; set; }

    /// <summary>The goods the exchange delivered.</summary>
    [Key(1)]
    public List<SolvaneObjectResponse> OpenedObjects { get; set; } = null!;

    /// <summary>Player data delta.</summary>
    [Key(2)]
    public SolvaneUserDataResponse SolvaneUserData { get; set; } = null!;

    /// <summary>Accessory recipe ids released by the exchange.</summary>
    [Key(3)]
    public int[] ReleasedRecipeIds { get; set; } = null!;

    /// <summary>Number of delivered objects that went over the possession limit.</summary>
    [Key(4)]
    public int MaxHasNumOverCount { get; set; }

    /// <summary>Characters obtained by the exchange.</summary>
    [Key(5)]
    public GotCharacterResponse[] CharacterGetResults { get; set; } = null!;

    /// <summary>End of the latest exchange event.</summary>
    [Key(6)]
    public DateTime LatestEventToDate { get; set; }
}
