using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Service.Api;

public class ICookingClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ICooking>(callInvoker, resolver), ICooking
{
    public static readonly Method<byte[], byte[]> GetCookingRealTimeMethod = UnaryMethod("GetCookingRealTime");
    public static readonly Method<byte[], byte[]> GetCookingHomeMethod = UnaryMethod("GetCookingHome");
    public static readonly Method<byte[], byte[]> GetCookingPotChoiceMethod = UnaryMethod("GetCookingPotChoice");
    public static readonly Method<byte[], byte[]> CookingFoodMethod = UnaryMethod("CookingFood");
    public static readonly Method<byte[], byte[]> SearchQuestByCookingMaterialMethod = UnaryMethod("SearchQuestByCookingMaterial");
    public static readonly Method<byte[], byte[]> GetCookingUnionUserMethod = UnaryMethod("GetCookingUnionUser");
    public static readonly Method<byte[], byte[]> DisplayedEatAnimationMethod = UnaryMethod("DisplayedEatAnimation");

    public UnaryResult<CookingRealTimeResponse> GetCookingRealTimeAsync(uint uid, long guildId) =>
        Call<CookingRealTimeResponse>(GetCookingRealTimeMethod, Pack(uid, guildId));

    public UnaryResult<CookingHomeResponse> GetCookingHomeAsync(uint uid, long guildId) =>
        Call<CookingHomeResponse>(GetCookingHomeMethod, Pack(uid, guildId));

    public UnaryResult<CookingPotChoiceResponse> GetCookingPotChoiceAsync(uint uid) =>
        Call<CookingPotChoiceResponse>(GetCookingPotChoiceMethod, Pack(uid));

    public UnaryResult<CookingRealTimeResponse> CookingFoodAsync(uint uid, long guildId, int[] cookingMaterial) =>
        Call<CookingRealTimeResponse>(CookingFoodMethod, Pack(uid, guildId, cookingMaterial));

    public UnaryResult<CookingMaterialQuestSearchingResultResponse> SearchQuestByCookingMaterialAsync(
        uint uid,
        CookingMaterialCategory category,
        CookingRank rank,
        bool isUnionFood) =>
        Call<CookingMaterialQuestSearchingResultResponse>(SearchQuestByCookingMaterialMethod, Pack(uid, category, rank, isUnionFood));

    public UnaryResult<CookingUnionUserResponse> GetCookingUnionUserAsync(uint uid, long guildId) =>
        Call<CookingUnionUserResponse>(GetCookingUnionUserMethod, Pack(uid, guildId));

    public UnaryResult<Unit> DisplayedEatAnimationAsync(uint uid, long guildId) =>
        Call<Unit>(DisplayedEatAnimationMethod, Pack(uid, guildId));
}
