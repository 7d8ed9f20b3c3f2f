namespace Solvane.Server;

/// <summary>Goods on sale. They are in nobody's possession meanwhile.</summary>
/// <param name="Piece">The very accessory, if the goods are one.</param>
internal sealed record Listing(long Id, uint Seller, Reward Goods, OwnedAccessory? Piece, int UnitPrice, DateTimeOffset Created) : IIndexed
{
    public static readonly TimeSpan Period = TimeSpan.FromHours(1);

    /// <summary>The seller.</summary>
    public IEnumerable<object> Keys => [Seller];

    public DateTimeOffset Closes => Created + Period;

    public int TotalPrice => UnitPrice * Goods.Count;
}

internal sealed record Trade(Listing Listing, uint Buyer, DateTimeOffset When, int DiscountRate = 0);

internal sealed class MarketSquare : IDocument
{
    public long Id => 0;

    /// <summary>Those that an earlier version kept here.</summary>
    public List<Listing> Listings { get; } = [];

    /// <summary>The latest, oldest first.</summary>
    public List<Trade> Trades { get; } = [];

    /// <summary>Residents' listings that were bought, and when they would have closed.</summary>
    public Dictionary<long, DateTimeOffset> Gone { get; } = [];
}

internal sealed class MarketStall
{
    public bool HasVisited { get; set; }

    /// <summary>Sales whose proceeds wait for the player.</summary>
    public List<Trade> Unsettled { get; } = [];

    /// <summary>The latest purchases and sales, oldest first.</summary>
    public List<Trade> Trades { get; } = [];
}
