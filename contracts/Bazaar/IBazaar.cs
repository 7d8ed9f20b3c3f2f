/*
 * Declares the market calls that IBazaarClient implements: price checks, buying, listing,
 * repricing, cancelling, searching and histories. Accessories, materials and quest tickets have
 * parallel calls with separate response types. A listing starts with a Put call, and its listing
 * id is then the handle for repricing, cancelling or buying it. Put results carry only a count, so
 * a seller reads the new id from GetBazaarMyDataAsync.
 */
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Quest;

namespace Solvane.Service.Api;

/// <summary>
/// Parameter order is part of the wire contract, because the client packs arguments by position.
/// OnlyAsks marks the calls that look something up; the buy, cancel, change and put calls and
/// TopAsync go without it.
/// </summary>
public interface IBazaar : IRemoteService<IBazaar>
{
    [OnlyAsks]
    UnaryResult<BazaarMarketReasonablePriceResponse> IsReasonablePriceAsync(BazaarType bazaarType, int itemId, int price);

    /// <summary>
    /// FailedReason has meaning only when CanChangeInfo is false, so read the flag first.
    /// </summary>
    [OnlyAsks]
    UnaryResult<BazaarCheckCanChangeItemInfoResponse> CheckCanChangeItemInfoAsync(BazaarType bazaarType, long itemId);

    UnaryResult<BazaarBuyAccessoryResultResponse> BuyAccessoryAsync(long bazaarAccessoryId, bool useCoupon);

    UnaryResult<BazaarBuyMaterialResultResponse> BuyMaterialAsync(long bazaarMaterialId);

    /// <summary>
    /// The answer is a bare flag: unlike the other two purchases it returns neither the bought item
    /// nor the gil paid.
    /// </summary>
    UnaryResult<BazaarBuyTicketResponse> BuyTicketAsync(long bazaarTicketId);

    /// <summary>
    /// The three cancel calls answer with the types that TopAsync uses for the player's own stock,
    /// not with listing types.
    /// </summary>
    UnaryResult<AccessoryResponse> CancelAccessoryAsync(long bazaarAccessoryId);

    UnaryResult<AccessoryMaterialResponse> CancelMaterialAsync(long bazaarMaterialId);

    UnaryResult<UserQuestTicketResponse> CancelTicketAsync(long bazaarTicketId);

    UnaryResult<BazaarAccessoryResponse> ChangeAccessoryPriceAsync(long bazaarAccessoryId, int price);

    UnaryResult<BazaarMaterialResponse> ChangeMaterialPriceAsync(long bazaarMaterialId, int price);

    UnaryResult<BazaarTicketResponse> ChangeTicketPriceAsync(long bazaarTicketId, int price);

    [OnlyAsks]
    UnaryResult<BazaarSellAccessoryListResponse> CheckCompetitorAccessoryAsync(int recipeId);

    [OnlyAsks]
    UnaryResult<BazaarSellMaterialListResponse> CheckCompetitorMaterialAsync(int materialId);

    [OnlyAsks]
    UnaryResult<BazaarSellTicketListResponse> CheckCompetitorTicketAsync(int ticketId);

    /// <summary>
    /// The category is a plain int here, whereas the two accessory searches take an
    /// AccessoryCategory.
    /// </summary>
    [OnlyAsks]
    UnaryResult<BazaarAccessorySearchItemNameResponse[]> GetAccessoryNamesWithRankSupportAsync(int[] skillTypeIds, int? category, int? rank);

    [OnlyAsks]
    UnaryResult<string> GetAccessorySellerNameAsync(long bazaarAccessoryId);

    [OnlyAsks]
    UnaryResult<BazaarMyDataResponse> GetBazaarMyDataAsync();

    [OnlyAsks]
    UnaryResult<BazaarByMaterialTopResponse> GetBuyMaterialTopAsync();

    [OnlyAsks]
    UnaryResult<BazaarMaterialItemCountResponse[]> GetCategoryMaterialsCountAsync(AccessoryMaterialCategory category);

    [OnlyAsks]
    UnaryResult<BazaarCountNoticeResponse> GetCountNoticeAsync();

    [OnlyAsks]
    UnaryResult<BazaarMaterialHistoryResponse[]> GetMaterialHistoryAsync(int materialId);

    [OnlyAsks]
    UnaryResult<string> GetMaterialSellerNameAsync(long bazaarMaterialId);

    [OnlyAsks]
    UnaryResult<BazaarSellMaterialListResponse> GetSellMaterialListAsync(int materialId);

    [OnlyAsks]
    UnaryResult<BazaarSellTicketListResponse> GetSellTicketListAsync(int ticketId);

    [OnlyAsks]
    UnaryResult<BazaarTicketHistoryResponse[]> GetTicketHistoryAsync(int ticketId);

    [OnlyAsks]
    UnaryResult<BazaarTicketItemCountResponse[]> GetTicketsCountAsync();

    [OnlyAsks]
    UnaryResult<string> GetTicketSellerNameAsync(long bazaarTicketlId);

    /// <summary>
    /// An accessory is put by a single long id without a count; materials and tickets are put by an
    /// int id and a number of units.
    /// </summary>
    UnaryResult<BazzarAccessoryPutResultResponse> PutAccessoryAsync(long userAccessoryId, int price);

    UnaryResult<BazzarMaterialPutResultResponse> PutMaterialAsync(int materialId, int num, int price, bool isRecommendPut);

    UnaryResult<BazzarTicketPutResultResponse> PutTicketAsync(int ticketId, int num, int price);

    [OnlyAsks]
    UnaryResult<BazaarSellAccessoryListResponse> SearchAccessoryWithRankSupportAsync(
        int? recipeId,
        int[] skillTypeIds,
        AccessoryCategory? category,
        int? rank,
        int? quality,
        int? filterSupportSkillTypeId,
        int amount);

    [OnlyAsks]
    UnaryResult<BazaarAccessoryHistoryResponse[]> SearchAccessoryHistoryWithRankSupportAsync(
        int? recipeId,
        int[] skillTypeIds,
        AccessoryCategory? category,
        int? rank,
        int? quality,
        int? filterSupportSkillTypeId,
        int amount);

    [OnlyAsks]
    UnaryResult<BazaarAccessorySearchTopResponse> SearchAccessoryTopAsync();

    /// <summary>
    /// One call brings the fees, the listing limit, the player's stock and the sales and closures
    /// reported with it.
    /// </summary>
    UnaryResult<BazaarTopResponse> TopAsync();

    [OnlyAsks]
    UnaryResult<BazaarTradingHistoryResponse> GetTradingHistoryAsync();

    [OnlyAsks]
    UnaryResult<BazaarMaterialHighPriceSalesResponse[]> GetHighPriceSalesMaterialsAsync();

    [OnlyAsks]
    UnaryResult<BazaarRecommendPutMaterialResponse> GetRecommendPutTargetMaterialAsync();
}
