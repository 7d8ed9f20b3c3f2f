using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>What can be traded, what it is worth, and what residents have of it on their stalls.</summary>
internal sealed class MarketGoods(GameTables tables, AccessoryTables accessories, Residents residents, Players players)
{
    private const int StallsPerGood = 3;
    private const int TicketWorth = 3000;
    private const int MaterialWorthPerShopPrice = 5;
    private const int AccessoryWorthPerDissolution = 20;
    private const int AccessoryPricePerOffer = 5;
    private const long FirstResidentListingId = 1L << 50;
    private const int IdsPerPeriod = 100_000;

    /// <summary>Each takes a moment to work out, and is asked for again and again.</summary>
    private const int MostStocks = 10;

    private readonly Dictionary<long, Listing[]> stocks = [];

    public AccessoryMaterialMasterResponse[] Materials { get; } = Array.FindAll(tables.Master.AccessoryMaterialMasterResponse, static material => material.CanDeal);

    public QuestTicketMasterResponse[] Tickets { get; } = Array.FindAll(tables.Master.QuestTicketMasterResponses, static ticket => ticket.CanDeal);

    public RecipeRow[] Recipes { get; } = Array.FindAll(accessories.Recipe, recipe => accessories.KindOf(recipe).Master.CanDeal);

    /// <summary>For one unit. Refuses what can't be traded.</summary>
    public int WorthOf(ObjectCategory category, int id) => category switch
    {
        ObjectCategory.AccessoryMaterial when Array.Find(Materials, material => material.AccessoryMaterialId == id) is { } found =>
            Math.Max(1, found.ShopSellPrice) * MaterialWorthPerShopPrice,
        ObjectCategory.QuestTicket when Array.Exists(Tickets, ticket => ticket.TicketId == id) => TicketWorth,
        ObjectCategory.Accessory when accessories.Kinds.GetValueOrDefault(id) is { Master.CanDeal: true } kind =>
            kind.Grade.DissolutionGil * AccessoryWorthPerDissolution * accessories.AccessoryQualityOdds.First(odds => odds.Quality == kind.Master.Quality).Percent / 100,
        _ => throw Refusal.Because("這件物品無法交易。"),
    };

    /// <summary>What residents give for something that has this price on their stalls. Accessories they can craft themselves, so they give little more than the materials cost.</summary>
    public static int OfferFor(ObjectCategory category, int price) => category == ObjectCategory.Accessory ? price / AccessoryPricePerOffer : price;

    /// <summary>What residents give, by what they asked for the same when it was put on sale.</summary>
    public int OfferFor(Listing listing) => OfferFor(
        listing.Goods.Category,
        OfResidents(listing.Created).Where(other => other.Goods.Category == listing.Goods.Category && other.Goods.Id == listing.Goods.Id).Min(static other => (int?)other.UnitPrice)
            ?? WorthOf(listing.Goods.Category, listing.Goods.Id));

    /// <summary>Whether the player's workshop makes something of a material, a companion of theirs evolves with it, or a slot still has to be opened with it.</summary>
    public bool IsOfUse(int materialId, Player player) =>
        accessories.Recipe.Any(recipe => (recipe.Craft == player.Workshop.Craft || recipe.Craft == CraftCategory.Initial) && recipe.Materials.Any(need => need.Id == materialId))
        || player.Characters.Any(character => tables.Characters.GetValueOrDefault(character.CharacterId)?.EvolutionMaterials?.Any(need => need.MaterialId == materialId) == true)
        || tables.Of<DeckTables>().DeckSlot.Any(slot => !DeckSlots.IsOpen(player, slot) && slot.Materials.Any(need => need.Id == materialId));

    /// <summary>What residents offer at a time. It follows from the clock alone: their stalls take turns at being stocked anew.</summary>
    public IReadOnlyList<Listing> OfResidents(DateTimeOffset now)
    {
        var restockings = now.UtcTicks / (Listing.Period / StallsPerGood).Ticks;
        if (!stocks.TryGetValue(restockings, out var stock))
        {
            if (stocks.Count == MostStocks)
            {
                stocks.Clear();
            }

            stocks[restockings] = stock =
            [
                .. from good in Enumerable.Range(0, Materials.Length + Tickets.Length + Recipes.Length)
                   from stall in Enumerable.Range(0, StallsPerGood)
                   select Stock(good, stall, now),
            ];
        }

        return stock;
    }

    /// <summary>What residents have lately bought from each other.</summary>
    public IEnumerable<Trade> TradesOfResidents(DateTimeOffset now) => OfResidents(now - Listing.Period - Listing.Period).Select(listing => new Trade(
        listing, residents.Uids.First(uid => uid != listing.Seller && (uid + listing.Id) % 7 == 0), listing.Created + TimeSpan.FromMinutes(listing.Id * 13 % 60)));

    private Listing Stock(int good, int stall, DateTimeOffset now)
    {
        var delay = Listing.Period * stall / StallsPerGood;
        var period = (now - delay).UtcTicks / Listing.Period.Ticks;
        var created = new DateTimeOffset(period * Listing.Period.Ticks, TimeSpan.Zero) + delay;
        var id = FirstResidentListingId + (period * IdsPerPeriod) + (good * StallsPerGood) + stall;
        var random = new Random(unchecked((int)((id * 2_654_435_761) >> 7)));
        var seller = residents.Uids[random.Next(residents.Uids.Count)];

        var (ticket, recipe) = (good - Materials.Length, good - Materials.Length - Tickets.Length);
        var quality = stall < StallsPerGood - 1 ? AccessoryQuality.CQ : random.Next(4) > 0 ? AccessoryQuality.HQ : AccessoryQuality.SHQ;
        var kind = recipe < 0 ? null : accessories.KindOf(Recipes[recipe], quality);
        var goods = kind is not null ? new Reward(ObjectCategory.Accessory, kind.Master.AccessoryId, 1)
            : ticket >= 0 ? new Reward(ObjectCategory.QuestTicket, Tickets[ticket].TicketId, stall + 1)
            : new Reward(ObjectCategory.AccessoryMaterial, Materials[good].AccessoryMaterialId, 1 + (stall * 3) + random.Next(3));
        var piece = kind is null ? null : new OwnedAccessory
        {
            Id = id,
            AccessoryId = goods.Id,
            Luck = kind.Master.Quality.GetDefaultLuckValue(),
            Extras = kind.RollExtras(random),
            Since = created,
            Maker = players.Peek(seller)?.Name ?? "",
        };
        return new(id, seller, goods, piece, WorthOf(goods.Category, goods.Id) * random.Next(100, 151) / 100, created);
    }
}
