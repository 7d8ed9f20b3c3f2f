using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Quest;

namespace Solvane.Service.Api;

public interface IBazaar : IRemoteService<IBazaar>
{
    UnaryResult<BazaarMarketReasonablePriceResponse> IsReasonablePriceAsync(BazaarType bazaarType, int itemId, int price);

    UnaryResult<BazaarCheckCanChangeItemInfoResponse> CheckCanChangeItemInfoAsync(BazaarType bazaarType, long itemId);

    UnaryResult<BazaarBuyAccessoryResultResponse> BuyAccessoryAsync(long bazaarAccessoryId, bool useCoupon);

    UnaryResult<BazaarBuyMaterialResultResponse> BuyMaterialAsync(long bazaarMaterialId);

    UnaryResult<BazaarBuyTicketResponse> BuyTicketAsync(long bazaarTicketId);

    UnaryResult<AccessoryResponse> CancelAccessoryAsync(long bazaarAccessoryId);

    UnaryResult<AccessoryMaterialResponse> CancelMaterialAsync(long bazaarMaterialId);

    UnaryResult<UserQuestTicketResponse> CancelTicketAsync(long bazaarTicketId);

    UnaryResult<BazaarAccessoryResponse> ChangeAccessoryPriceAsync(long bazaarAccessoryId, int price);

    UnaryResult<BazaarMaterialResponse> ChangeMaterialPriceAsync(long bazaarMaterialId, int price);

    UnaryResult<BazaarTicketResponse> ChangeTicketPriceAsync(long bazaarTicketId, int price);

    UnaryResult<BazaarSellAccessoryListResponse> CheckCompetitorAccessoryAsync(int recipeId);

    UnaryResult<BazaarSellMaterialListResponse> CheckCompetitorMaterialAsync(int materialId);

    UnaryResult<BazaarSellTicketListResponse> CheckCompetitorTicketAsync(int ticketId);

    UnaryResult<BazaarAccessorySearchItemNameResponse[]> GetAccessoryNamesWithRankSupportAsync(int[] skillTypeIds, int? category, int? rank);

    UnaryResult<string> GetAccessorySellerNameAsync(long bazaarAccessoryId);

    UnaryResult<BazaarMyDataResponse> GetBazaarMyDataAsync();

    UnaryResult<BazaarByMaterialTopResponse> GetBuyMaterialTopAsync();

    UnaryResult<BazaarMaterialItemCountResponse[]> GetCategoryMaterialsCountAsync(AccessoryMaterialCategory category);

    UnaryResult<BazaarCountNoticeResponse> GetCountNoticeAsync();

    UnaryResult<BazaarMaterialHistoryResponse[]> GetMaterialHistoryAsync(int materialId);

    UnaryResult<string> GetMaterialSellerNameAsync(long bazaarMaterialId);

    UnaryResult<BazaarSellMaterialListResponse> GetSellMaterialListAsync(int materialId);

    UnaryResult<BazaarSellTicketListResponse> GetSellTicketListAsync(int ticketId);

    UnaryResult<BazaarTicketHistoryResponse[]> GetTicketHistoryAsync(int ticketId);

    UnaryResult<BazaarTicketItemCountResponse[]> GetTicketsCountAsync();

    UnaryResult<string> GetTicketSellerNameAsync(long bazaarTicketlId);

    UnaryResult<BazzarAccessoryPutResultResponse> PutAccessoryAsync(long userAccessoryId, int price);

    UnaryResult<BazzarMaterialPutResultResponse> PutMaterialAsync(int materialId, int num, int price, bool isRecommendPut);

    UnaryResult<BazzarTicketPutResultResponse> PutTicketAsync(int ticketId, int num, int price);

    UnaryResult<BazaarSellAccessoryListResponse> SearchAccessoryWithRankSupportAsync(
        int? recipeId,
        int[] skillTypeIds,
        AccessoryCategory? category,
        int? rank,
        int? quality,
        int? filterSupportSkillTypeId,
        int amount);

    UnaryResult<BazaarAccessoryHistoryResponse[]> SearchAccessoryHistoryWithRankSupportAsync(
        int? recipeId,
        int[] skillTypeIds,
        AccessoryCategory? category,
        int? rank,
        int? quality,
        int? filterSupportSkillTypeId,
        int amount);

    UnaryResult<BazaarAccessorySearchTopResponse> SearchAccessoryTopAsync();

    UnaryResult<BazaarTopResponse> TopAsync();

    UnaryResult<BazaarTradingHistoryResponse> GetTradingHistoryAsync();

    UnaryResult<BazaarMaterialHighPriceSalesResponse[]> GetHighPriceSalesMaterialsAsync();

    UnaryResult<BazaarRecommendPutMaterialResponse> GetRecommendPutTargetMaterialAsync();
}
