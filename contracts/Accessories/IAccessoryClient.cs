/*
 * Implements IAccessory on the calling side of gRPC. Each call goes the same way: a static Method
 * descriptor names the remote method, Pack turns the arguments into a body, and the inherited Call
 * sends it and yields the typed result. Calls without parameters send EmptyBody instead. The
 * descriptors are shared by all instances, while the invoker and the resolver belong to the
 * instance and are handed to the base class. A new call needs three matching pieces: the interface
 * method, a descriptor and a forwarding method.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Accessory;
using Solvane.Share.Responses.Tutorial;

namespace Solvane.Service.Api;

/// <summary>
/// The primary constructor only passes its arguments on; this class declares no instance state of
/// its own.
/// </summary>
public class IAccessoryClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IAccessory>(callInvoker, resolver), IAccessory
{
    /// <summary>
    /// The text is the interface method's name without Async. The compiler doesn't compare the two,
    /// so a typo here would still build and show up only when the call is made. Both type arguments
    /// are byte[] because gRPC sees just raw bodies; the typed values are handled around it by Pack
    /// and Call.
    /// </summary>
    public static readonly Method<byte[], byte[]> ChangeCrafterMethod = UnaryMethod("ChangeCrafter");
    public static readonly Method<byte[], byte[]> CraftAccessoryMethod = UnaryMethod("CraftAccessory");
    public static readonly Method<byte[], byte[]> CraftAccessoryTutorialMethod = UnaryMethod("CraftAccessoryTutorial");
    public static readonly Method<byte[], byte[]> DissolutionMethod = UnaryMethod("Dissolution");
    public static readonly Method<byte[], byte[]> FinishCrafterTutorialMethod = UnaryMethod("FinishCrafterTutorial");
    /// <summary>
    /// The suffix rule holds for long names too: SearchQuestByAccessoryMaterialIdAsync becomes
    /// SearchQuestByAccessoryMaterialId.
    /// </summary>
    public static readonly Method<byte[], byte[]> SearchQuestByAccessoryMaterialIdMethod = UnaryMethod("SearchQuestByAccessoryMaterialId");
    public static readonly Method<byte[], byte[]> GetCommonInfoMethod = UnaryMethod("GetCommonInfo");
    public static readonly Method<byte[], byte[]> GetCrafterChangeTopMethod = UnaryMethod("GetCrafterChangeTop");
    public static readonly Method<byte[], byte[]> GetCrafterDetailMethod = UnaryMethod("GetCrafterDetail");
    public static readonly Method<byte[], byte[]> GetCurrentCrafterMethod = UnaryMethod("GetCurrentCrafter");
    public static readonly Method<byte[], byte[]> GetTutorialMixAccessoryBaseMethod = UnaryMethod("GetTutorialMixAccessoryBase");
    public static readonly Method<byte[], byte[]> LimitBreakMixMethod = UnaryMethod("LimitBreakMix");
    public static readonly Method<byte[], byte[]> LockMethod = UnaryMethod("Lock");
    public static readonly Method<byte[], byte[]> NormalMixMethod = UnaryMethod("NormalMix");
    public static readonly Method<byte[], byte[]> UpdateNextAccessoryDissolutionTutorialStatusMethod = UnaryMethod("UpdateNextAccessoryDissolutionTutorialStatus");
    public static readonly Method<byte[], byte[]> UpdateNextAccessoryTutorialStatusMethod = UnaryMethod("UpdateNextAccessoryTutorialStatus");
    public static readonly Method<byte[], byte[]> GetCrafterTopInfoMethod = UnaryMethod("GetCrafterTopInfo");
    public static readonly Method<byte[], byte[]> AddUnlockReadRecipeIdsMethod = UnaryMethod("AddUnlockReadRecipeIds");
    public static readonly Method<byte[], byte[]> UnlockAndGetAccessoryRemakeListMethod = UnaryMethod("UnlockAndGetAccessoryRemakeList");
    public static readonly Method<byte[], byte[]> RemakeMethod = UnaryMethod("Remake");
    public static readonly Method<byte[], byte[]> RemakeFinishMethod = UnaryMethod("RemakeFinish");
    public static readonly Method<byte[], byte[]> GetResumeRemakeMethod = UnaryMethod("GetResumeRemake");
    public static readonly Method<byte[], byte[]> ToggleFavoriteMethod = UnaryMethod("ToggleFavorite");

    /// <summary>
    /// The type argument of Call has to agree with the declared return type, here CrafterResponse,
    /// as it decides what the reply is read as.
    /// </summary>
    public UnaryResult<CrafterResponse> ChangeCrafterAsync(int craftCategory) =>
        Call<CrafterResponse>(ChangeCrafterMethod, Pack(craftCategory));

    /// <summary>
    /// Pack takes the values by position, so their order is part of the wire format. Keep recipeId
    /// first and the array second, as in the interface.
    /// </summary>
    public UnaryResult<AccessoryCraftResultResponse> CraftAccessoryAsync(int recipeId, long[] userAccessoryIds) =>
        Call<AccessoryCraftResultResponse>(CraftAccessoryMethod, Pack(recipeId, userAccessoryIds));

    /// <summary>
    /// With no parameters there is nothing to pack, so the shared EmptyBody is sent.
    /// </summary>
    public UnaryResult<AccessoryCraftResultResponse> CraftAccessoryTutorialAsync() =>
        Call<AccessoryCraftResultResponse>(CraftAccessoryTutorialMethod, EmptyBody);

    /// <summary>
    /// The whole array is one argument, so Pack gets a single value and not one per id.
    /// </summary>
    public UnaryResult<AccessoryDissolutionResultResponse> DissolutionAsync(long[] ids) =>
        Call<AccessoryDissolutionResultResponse>(DissolutionMethod, Pack(ids));

    /// <summary>
    /// The enum is packed as RoleType, not cast to a number first, so its encoding is left to the
    /// serializer.
    /// </summary>
    public UnaryResult<AccessoryTutorialResultResponse> FinishCrafterTutorialAsync(RoleType roleType, int deckId) =>
        Call<AccessoryTutorialResultResponse>(FinishCrafterTutorialMethod, Pack(roleType, deckId));

    public UnaryResult<AccessoryMaterialQuestSearchingResultResponse> SearchQuestByAccessoryMaterialIdAsync(int materialId) =>
        Call<AccessoryMaterialQuestSearchingResultResponse>(SearchQuestByAccessoryMaterialIdMethod, Pack(materialId));

    public UnaryResult<AccessoryCommonInfoResponse> GetCommonInfoAsync(int recipeId) =>
        Call<AccessoryCommonInfoResponse>(GetCommonInfoMethod, Pack(recipeId));

    public UnaryResult<CrafterChangeTopResponse> GetCrafterChangeTopAsync() =>
        Call<CrafterChangeTopResponse>(GetCrafterChangeTopMethod, EmptyBody);

    public UnaryResult<CrafterDetailResponse> GetCrafterDetailAsync() =>
        Call<CrafterDetailResponse>(GetCrafterDetailMethod, EmptyBody);

    public UnaryResult<CrafterResponse> GetCurrentCrafterAsync() =>
        Call<CrafterResponse>(GetCurrentCrafterMethod, EmptyBody);

    public UnaryResult<AccessoryResponse> GetTutorialMixAccessoryBaseAsync() =>
        Call<AccessoryResponse>(GetTutorialMixAccessoryBaseMethod, EmptyBody);

    /// <summary>
    /// Both ids are long, so swapping them would compile and silently exchange the base and the
    /// added accessory. Keep baseId first.
    /// </summary>
    public UnaryResult<AccessoryMixResultResponse> LimitBreakMixAsync(long baseId, long addId) =>
        Call<AccessoryMixResultResponse>(LimitBreakMixMethod, Pack(baseId, addId));

    public UnaryResult<AccessoryLockResultResponse> LockAsync(long id, bool isOn) =>
        Call<AccessoryLockResultResponse>(LockMethod, Pack(id, isOn));

    /// <summary>
    /// Differs from LimitBreakMixAsync in its second value, an array of ids, and in its descriptor;
    /// the two bodies aren't interchangeable.
    /// </summary>
    public UnaryResult<AccessoryMixResultResponse> NormalMixAsync(long baseId, long[] addIds) =>
        Call<AccessoryMixResultResponse>(NormalMixMethod, Pack(baseId, addIds));

    /// <summary>
    /// Unit is a type with one value, so awaiting this call tells only that it completed.
    /// </summary>
    public UnaryResult<Unit> UpdateNextAccessoryDissolutionTutorialStatusAsync() =>
        Call<Unit>(UpdateNextAccessoryDissolutionTutorialStatusMethod, EmptyBody);

    public UnaryResult<Unit> UpdateNextAccessoryTutorialStatusAsync() =>
        Call<Unit>(UpdateNextAccessoryTutorialStatusMethod, EmptyBody);

    public UnaryResult<CrafterTopResponse> GetCrafterTopInfoAsync() =>
        Call<CrafterTopResponse>(GetCrafterTopInfoMethod, EmptyBody);

    /// <summary>
    /// Packs an array and an enum in the interface's order; the reply carries no data.
    /// </summary>
    public UnaryResult<Unit> AddUnlockReadRecipeIdsAsync(int[] recipeIds, AccessoryRecipeUnlockReadTriggerType triggerType) =>
        Call<Unit>(AddUnlockReadRecipeIdsMethod, Pack(recipeIds, triggerType));

    public UnaryResult<AccessoryRemakeListResponse> UnlockAndGetAccessoryRemakeListAsync() =>
        Call<AccessoryRemakeListResponse>(UnlockAndGetAccessoryRemakeListMethod, EmptyBody);

    public UnaryResult<AccessoryRemakeResultResponse> RemakeAsync(long userAccessoryId) =>
        Call<AccessoryRemakeResultResponse>(RemakeMethod, Pack(userAccessoryId));

    /// <summary>
    /// Sends the choice isChange beside the accessory's id, so both outcomes of a remake use this
    /// one remote method.
    /// </summary>
    public UnaryResult<AccessoryRemakeFinishedResponse> RemakeFinishAsync(long userAccessoryId, bool isChange) =>
        Call<AccessoryRemakeFinishedResponse>(RemakeFinishMethod, Pack(userAccessoryId, isChange));

    /// <summary>
    /// Sends no id, yet reads the same result type as RemakeAsync.
    /// </summary>
    public UnaryResult<AccessoryRemakeResultResponse> GetResumeRemakeAsync() =>
        Call<AccessoryRemakeResultResponse>(GetResumeRemakeMethod, EmptyBody);

    /// <summary>
    /// The reply is a bare bool, not a response class.
    /// </summary>
    public UnaryResult<bool> ToggleFavoriteAsync(int recipeId) =>
        Call<bool>(ToggleFavoriteMethod, Pack(recipeId));
}
