/*
 * Sends each IBazaar call as a unary gRPC request. A static descriptor names the remote method,
 * Pack turns the arguments into the request body, with EmptyBody where there are none, and the
 * inherited Call sends it and yields the typed answer as a UnaryResult. The invoker and the
 * formatter resolver go straight to the base class, and this class adds no state of its own beyond
 * the shared descriptors. No method here depends on an earlier one having run.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Quest;

namespace Solvane.Service.Api;

/// <summary>
/// A new call needs an interface member, a descriptor and a method that pairs the two. The compiler
/// checks the result type against the interface, but the descriptors all share one type, so a
/// method that names the wrong descriptor still compiles and reaches a different remote method.
/// </summary>
public class IBazaarClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IBazaar>(callInvoker, resolver), IBazaar
{
    /// <summary>
    /// Requests and replies are byte arrays to gRPC, so typing happens only in Pack and Call. The
    /// string is the remote name without the Async suffix: IsReasonablePriceAsync goes out as
    /// IsReasonablePrice. Renaming the C# method leaves the wire unchanged, while editing the
    /// string makes the call ask for another remote method.
    /// </summary>
    public static readonly Method<byte[], byte[]> IsReasonablePriceMethod = UnaryMethod("IsReasonablePrice");
    public static readonly Method<byte[], byte[]> CheckCanChangeItemInfoMethod = UnaryMethod("CheckCanChangeItemInfo");
    public static readonly Method<byte[], byte[]> BuyAccessoryMethod = UnaryMethod("BuyAccessory");
    public static readonly Method<byte[], byte[]> BuyMaterialMethod = UnaryMethod("BuyMaterial");
    public static readonly Method<byte[], byte[]> BuyTicketMethod = UnaryMethod("BuyTicket");
    public static readonly Method<byte[], byte[]> CancelAccessoryMethod = UnaryMethod("CancelAccessory");
    public static readonly Method<byte[], byte[]> CancelMaterialMethod = UnaryMethod("CancelMaterial");
    public static readonly Method<byte[], byte[]> CancelTicketMethod = UnaryMethod("CancelTicket");
    public static readonly Method<byte[], byte[]> ChangeAccessoryPriceMethod = UnaryMethod("ChangeAccessoryPrice");
    public static readonly Method<byte[], byte[]> ChangeMaterialPriceMethod = UnaryMethod("ChangeMaterialPrice");
    public static readonly Method<byte[], byte[]> ChangeTicketPriceMethod = UnaryMethod("ChangeTicketPrice");
    public static readonly Method<byte[], byte[]> CheckCompetitorAccessoryMethod = UnaryMethod("CheckCompetitorAccessory");
    public static readonly Method<byte[], byte[]> CheckCompetitorMaterialMethod = UnaryMethod("CheckCompetitorMaterial");
    public static readonly Method<byte[], byte[]> CheckCompetitorTicketMethod = UnaryMethod("CheckCompetitorTicket");
    /// <summary>
    /// WithRankSupport belongs to the remote name, here and in the two search descriptors, so it
    /// cannot be shortened on one side alone.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetAccessoryNamesWithRankSupportMethod = UnaryMethod("GetAccessoryNamesWithRankSupport");
    public static readonly Method<byte[], byte[]> GetAccessorySellerNameMethod = UnaryMethod("GetAccessorySellerName");
    public static readonly Method<byte[], byte[]> GetBazaarMyDataMethod = UnaryMethod("GetBazaarMyData");
    public static readonly Method<byte[], byte[]> GetBuyMaterialTopMethod = UnaryMethod("GetBuyMaterialTop");
    public static readonly Method<byte[], byte[]> GetCategoryMaterialsCountMethod = UnaryMethod("GetCategoryMaterialsCount");
    public static readonly Method<byte[], byte[]> GetCountNoticeMethod = UnaryMethod("GetCountNotice");
    public static readonly Method<byte[], byte[]> GetMaterialHistoryMethod = UnaryMethod("GetMaterialHistory");
    public static readonly Method<byte[], byte[]> GetMaterialSellerNameMethod = UnaryMethod("GetMaterialSellerName");
    public static readonly Method<byte[], byte[]> GetSellMaterialListMethod = UnaryMethod("GetSellMaterialList");
    public static readonly Method<byte[], byte[]> GetSellTicketListMethod = UnaryMethod("GetSellTicketList");
    public static readonly Method<byte[], byte[]> GetTicketHistoryMethod = UnaryMethod("GetTicketHistory");
    public static readonly Method<byte[], byte[]> GetTicketsCountMethod = UnaryMethod("GetTicketsCount");
    public static readonly Method<byte[], byte[]> GetTicketSellerNameMethod = UnaryMethod("GetTicketSellerName");
    public static readonly Method<byte[], byte[]> PutAccessoryMethod = UnaryMethod("PutAccessory");
    public static readonly Method<byte[], byte[]> PutMaterialMethod = UnaryMethod("PutMaterial");
    public static readonly Method<byte[], byte[]> PutTicketMethod = UnaryMethod("PutTicket");
    public static readonly Method<byte[], byte[]> SearchAccessoryWithRankSupportMethod = UnaryMethod("SearchAccessoryWithRankSupport");
    public static readonly Method<byte[], byte[]> SearchAccessoryHistoryWithRankSupportMethod = UnaryMethod("SearchAccessoryHistoryWithRankSupport");
    public static readonly Method<byte[], byte[]> SearchAccessoryTopMethod = UnaryMethod("SearchAccessoryTop");
    public static readonly Method<byte[], byte[]> TopMethod = UnaryMethod("Top");
    public static readonly Method<byte[], byte[]> GetTradingHistoryMethod = UnaryMethod("GetTradingHistory");
    public static readonly Method<byte[], byte[]> GetHighPriceSalesMaterialsMethod = UnaryMethod("GetHighPriceSalesMaterials");
    public static readonly Method<byte[], byte[]> GetRecommendPutTargetMaterialMethod = UnaryMethod("GetRecommendPutTargetMaterial");

    /// <summary>
    /// Both numbers are ints, so only their order tells them apart. Item 12 at 500 gil is packed as
    /// type, 12, 500; swapped, the same call would ask about item 500 at 12 gil.
    /// </summary>
    public UnaryResult<BazaarMarketReasonablePriceResponse> IsReasonablePriceAsync(BazaarType bazaarType, int itemId, int price) =>
        Call<BazaarMarketReasonablePriceResponse>(IsReasonablePriceMethod, Pack(bazaarType, itemId, price));

    /// <summary>
    /// The itemId is a long here, the width of the listing ids in the buy and cancel calls, but an
    /// int in IsReasonablePriceAsync.
    /// </summary>
    public UnaryResult<BazaarCheckCanChangeItemInfoResponse> CheckCanChangeItemInfoAsync(BazaarType bazaarType, long itemId) =>
        Call<BazaarCheckCanChangeItemInfoResponse>(CheckCanChangeItemInfoMethod, Pack(bazaarType, itemId));

    /// <summary>
    /// The coupon flag is packed even when false, so the body holds two values where the other
    /// purchases hold one.
    /// </summary>
    public UnaryResult<BazaarBuyAccessoryResultResponse> BuyAccessoryAsync(long bazaarAccessoryId, bool useCoupon) =>
        Call<BazaarBuyAccessoryResultResponse>(BuyAccessoryMethod, Pack(bazaarAccessoryId, useCoupon));

    /// <summary>
    /// Only the listing id is sent, so a buyer cannot ask for part of a lot or state the price seen
    /// on screen. The gil actually paid comes back in BuyPrice.
    /// </summary>
    public UnaryResult<BazaarBuyMaterialResultResponse> BuyMaterialAsync(long bazaarMaterialId) =>
        Call<BazaarBuyMaterialResultResponse>(BuyMaterialMethod, Pack(bazaarMaterialId));

    /// <summary>
    /// A call that completes still has a Result to check.
    /// </summary>
    public UnaryResult<BazaarBuyTicketResponse> BuyTicketAsync(long bazaarTicketId) =>
        Call<BazaarBuyTicketResponse>(BuyTicketMethod, Pack(bazaarTicketId));

    public UnaryResult<AccessoryResponse> CancelAccessoryAsync(long bazaarAccessoryId) =>
        Call<AccessoryResponse>(CancelAccessoryMethod, Pack(bazaarAccessoryId));

    public UnaryResult<AccessoryMaterialResponse> CancelMaterialAsync(long bazaarMaterialId) =>
        Call<AccessoryMaterialResponse>(CancelMaterialMethod, Pack(bazaarMaterialId));

    public UnaryResult<UserQuestTicketResponse> CancelTicketAsync(long bazaarTicketId) =>
        Call<UserQuestTicketResponse>(CancelTicketMethod, Pack(bazaarTicketId));

    /// <summary>
    /// The answer is the listing itself, so a caller can refresh its row without asking for the
    /// whole list again.
    /// </summary>
    public UnaryResult<BazaarAccessoryResponse> ChangeAccessoryPriceAsync(long bazaarAccessoryId, int price) =>
        Call<BazaarAccessoryResponse>(ChangeAccessoryPriceMethod, Pack(bazaarAccessoryId, price));

    /// <summary>
    /// The three price changes each pack a long and an int, so nothing in the body tells the kinds
    /// apart. The descriptor alone decides whether id 77 means an accessory, a material or a ticket
    /// listing.
    /// </summary>
    public UnaryResult<BazaarMaterialResponse> ChangeMaterialPriceAsync(long bazaarMaterialId, int price) =>
        Call<BazaarMaterialResponse>(ChangeMaterialPriceMethod, Pack(bazaarMaterialId, price));

    public UnaryResult<BazaarTicketResponse> ChangeTicketPriceAsync(long bazaarTicketId, int price) =>
        Call<BazaarTicketResponse>(ChangeTicketPriceMethod, Pack(bazaarTicketId, price));

    public UnaryResult<BazaarSellAccessoryListResponse> CheckCompetitorAccessoryAsync(int recipeId) =>
        Call<BazaarSellAccessoryListResponse>(CheckCompetitorAccessoryMethod, Pack(recipeId));

    /// <summary>
    /// Shares its parameter and result types with GetSellMaterialListAsync, as the ticket pair
    /// does. Exchanging their descriptors would therefore still compile and still deserialize, with
    /// only the remote method differing.
    /// </summary>
    public UnaryResult<BazaarSellMaterialListResponse> CheckCompetitorMaterialAsync(int materialId) =>
        Call<BazaarSellMaterialListResponse>(CheckCompetitorMaterialMethod, Pack(materialId));

    public UnaryResult<BazaarSellTicketListResponse> CheckCompetitorTicketAsync(int ticketId) =>
        Call<BazaarSellTicketListResponse>(CheckCompetitorTicketMethod, Pack(ticketId));

    /// <summary>
    /// Null filters reach Pack as null and are not turned into 0, so a missing rank stays distinct
    /// from rank 0.
    /// </summary>
    public UnaryResult<BazaarAccessorySearchItemNameResponse[]> GetAccessoryNamesWithRankSupportAsync(int[] skillTypeIds, int? category, int? rank) =>
        Call<BazaarAccessorySearchItemNameResponse[]>(GetAccessoryNamesWithRankSupportMethod, Pack(skillTypeIds, category, rank));

    public UnaryResult<string> GetAccessorySellerNameAsync(long bazaarAccessoryId) =>
        Call<string>(GetAccessorySellerNameMethod, Pack(bazaarAccessoryId));

    /// <summary>
    /// The body names no player, so whatever tells the server whose listings to return has to
    /// travel outside it.
    /// </summary>
    public UnaryResult<BazaarMyDataResponse> GetBazaarMyDataAsync() =>
        Call<BazaarMyDataResponse>(GetBazaarMyDataMethod, EmptyBody);

    public UnaryResult<BazaarByMaterialTopResponse> GetBuyMaterialTopAsync() =>
        Call<BazaarByMaterialTopResponse>(GetBuyMaterialTopMethod, EmptyBody);

    public UnaryResult<BazaarMaterialItemCountResponse[]> GetCategoryMaterialsCountAsync(AccessoryMaterialCategory category) =>
        Call<BazaarMaterialItemCountResponse[]>(GetCategoryMaterialsCountMethod, Pack(category));

    public UnaryResult<BazaarCountNoticeResponse> GetCountNoticeAsync() =>
        Call<BazaarCountNoticeResponse>(GetCountNoticeMethod, EmptyBody);

    /// <summary>
    /// Takes the material's id, not a listing's, and the reply is a bare array. Wrapping it in a
    /// response class would change the wire format for both ends.
    /// </summary>
    public UnaryResult<BazaarMaterialHistoryResponse[]> GetMaterialHistoryAsync(int materialId) =>
        Call<BazaarMaterialHistoryResponse[]>(GetMaterialHistoryMethod, Pack(materialId));

    /// <summary>
    /// Looks up the seller of one listing by its id; history rows already carry SellerName and need
    /// no such call.
    /// </summary>
    public UnaryResult<string> GetMaterialSellerNameAsync(long bazaarMaterialId) =>
        Call<string>(GetMaterialSellerNameMethod, Pack(bazaarMaterialId));

    public UnaryResult<BazaarSellMaterialListResponse> GetSellMaterialListAsync(int materialId) =>
        Call<BazaarSellMaterialListResponse>(GetSellMaterialListMethod, Pack(materialId));

    public UnaryResult<BazaarSellTicketListResponse> GetSellTicketListAsync(int ticketId) =>
        Call<BazaarSellTicketListResponse>(GetSellTicketListMethod, Pack(ticketId));

    public UnaryResult<BazaarTicketHistoryResponse[]> GetTicketHistoryAsync(int ticketId) =>
        Call<BazaarTicketHistoryResponse[]>(GetTicketHistoryMethod, Pack(ticketId));

    public UnaryResult<BazaarTicketItemCountResponse[]> GetTicketsCountAsync() =>
        Call<BazaarTicketItemCountResponse[]>(GetTicketsCountMethod, EmptyBody);

    /// <summary>
    /// Only the value is packed, never the parameter's name, so the spelling matters just to C#
    /// callers that use named arguments.
    /// </summary>
    public UnaryResult<string> GetTicketSellerNameAsync(long bazaarTicketlId) =>
        Call<string>(GetTicketSellerNameMethod, Pack(bazaarTicketlId));

    public UnaryResult<BazzarAccessoryPutResultResponse> PutAccessoryAsync(long userAccessoryId, int price) =>
        Call<BazzarAccessoryPutResultResponse>(PutAccessoryMethod, Pack(userAccessoryId, price));

    /// <summary>
    /// The number of units goes before the price. Ten units at 300 are packed as material id, 10,
    /// 300, flag; the reverse order would compile and offer 300 units at 10.
    /// </summary>
    public UnaryResult<BazzarMaterialPutResultResponse> PutMaterialAsync(int materialId, int num, int price, bool isRecommendPut) =>
        Call<BazzarMaterialPutResultResponse>(PutMaterialMethod, Pack(materialId, num, price, isRecommendPut));

    public UnaryResult<BazzarTicketPutResultResponse> PutTicketAsync(int ticketId, int num, int price) =>
        Call<BazzarTicketPutResultResponse>(PutTicketMethod, Pack(ticketId, num, price));

    /// <summary>
    /// Unused filters keep their place as nulls. With no rank and quality 3, the fourth value is
    /// null and the fifth is 3. Four of the seven parameters are int?, so exchanging two of them
    /// would pass the compiler and filter on the wrong thing.
    /// </summary>
    public UnaryResult<BazaarSellAccessoryListResponse> SearchAccessoryWithRankSupportAsync(
        int? recipeId,
        int[] skillTypeIds,
        AccessoryCategory? category,
        int? rank,
        int? quality,
        int? filterSupportSkillTypeId,
        int amount) =>
        Call<BazaarSellAccessoryListResponse>(SearchAccessoryWithRankSupportMethod, Pack(recipeId, skillTypeIds, category, rank, quality, filterSupportSkillTypeId, amount));

    /// <summary>
    /// Packs the same seven values in the same order as the listing search, so a change to one
    /// filter list usually concerns both. The reply differs: an array of sales here, an object
    /// holding listings and skill rows there.
    /// </summary>
    public UnaryResult<BazaarAccessoryHistoryResponse[]> SearchAccessoryHistoryWithRankSupportAsync(
        int? recipeId,
        int[] skillTypeIds,
        AccessoryCategory? category,
        int? rank,
        int? quality,
        int? filterSupportSkillTypeId,
        int amount) =>
        Call<BazaarAccessoryHistoryResponse[]>(SearchAccessoryHistoryWithRankSupportMethod, Pack(recipeId, skillTypeIds, category, rank, quality, filterSupportSkillTypeId, amount));

    /// <summary>
    /// Its category rows supply the support-skill type ids that the searches filter on, so a search
    /// form needs this answer before it can offer them.
    /// </summary>
    public UnaryResult<BazaarAccessorySearchTopResponse> SearchAccessoryTopAsync() =>
        Call<BazaarAccessorySearchTopResponse>(SearchAccessoryTopMethod, EmptyBody);

    /// <summary>
    /// OnReleaseItemNum and MaxReleaseNum together show whether another Put has room: with 20 on
    /// sale and a limit of 20 there is none. Each Put result then brings the updated count.
    /// </summary>
    public UnaryResult<BazaarTopResponse> TopAsync() =>
        Call<BazaarTopResponse>(TopMethod, EmptyBody);

    /// <summary>
    /// Both directions arrive in one reply, sold and bought, as separate arrays for each kind of
    /// item.
    /// </summary>
    public UnaryResult<BazaarTradingHistoryResponse> GetTradingHistoryAsync() =>
        Call<BazaarTradingHistoryResponse>(GetTradingHistoryMethod, EmptyBody);

    /// <summary>
    /// Rows hold only a position and a material id, so names and prices must come from elsewhere.
    /// </summary>
    public UnaryResult<BazaarMaterialHighPriceSalesResponse[]> GetHighPriceSalesMaterialsAsync() =>
        Call<BazaarMaterialHighPriceSalesResponse[]>(GetHighPriceSalesMaterialsMethod, EmptyBody);

    /// <summary>
    /// The answer gives a material id and a suggested unit price for PutMaterialAsync; the number
    /// of units is left to the caller.
    /// </summary>
    public UnaryResult<BazaarRecommendPutMaterialResponse> GetRecommendPutTargetMaterialAsync() =>
        Call<BazaarRecommendPutMaterialResponse>(GetRecommendPutTargetMaterialMethod, EmptyBody);
}
