using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Coupon;
using Solvane.Share.Responses.Skill;

namespace Solvane.Server;

internal sealed class MarketBuying(Session session, Market market, MarketGoods goods, MarketRecords records, GameTables tables, AccessoryTables kinds, AccessoryRecords accessories)
    : IAnswers<IBazaar>, IAnswers<ICoupon>
{
    private const int MostSearchedRate = 9999;

    private Player Player => session.Player;

    public BazaarAccessorySearchTopResponse SearchAccessoryTopAsync() => new()
    {
        BazaarAccessorySearchCategoryResponses =
        [
            .. from skill in kinds.AccessorySkill
               join type in tables.Master.SupportSkillTypeMasterResponse on skill.SupportSkillTypeId equals type.SupportSkillTypeId
               join named in tables.Master.SupportSkillGroupNameMasterResponse on skill.SupportSkillGroupId equals named.SupportSkillGroupId
               let isPercentage = type.RateType != SupportSkillRateType.Value
               select new BazaarAccessorySearchCategoryResponse
               {
                   SupportSkillGroupId = named.SupportSkillGroupId,
                   SupportSkillGroupName = named.Name,
                   SupportSkillTypeId = type.SupportSkillTypeId,
                   SupportSkillTypeName = type.Name,
                   DecimalPlace = isPercentage ? 2 : 0,
                   MaxNum = MostSearchedRate,
                   Suffix = isPercentage ? "%" : "",
               },
        ],
        BazaarAccessorySearchJobResponses = [],
        BazaarRecommendItemResponses = market.Recommend(Player, ObjectCategory.Accessory),
    };

    public BazaarAccessorySearchItemNameResponse[] GetAccessoryNamesWithRankSupportAsync(int[] skillTypeIds, int? category, int? rank) =>
    [
        .. Accessories(Search(recipeId: null, skillTypeIds, (AccessoryCategory?)category, rank, quality: null, filterTypeId: null, amount: 0))
            .Select(listing => KindOf(listing).Recipe).Distinct().Select(static recipe => new BazaarAccessorySearchItemNameResponse { RecipeId = recipe.RecipeId, Name = recipe.Name }),
    ];

    public BazaarSellAccessoryListResponse SearchAccessoryWithRankSupportAsync(
        int? recipeId, int[] skillTypeIds, AccessoryCategory? category, int? rank, int? quality, int? filterSupportSkillTypeId, int amount) =>
        records.Accessories(Accessories(Search(recipeId, skillTypeIds, category, rank, quality, filterSupportSkillTypeId, amount)));

    public BazaarAccessoryHistoryResponse[] SearchAccessoryHistoryWithRankSupportAsync(
        int? recipeId, int[] skillTypeIds, AccessoryCategory? category, int? rank, int? quality, int? filterSupportSkillTypeId, int amount) =>
        records.AccessoryTrades(market.TradesOf(Search(recipeId, skillTypeIds, category, rank, quality, filterSupportSkillTypeId, amount)));

    public BazaarSellAccessoryListResponse CheckCompetitorAccessoryAsync(int recipeId) => records.Accessories(Offers(ObjectCategory.Accessory, recipeId));

    public BazaarByMaterialTopResponse GetBuyMaterialTopAsync() => new() { BazaarRecommendItemResponses = market.Recommend(Player, ObjectCategory.AccessoryMaterial) };

    public BazaarMaterialItemCountResponse[] GetCategoryMaterialsCountAsync(AccessoryMaterialCategory category) =>
    [
        .. from material in goods.Materials
           where material.AccessoryMaterialCategory == category
           join offers in Offers(ObjectCategory.AccessoryMaterial) on material.AccessoryMaterialId equals offers.Key
           select new BazaarMaterialItemCountResponse { MaterialId = offers.Key, Name = material.Name, Count = offers.Count() },
    ];

    public BazaarSellMaterialListResponse GetSellMaterialListAsync(int materialId) => new()
    {
        BazaarMaterialResponses = [.. Offers(ObjectCategory.AccessoryMaterial, materialId).Select(records.Material)],
        BazaarRecommendItemResponses = market.Recommend(Player, ObjectCategory.AccessoryMaterial),
    };

    public BazaarSellMaterialListResponse CheckCompetitorMaterialAsync(int materialId) => GetSellMaterialListAsync(materialId);

    public BazaarMaterialHistoryResponse[] GetMaterialHistoryAsync(int materialId) => records.MaterialTrades(market.TradesOf(listing => listing.Goods.Id == materialId));

    public BazaarTicketItemCountResponse[] GetTicketsCountAsync() =>
    [
        .. from ticket in goods.Tickets
           join offers in Offers(ObjectCategory.QuestTicket) on ticket.TicketId equals offers.Key
           select new BazaarTicketItemCountResponse { TicketId = offers.Key, Name = ticket.Name, Count = offers.Count() },
    ];

    public BazaarSellTicketListResponse GetSellTicketListAsync(int ticketId) => new() { BazaarTicketResponses = [.. Offers(ObjectCategory.QuestTicket, ticketId).Select(records.Ticket)] };

    public BazaarSellTicketListResponse CheckCompetitorTicketAsync(int ticketId) => GetSellTicketListAsync(ticketId);

    public BazaarTicketHistoryResponse[] GetTicketHistoryAsync(int ticketId) => records.TicketTrades(market.TradesOf(listing => listing.Goods.Id == ticketId));

    public string? GetAccessorySellerNameAsync(long bazaarAccessoryId) => SellerOf(ObjectCategory.Accessory, bazaarAccessoryId);

    public string? GetMaterialSellerNameAsync(long bazaarMaterialId) => SellerOf(ObjectCategory.AccessoryMaterial, bazaarMaterialId);

    public string? GetTicketSellerNameAsync(long bazaarTicketlId) => SellerOf(ObjectCategory.QuestTicket, bazaarTicketlId);

    public BazaarBuyAccessoryResultResponse? BuyAccessoryAsync(long bazaarAccessoryId, bool useCoupon) => market.Buy(Player, ObjectCategory.Accessory, bazaarAccessoryId, useCoupon) is { } bought
        ? new() { BuyAccessoryResponse = accessories.Of(Player, Player.GetAccessory(bought.Listing.Piece!.Id)), BuyPrice = bought.Paid }
        : null;

    public BazaarBuyMaterialResultResponse? BuyMaterialAsync(long bazaarMaterialId) => market.Buy(Player, ObjectCategory.AccessoryMaterial, bazaarMaterialId) is { } bought
        ? new() { BuyMaterialResponse = records.Moved(Player, bought.Listing), BuyPrice = bought.Paid, ReleasedRecipeIds = bought.ReleasedRecipeIds }
        : null;

    public BazaarBuyTicketResponse BuyTicketAsync(long bazaarTicketId) => new() { Result = market.Buy(Player, ObjectCategory.QuestTicket, bazaarTicketId) is not null };

    public CouponAvailableInfoResponse GetCouponAvailableInfoAsync() => records.CouponsOf(Player);

    public CouponSearchBuyableAccessoryRecipeIdsResultResponse SearchBuyableAccessoryRecipesAsync(AccessoryCategory category) =>
        new() { BuyableAccessoryRecipeIds = [.. goods.Recipes.Select(static recipe => recipe.RecipeId).Intersect(ForCoupons(category).Select(market.SubjectOf))] };

    public BazaarSellAccessoryListResponse SearchAccessoryFromUserBazaarAsync(AccessoryCategory category, int recipeId) =>
        records.Accessories(ForCoupons(category).Where(listing => market.SubjectOf(listing) == recipeId).OrderBy(static listing => listing.UnitPrice));

    private AccessoryKind KindOf(Listing listing) => kinds.Kinds[listing.Goods.Id];

    private ILookup<int, Listing> Offers(ObjectCategory category) => market.OffersTo(Player, category).ToLookup(market.SubjectOf);

    private IEnumerable<Listing> Offers(ObjectCategory category, int subject) => Offers(category)[subject].OrderBy(static listing => listing.UnitPrice);

    private IEnumerable<Listing> Accessories(Func<Listing, bool> isWanted) => market.OffersTo(Player, ObjectCategory.Accessory).Where(isWanted);

    private IEnumerable<Listing> ForCoupons(AccessoryCategory category) => Accessories(listing => KindOf(listing).Recipe.Category == category && market.IsForCoupons(listing));

    private string? SellerOf(ObjectCategory category, long id) => market.Find(category, id) is { } listing ? records.NameOf(listing.Seller) : null;

    /// <summary>What isn't named doesn't matter.</summary>
    private Func<Listing, bool> Search(int? recipeId, int[]? skillTypeIds, AccessoryCategory? category, int? rank, int? quality, int? filterTypeId, int amount) => listing =>
    {
        if (listing.Piece is not { } piece)
        {
            return false;
        }

        var (master, skills) = (KindOf(listing).Master, accessories.SkillsOf(piece).Where(IsSearched).ToArray());
        return (recipeId ?? master.RecipeId) == master.RecipeId
            && (category ?? master.AccessoryCategory) == master.AccessoryCategory
            && (rank ?? (int)master.Rank) == (int)master.Rank
            && (quality ?? (int)master.Quality) == (int)master.Quality
            && (skillTypeIds is not { Length: > 0 } || skills.Length > 0)
            && (filterTypeId is null || skills.Where(skill => skill.SupportSkillType == filterTypeId).Sum(static skill => skill.Rate) >= amount);

        bool IsSearched(SupportSkillMasterResponse skill) => skill.SupportSkillType == filterTypeId || skillTypeIds?.Contains(skill.SupportSkillType) == true;
    };
}
