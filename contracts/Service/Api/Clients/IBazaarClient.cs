/*
 * Calls the IBazaar service, where accessories, materials and tickets are put up, searched,
 * bought, repriced and cancelled. Each public method picks its static descriptor, packs its
 * arguments in parameter order or sends EmptyBody, and passes both to the inherited Call, which is
 * typed with the expected answer. The client keeps no state about the market between calls. Ids
 * come in two kinds: a long names one listing or one owned accessory, while an int names a recipe,
 * material or ticket type. A new call needs a member in IBazaar, a descriptor and a method here.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Bazaar;
using Solvane.Share.Responses.Quest;

namespace Solvane.Service.Api;

public class IBazaarClient : ServiceClient<IBazaar>, IBazaar
{
    /// <summary>
    /// The descriptors are static, so all clients share them. Each literal repeats the public
    /// method's name without Async, and the compiler does not check it: after a rename on one side
    /// only, the call would still build but ask for another name.
    /// </summary>
    private static readonly Method<byte[], byte[]> IsReasonablePriceMethod = UnaryMethod("IBazaar", "IsReasonablePrice");
    private static readonly Method<byte[], byte[]> CheckCanChangeItemInfoMethod = UnaryMethod("IBazaar", "CheckCanChangeItemInfo");
    private static readonly Method<byte[], byte[]> BuyAccessoryMethod = UnaryMethod("IBazaar", "BuyAccessory");
    private static readonly Method<byte[], byte[]> BuyMaterialMethod = UnaryMethod("IBazaar", "BuyMaterial");
    private static readonly Method<byte[], byte[]> BuyTicketMethod = UnaryMethod("IBazaar", "BuyTicket");
    private static readonly Method<byte[], byte[]> CancelAccessoryMethod = UnaryMethod("IBazaar", "CancelAccessory");
    private static readonly Method<byte[], byte[]> CancelMaterialMethod = UnaryMethod("IBazaar", "CancelMaterial");
    private static readonly Method<byte[], byte[]> CancelTicketMethod = UnaryMethod("IBazaar", "CancelTicket");
    private static readonly Method<byte[], byte[]> ChangeAccessoryPriceMethod = UnaryMethod("IBazaar", "ChangeAccessoryPrice");
    private static readonly Method<byte[], byte[]> ChangeMaterialPriceMethod = UnaryMethod("IBazaar", "ChangeMaterialPrice");
    private static readonly Method<byte[], byte[]> ChangeTicketPriceMethod = UnaryMethod("IBazaar", "ChangeTicketPrice");
    private static readonly Method<byte[], byte[]> CheckCompetitorAccessoryMethod = UnaryMethod("IBazaar", "CheckCompetitorAccessory");
    private static readonly Method<byte[], byte[]> CheckCompetitorMaterialMethod = UnaryMethod("IBazaar", "CheckCompetitorMaterial");
    private static readonly Method<byte[], byte[]> CheckCompetitorTicketMethod = UnaryMethod("IBazaar", "CheckCompetitorTicket");
    private static readonly Method<byte[], byte[]> GetAccessoryNamesWithRankSupportMethod = UnaryMethod("IBazaar", "GetAccessoryNamesWithRankSupport");
    private static readonly Method<byte[], byte[]> GetAccessorySellerNameMethod = UnaryMethod("IBazaar", "GetAccessorySellerName");
    private static readonly Method<byte[], byte[]> GetBazaarMyDataMethod = UnaryMethod("IBazaar", "GetBazaarMyData");
    private static readonly Method<byte[], byte[]> GetBuyMaterialTopMethod = UnaryMethod("IBazaar", "GetBuyMaterialTop");
    private static readonly Method<byte[], byte[]> GetCategoryMaterialsCountMethod = UnaryMethod("IBazaar", "GetCategoryMaterialsCount");
    private static readonly Method<byte[], byte[]> GetCountNoticeMethod = UnaryMethod("IBazaar", "GetCountNotice");
    private static readonly Method<byte[], byte[]> GetMaterialHistoryMethod = UnaryMethod("IBazaar", "GetMaterialHistory");
    private static readonly Method<byte[], byte[]> GetMaterialSellerNameMethod = UnaryMethod("IBazaar", "GetMaterialSellerName");
    private static readonly Method<byte[], byte[]> GetSellMaterialListMethod = UnaryMethod("IBazaar", "GetSellMaterialList");
    private static readonly Method<byte[], byte[]> GetSellTicketListMethod = UnaryMethod("IBazaar", "GetSellTicketList");
    private static readonly Method<byte[], byte[]> GetTicketHistoryMethod = UnaryMethod("IBazaar", "GetTicketHistory");
    private static readonly Method<byte[], byte[]> GetTicketsCountMethod = UnaryMethod("IBazaar", "GetTicketsCount");
    private static readonly Method<byte[], byte[]> GetTicketSellerNameMethod = UnaryMethod("IBazaar", "GetTicketSellerName");
    private static readonly Method<byte[], byte[]> PutAccessoryMethod = UnaryMethod("IBazaar", "PutAccessory");
    private static readonly Method<byte[], byte[]> PutMaterialMethod = UnaryMethod("IBazaar", "PutMaterial");
    private static readonly Method<byte[], byte[]> PutTicketMethod = UnaryMethod("IBazaar", "PutTicket");
    private static readonly Method<byte[], byte[]> SearchAccessoryWithRankSupportMethod = UnaryMethod("IBazaar", "SearchAccessoryWithRankSupport");
    private static readonly Method<byte[], byte[]> SearchAccessoryHistoryWithRankSupportMethod = UnaryMethod("IBazaar", "SearchAccessoryHistoryWithRankSupport");
    private static readonly Method<byte[], byte[]> SearchAccessoryTopMethod = UnaryMethod("IBazaar", "SearchAccessoryTop");
    private static readonly Method<byte[], byte[]> TopMethod = UnaryMethod("IBazaar", "Top");
    private static readonly Method<byte[], byte[]> GetTradingHistoryMethod = UnaryMethod("IBazaar", "GetTradingHistory");
    private static readonly Method<byte[], byte[]> GetHighPriceSalesMaterialsMethod = UnaryMethod("IBazaar", "GetHighPriceSalesMaterials");
    private static readonly Method<byte[], byte[]> GetRecommendPutTargetMaterialMethod = UnaryMethod("IBazaar", "GetRecommendPutTargetMaterial");

    /// <summary>
    /// Create uses this constructor; nothing is passed to the base class, unlike in the one below.
    /// </summary>
    public IBazaarClient()
    {
    }

    /// <summary>
    /// For callers that bring their own channel: the invoker carries the calls, and the resolver
    /// supplies the MessagePack formatters.
    /// </summary>
    public IBazaarClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// The bazaarType goes first and tells which kind of item the id belongs to, since an int alone
    /// could be a recipe, a material or a ticket. The verdict comes back as a response object, not
    /// as a bool.
    /// </summary>
    public UnaryResult<BazaarMarketReasonablePriceResponse> IsReasonablePriceAsync(BazaarType bazaarType, int itemId, int price) =>
        Call<BazaarMarketReasonablePriceResponse>(IsReasonablePriceMethod, Pack(bazaarType, itemId, price));

    /// <summary>
    /// Here itemId is a long, unlike the int in IsReasonablePriceAsync, so the two ids are not
    /// interchangeable even though the parameters share a name.
    /// </summary>
    public UnaryResult<BazaarCheckCanChangeItemInfoResponse> CheckCanChangeItemInfoAsync(BazaarType bazaarType, long itemId) =>
        Call<BazaarCheckCanChangeItemInfoResponse>(CheckCanChangeItemInfoMethod, Pack(bazaarType, itemId));

    /// <summary>
    /// Of the three buying calls, this one alone has a coupon flag. It is sent even when false, so
    /// the body always holds two values.
    /// </summary>
    public UnaryResult<BazaarBuyAccessoryResultResponse> BuyAccessoryAsync(long bazaarAccessoryId, bool useCoupon) =>
        Call<BazaarBuyAccessoryResultResponse>(BuyAccessoryMethod, Pack(bazaarAccessoryId, useCoupon));

    /// <summary>
    /// No amount or price is sent, just the id of the listing, so the caller cannot ask for part of
    /// it through this call.
    /// </summary>
    public UnaryResult<BazaarBuyMaterialResultResponse> BuyMaterialAsync(long bazaarMaterialId) =>
        Call<BazaarBuyMaterialResultResponse>(BuyMaterialMethod, Pack(bazaarMaterialId));

    /// <summary>
    /// Takes the id of the listing, not the int ticketId that GetSellTicketListAsync expects.
    /// </summary>
    public UnaryResult<BazaarBuyTicketResponse> BuyTicketAsync(long bazaarTicketId) =>
        Call<BazaarBuyTicketResponse>(BuyTicketMethod, Pack(bazaarTicketId));

    /// <summary>
    /// The three cancel calls answer with the item's own type, here AccessoryResponse, whereas the
    /// price changes answer with a bazaar type.
    /// </summary>
    public UnaryResult<AccessoryResponse> CancelAccessoryAsync(long bazaarAccessoryId) =>
        Call<AccessoryResponse>(CancelAccessoryMethod, Pack(bazaarAccessoryId));

    /// <summary>
    /// Answers with an AccessoryMaterialResponse, so the caller gets a material and not a listing
    /// to show.
    /// </summary>
    public UnaryResult<AccessoryMaterialResponse> CancelMaterialAsync(long bazaarMaterialId) =>
        Call<AccessoryMaterialResponse>(CancelMaterialMethod, Pack(bazaarMaterialId));

    /// <summary>
    /// Answers with the same kind of ticket data that quests use, UserQuestTicketResponse.
    /// </summary>
    public UnaryResult<UserQuestTicketResponse> CancelTicketAsync(long bazaarTicketId) =>
        Call<UserQuestTicketResponse>(CancelTicketMethod, Pack(bazaarTicketId));

    /// <summary>
    /// Sends the listing's id first and the new price second. The price is the full new value, not
    /// a difference: to go from 500 to 450, pass 450.
    /// </summary>
    public UnaryResult<BazaarAccessoryResponse> ChangeAccessoryPriceAsync(long bazaarAccessoryId, int price) =>
        Call<BazaarAccessoryResponse>(ChangeAccessoryPriceMethod, Pack(bazaarAccessoryId, price));

    /// <summary>
    /// Changes the price alone; the amount in the listing is no argument here, though
    /// PutMaterialAsync takes one.
    /// </summary>
    public UnaryResult<BazaarMaterialResponse> ChangeMaterialPriceAsync(long bazaarMaterialId, int price) =>
        Call<BazaarMaterialResponse>(ChangeMaterialPriceMethod, Pack(bazaarMaterialId, price));

    /// <summary>
    /// Each kind of item has its own call and descriptor, so no bazaarType is needed in the body.
    /// </summary>
    public UnaryResult<BazaarTicketResponse> ChangeTicketPriceAsync(long bazaarTicketId, int price) =>
        Call<BazaarTicketResponse>(ChangeTicketPriceMethod, Pack(bazaarTicketId, price));

    /// <summary>
    /// Looks up by recipe, not by listing, and returns the same list type as
    /// SearchAccessoryWithRankSupportAsync.
    /// </summary>
    public UnaryResult<BazaarSellAccessoryListResponse> CheckCompetitorAccessoryAsync(int recipeId) =>
        Call<BazaarSellAccessoryListResponse>(CheckCompetitorAccessoryMethod, Pack(recipeId));

    /// <summary>
    /// Has the same argument and answer type as GetSellMaterialListAsync; the descriptor is the one
    /// difference between them.
    /// </summary>
    public UnaryResult<BazaarSellMaterialListResponse> CheckCompetitorMaterialAsync(int materialId) =>
        Call<BazaarSellMaterialListResponse>(CheckCompetitorMaterialMethod, Pack(materialId));

    /// <summary>
    /// Differs from GetSellTicketListAsync in nothing but the descriptor.
    /// </summary>
    public UnaryResult<BazaarSellTicketListResponse> CheckCompetitorTicketAsync(int ticketId) =>
        Call<BazaarSellTicketListResponse>(CheckCompetitorTicketMethod, Pack(ticketId));

    /// <summary>
    /// The category is a plain int? here, while the searches below take an AccessoryCategory?. A
    /// null filter still keeps its place in the body: skill types [3], no category and rank 2 are
    /// packed as three values with a null in the middle.
    /// </summary>
    public UnaryResult<BazaarAccessorySearchItemNameResponse[]> GetAccessoryNamesWithRankSupportAsync(int[] skillTypeIds, int? category, int? rank) =>
        Call<BazaarAccessorySearchItemNameResponse[]>(GetAccessoryNamesWithRankSupportMethod, Pack(skillTypeIds, category, rank));

    /// <summary>
    /// The answer is a bare string, with no response object around it.
    /// </summary>
    public UnaryResult<string> GetAccessorySellerNameAsync(long bazaarAccessoryId) =>
        Call<string>(GetAccessorySellerNameMethod, Pack(bazaarAccessoryId));

    public UnaryResult<BazaarMyDataResponse> GetBazaarMyDataAsync() =>
        Call<BazaarMyDataResponse>(GetBazaarMyDataMethod, EmptyBody);

    public UnaryResult<BazaarByMaterialTopResponse> GetBuyMaterialTopAsync() =>
        Call<BazaarByMaterialTopResponse>(GetBuyMaterialTopMethod, EmptyBody);

    /// <summary>
    /// The category is required, as it is not nullable, and the answer is an array rather than one
    /// total.
    /// </summary>
    public UnaryResult<BazaarMaterialItemCountResponse[]> GetCategoryMaterialsCountAsync(AccessoryMaterialCategory category) =>
        Call<BazaarMaterialItemCountResponse[]>(GetCategoryMaterialsCountMethod, Pack(category));

    public UnaryResult<BazaarCountNoticeResponse> GetCountNoticeAsync() =>
        Call<BazaarCountNoticeResponse>(GetCountNoticeMethod, EmptyBody);

    /// <summary>
    /// Asks by material, so the history is not tied to one listing; compare
    /// GetMaterialSellerNameAsync, which needs a listing's long id.
    /// </summary>
    public UnaryResult<BazaarMaterialHistoryResponse[]> GetMaterialHistoryAsync(int materialId) =>
        Call<BazaarMaterialHistoryResponse[]>(GetMaterialHistoryMethod, Pack(materialId));

    public UnaryResult<string> GetMaterialSellerNameAsync(long bazaarMaterialId) =>
        Call<string>(GetMaterialSellerNameMethod, Pack(bazaarMaterialId));

    /// <summary>
    /// The rows it returns belong to one material. Buying then goes by listing, through
    /// BuyMaterialAsync and its long id.
    /// </summary>
    public UnaryResult<BazaarSellMaterialListResponse> GetSellMaterialListAsync(int materialId) =>
        Call<BazaarSellMaterialListResponse>(GetSellMaterialListMethod, Pack(materialId));

    public UnaryResult<BazaarSellTicketListResponse> GetSellTicketListAsync(int ticketId) =>
        Call<BazaarSellTicketListResponse>(GetSellTicketListMethod, Pack(ticketId));

    public UnaryResult<BazaarTicketHistoryResponse[]> GetTicketHistoryAsync(int ticketId) =>
        Call<BazaarTicketHistoryResponse[]>(GetTicketHistoryMethod, Pack(ticketId));

    /// <summary>
    /// Needs no category, unlike the count for materials, so the body is empty.
    /// </summary>
    public UnaryResult<BazaarTicketItemCountResponse[]> GetTicketsCountAsync() =>
        Call<BazaarTicketItemCountResponse[]>(GetTicketsCountMethod, EmptyBody);

    /// <summary>
    /// Parameter names are not sent, as Pack sees just the value.
    /// </summary>
    public UnaryResult<string> GetTicketSellerNameAsync(long bazaarTicketlId) =>
        Call<string>(GetTicketSellerNameMethod, Pack(bazaarTicketlId));

    /// <summary>
    /// Takes the long id of one owned accessory and therefore no amount, unlike the calls for
    /// materials and tickets.
    /// </summary>
    public UnaryResult<BazzarAccessoryPutResultResponse> PutAccessoryAsync(long userAccessoryId, int price) =>
        Call<BazzarAccessoryPutResultResponse>(PutAccessoryMethod, Pack(userAccessoryId, price));

    /// <summary>
    /// Both num and price are ints next to each other: 10 pieces at 300 must go in as 10, 300, and
    /// swapped values would still compile. The last flag has no counterpart in the other two put
    /// calls.
    /// </summary>
    public UnaryResult<BazzarMaterialPutResultResponse> PutMaterialAsync(int materialId, int num, int price, bool isRecommendPut) =>
        Call<BazzarMaterialPutResultResponse>(PutMaterialMethod, Pack(materialId, num, price, isRecommendPut));

    /// <summary>
    /// Packs the same first three values as PutMaterialAsync but no flag, so the two bodies differ
    /// in length.
    /// </summary>
    public UnaryResult<BazzarTicketPutResultResponse> PutTicketAsync(int ticketId, int num, int price) =>
        Call<BazzarTicketPutResultResponse>(PutTicketMethod, Pack(ticketId, num, price));

    /// <summary>
    /// Five of the seven filters can be null, and a null is packed in its place rather than left
    /// out. Rank, quality and filterSupportSkillTypeId share the type int?, so changing their order
    /// in Pack would compile and yet send, say, a rank of 2 as a quality.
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
    /// Packs the same seven values in the same order as the search above, so a new filter there
    /// probably has to be weighed here too. The answer is a plain array instead of a list response.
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

    public UnaryResult<BazaarAccessorySearchTopResponse> SearchAccessoryTopAsync() =>
        Call<BazaarAccessorySearchTopResponse>(SearchAccessoryTopMethod, EmptyBody);

    /// <summary>
    /// The descriptor is named just Top, which is this method's name without its suffix.
    /// </summary>
    public UnaryResult<BazaarTopResponse> TopAsync() =>
        Call<BazaarTopResponse>(TopMethod, EmptyBody);

    /// <summary>
    /// Takes no material or ticket id, unlike the history calls above.
    /// </summary>
    public UnaryResult<BazaarTradingHistoryResponse> GetTradingHistoryAsync() =>
        Call<BazaarTradingHistoryResponse>(GetTradingHistoryMethod, EmptyBody);

    /// <summary>
    /// Returns an array of entries, while the recommendation below is a single response.
    /// </summary>
    public UnaryResult<BazaarMaterialHighPriceSalesResponse[]> GetHighPriceSalesMaterialsAsync() =>
        Call<BazaarMaterialHighPriceSalesResponse[]>(GetHighPriceSalesMaterialsMethod, EmptyBody);

    public UnaryResult<BazaarRecommendPutMaterialResponse> GetRecommendPutTargetMaterialAsync() =>
        Call<BazaarRecommendPutMaterialResponse>(GetRecommendPutTargetMaterialMethod, EmptyBody);

    /// <summary>
    /// Gives the base class a fresh client of this exact type; it starts without an invoker or
    /// resolver passed in.
    /// </summary>
    protected override ServiceClient<IBazaar> Create() => new IBazaarClient();
}
