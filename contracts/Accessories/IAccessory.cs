/*
 * Declares the remote calls for accessories and crafters: crafting, mixing, dissolving, locking,
 * remaking, changing crafter and tutorial progress. IAccessoryClient implements them by sending
 * the packed arguments under the method's name without its Async ending, so a change of name or
 * parameters here has to be carried over there. OnlyAsks sits on the calls named Get or Search.
 */
using System.Reactive;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Service.Api;

public interface IAccessory : IRemoteService<IAccessory>
{
    UnaryResult<CrafterResponse> ChangeCrafterAsync(int craftCategory);

    UnaryResult<AccessoryCraftResultResponse> CraftAccessoryAsync(int recipeId, long[] userAccessoryIds);

    UnaryResult<AccessoryCraftResultResponse> CraftAccessoryTutorialAsync();

    UnaryResult<AccessoryDissolutionResultResponse> DissolutionAsync(long[] ids);

    UnaryResult<AccessoryTutorialResultResponse> FinishCrafterTutorialAsync(RoleType roleType, int deckId);

    [OnlyAsks]
    UnaryResult<AccessoryMaterialQuestSearchingResultResponse> SearchQuestByAccessoryMaterialIdAsync(int materialId);

    [OnlyAsks]
    UnaryResult<AccessoryCommonInfoResponse> GetCommonInfoAsync(int recipeId);

    [OnlyAsks]
    UnaryResult<CrafterChangeTopResponse> GetCrafterChangeTopAsync();

    [OnlyAsks]
    UnaryResult<CrafterDetailResponse> GetCrafterDetailAsync();

    [OnlyAsks]
    UnaryResult<CrafterResponse> GetCurrentCrafterAsync();

    [OnlyAsks]
    UnaryResult<AccessoryResponse> GetTutorialMixAccessoryBaseAsync();

    /// <summary>
    /// Takes a single accessory to add, where NormalMixAsync takes an array; both answer with the
    /// same result type.
    /// </summary>
    UnaryResult<AccessoryMixResultResponse> LimitBreakMixAsync(long baseId, long addId);

    UnaryResult<AccessoryLockResultResponse> LockAsync(long id, bool isOn);

    UnaryResult<AccessoryMixResultResponse> NormalMixAsync(long baseId, long[] addIds);

    UnaryResult<Unit> UpdateNextAccessoryDissolutionTutorialStatusAsync();

    UnaryResult<Unit> UpdateNextAccessoryTutorialStatusAsync();

    [OnlyAsks]
    UnaryResult<CrafterTopResponse> GetCrafterTopInfoAsync();

    UnaryResult<Unit> AddUnlockReadRecipeIdsAsync(int[] recipeIds, AccessoryRecipeUnlockReadTriggerType triggerType);

    /// <summary>
    /// Carries no OnlyAsks although it returns a list, because its name promises an unlock as well.
    /// </summary>
    UnaryResult<AccessoryRemakeListResponse> UnlockAndGetAccessoryRemakeListAsync();

    UnaryResult<AccessoryRemakeResultResponse> RemakeAsync(long userAccessoryId);

    /// <summary>
    /// Takes the same kind of id as RemakeAsync, plus the choice isChange.
    /// </summary>
    UnaryResult<AccessoryRemakeFinishedResponse> RemakeFinishAsync(long userAccessoryId, bool isChange);

    [OnlyAsks]
    UnaryResult<AccessoryRemakeResultResponse> GetResumeRemakeAsync();

    UnaryResult<bool> ToggleFavoriteAsync(int recipeId);
}
