using System.Reactive;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Service.Api;

public interface ICooking : IRemoteService<ICooking>
{
    [OnlyAsks]
    UnaryResult<CookingRealTimeResponse> GetCookingRealTimeAsync(uint uid, long guildId);

    UnaryResult<CookingHomeResponse> GetCookingHomeAsync(uint uid, long guildId);

    [OnlyAsks]
    UnaryResult<CookingPotChoiceResponse> GetCookingPotChoiceAsync(uint uid);

    UnaryResult<CookingRealTimeResponse> CookingFoodAsync(uint uid, long guildId, int[] cookingMaterial);

    [OnlyAsks]
    UnaryResult<CookingMaterialQuestSearchingResultResponse> SearchQuestByCookingMaterialAsync(
        uint uid,
        CookingMaterialCategory category,
        CookingRank rank,
        bool isUnionFood);

    [OnlyAsks]
    UnaryResult<CookingUnionUserResponse> GetCookingUnionUserAsync(uint uid, long guildId);

    UnaryResult<Unit> DisplayedEatAnimationAsync(uint uid, long guildId);
}
