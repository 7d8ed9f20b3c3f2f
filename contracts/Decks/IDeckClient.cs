using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Deck;

namespace Solvane.Service.Api;

public class IDeckClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IDeck>(callInvoker, resolver), IDeck
{
    public static readonly Method<byte[], byte[]> ChangeAccessoryMethod = UnaryMethod("ChangeAccessory");
    public static readonly Method<byte[], byte[]> CopyDeckMethod = UnaryMethod("CopyDeck");
    public static readonly Method<byte[], byte[]> EditCharacterMethod = UnaryMethod("EditCharacter");
    public static readonly Method<byte[], byte[]> EditCharactersMethod = UnaryMethod("EditCharacters");
    public static readonly Method<byte[], byte[]> EditJobMethod = UnaryMethod("EditJob");
    public static readonly Method<byte[], byte[]> EditNameMethod = UnaryMethod("EditName");
    public static readonly Method<byte[], byte[]> EditRecommendMethod = UnaryMethod("EditRecommend");
    public static readonly Method<byte[], byte[]> EditRecommendAccessoryMethod = UnaryMethod("EditRecommendAccessory");
    public static readonly Method<byte[], byte[]> ExchangeCharacterMethod = UnaryMethod("ExchangeCharacter");
    public static readonly Method<byte[], byte[]> GetAllDataMethod = UnaryMethod("GetAllData");
    public static readonly Method<byte[], byte[]> RemoveAccessoryMethod = UnaryMethod("RemoveAccessory");
    public static readonly Method<byte[], byte[]> RemoveAccessoryAllMethod = UnaryMethod("RemoveAccessoryAll");
    public static readonly Method<byte[], byte[]> RemoveAccessoryByAllDeckMethod = UnaryMethod("RemoveAccessoryByAllDeck");
    public static readonly Method<byte[], byte[]> RemoveCharacterMethod = UnaryMethod("RemoveCharacter");
    public static readonly Method<byte[], byte[]> SetAccessoryMethod = UnaryMethod("SetAccessory");
    public static readonly Method<byte[], byte[]> ShiftAccessoryMethod = UnaryMethod("ShiftAccessory");
    public static readonly Method<byte[], byte[]> UnlockAccessorySlotMethod = UnaryMethod("UnlockAccessorySlot");
    public static readonly Method<byte[], byte[]> CheckDeckAchieveStatusMissionMethod = UnaryMethod("CheckDeckAchieveStatusMission");

    public UnaryResult<DeckResponse> ChangeAccessoryAsync(
        RoleType roleType,
        int deckId,
        AccessoryCategory accessoryCategory1,
        int position1,
        AccessoryCategory accessoryCategory2,
        int position2) =>
        Call<DeckResponse>(ChangeAccessoryMethod, Pack(roleType, deckId, accessoryCategory1, position1, accessoryCategory2, position2));

    public UnaryResult<DeckResponse> CopyDeckAsync(RoleType roleType, int deckId, int fromDeckId) =>
        Call<DeckResponse>(CopyDeckMethod, Pack(roleType, deckId, fromDeckId));

    public UnaryResult<DeckResponse> EditCharacterAsync(RoleType roleType, int deckId, int position, int characterGroupId) =>
        Call<DeckResponse>(EditCharacterMethod, Pack(roleType, deckId, position, characterGroupId));

    public UnaryResult<DeckResponse> EditCharactersAsync(RoleType roleType, int deckId, string[] posAndcharaGroupIds) =>
        Call<DeckResponse>(EditCharactersMethod, Pack(roleType, deckId, posAndcharaGroupIds));

    public UnaryResult<DeckResponse> EditJobAsync(RoleType roleType, int deckId, int jobId) =>
        Call<DeckResponse>(EditJobMethod, Pack(roleType, deckId, jobId));

    public UnaryResult<DeckResponse> EditNameAsync(RoleType roleType, int deckId, string name) =>
        Call<DeckResponse>(EditNameMethod, Pack(roleType, deckId, name));

    public UnaryResult<DeckResponse> EditRecommendAsync(RoleType roleType, int deckId, StatusCategory statusCategory, Elements element) =>
        Call<DeckResponse>(EditRecommendMethod, Pack(roleType, deckId, statusCategory, element));

    public UnaryResult<DeckResponse> EditRecommendAccessoryAsync(
        RoleType roleType,
        int deckId,
        DeckAccessoryPriorityCategory category,
        bool ignoreUnusedSSR,
        bool ignoreUnusedSR) =>
        Call<DeckResponse>(EditRecommendAccessoryMethod, Pack(roleType, deckId, category, ignoreUnusedSSR, ignoreUnusedSR));

    public UnaryResult<DeckResponse> ExchangeCharacterAsync(RoleType roleType, int deckId, int position1, int position2) =>
        Call<DeckResponse>(ExchangeCharacterMethod, Pack(roleType, deckId, position1, position2));

    public UnaryResult<DeckListResponse> GetAllDataAsync() =>
        Call<DeckListResponse>(GetAllDataMethod, EmptyBody);

    public UnaryResult<DeckResponse> RemoveAccessoryAsync(RoleType roleType, int deckId, AccessoryCategory accessoryCategory, int position) =>
        Call<DeckResponse>(RemoveAccessoryMethod, Pack(roleType, deckId, accessoryCategory, position));

    public UnaryResult<DeckResponse> RemoveAccessoryAllAsync(RoleType roleType, int deckId) =>
        Call<DeckResponse>(RemoveAccessoryAllMethod, Pack(roleType, deckId));

    public UnaryResult<DeckResponse[]> RemoveAccessoryByAllDeckAsync(long userAccessoryId) =>
        Call<DeckResponse[]>(RemoveAccessoryByAllDeckMethod, Pack(userAccessoryId));

    public UnaryResult<DeckResponse> RemoveCharacterAsync(RoleType roleType, int deckId, int position) =>
        Call<DeckResponse>(RemoveCharacterMethod, Pack(roleType, deckId, position));

    public UnaryResult<DeckResponse> SetAccessoryAsync(
        RoleType roleType,
        int deckId,
        AccessoryCategory accessoryCategory,
        int position,
        long newUserAccessoryId) =>
        Call<DeckResponse>(SetAccessoryMethod, Pack(roleType, deckId, accessoryCategory, position, newUserAccessoryId));

    public UnaryResult<DeckResponse> ShiftAccessoryAsync(
        RoleType roleType,
        int deckId,
        AccessoryCategory accessoryCategory1,
        int position1,
        AccessoryCategory accessoryCategory2,
        int position2) =>
        Call<DeckResponse>(ShiftAccessoryMethod, Pack(roleType, deckId, accessoryCategory1, position1, accessoryCategory2, position2));

    public UnaryResult<DeckAccessorySlotUnlockResultResponse> UnlockAccessorySlotAsync(AccessoryCategory accessoryCategory, int position) =>
        Call<DeckAccessorySlotUnlockResultResponse>(UnlockAccessorySlotMethod, Pack(accessoryCategory, position));

    public UnaryResult<Unit> CheckDeckAchieveStatusMissionAsync() =>
        Call<Unit>(CheckDeckAchieveStatusMissionMethod, EmptyBody);
}
