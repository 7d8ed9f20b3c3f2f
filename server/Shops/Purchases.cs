namespace Solvane.Server;

/// <summary>What a player has bought.</summary>
internal sealed class Purchases
{
    public Dictionary<int, Bought> Offers { get; set; } = [];

    public Dictionary<int, ShopVisit> Visits { get; set; } = [];

    public List<StoreOrder> Orders { get; set; } = [];

    public List<int> ReadPacks { get; set; } = [];
}

/// <param name="Count">How often an offer was bought.</param>
/// <param name="Day">When it was last.</param>
internal sealed record Bought(int Count, DateOnly Day);

internal sealed record ShopVisit(DateOnly Day, int Level);

internal sealed record StoreOrder(string OrderId, int ItemId, DateOnly Day);

internal static class PlayerPurchases
{
    extension(Player player)
    {
        public Purchases Purchases => player.Section<Purchases>();
    }
}
