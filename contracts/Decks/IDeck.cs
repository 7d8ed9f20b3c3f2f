using System.Reactive;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Deck;

namespace Solvane.Service.Api;

public interface IDeck : IRemoteService<IDeck>
{
    UnaryResult<DeckResponse> ChangeAccessoryAsync(
        RoleType roleType,
        int deckId,
        AccessoryCategory accessoryCategory1,
        int position1,
        AccessoryCategory accessoryCategory2,
        int position2);

    UnaryResult<DeckResponse> CopyDeckAsync(RoleType roleType, int deckId, int fromDeckId);

    UnaryResult<DeckResponse> EditCharacterAsync(RoleType roleType, int deckId, int position, int characterGroupId);

    UnaryResult<DeckResponse> EditCharactersAsync(RoleType roleType, int deckId, string[] posAndcharaGroupIds);

    UnaryResult<DeckResponse> EditJobAsync(RoleType roleType, int deckId, int jobId);

    UnaryResult<DeckResponse> EditNameAsync(RoleType roleType, int deckId, string name);

    UnaryResult<DeckResponse> EditRecommendAsync(RoleType roleType, int deckId, StatusCategory statusCategory, Elements element);

    UnaryResult<DeckResponse> EditRecommendAccessoryAsync(
        RoleType roleType,
        int deckId,
        DeckAccessoryPriorityCategory category,
        bool ignoreUnusedSSR,
        bool ignoreUnusedSR);

    UnaryResult<DeckResponse> ExchangeCharacterAsync(RoleType roleType, int deckId, int position1, int position2);

    [OnlyAsks]
    UnaryResult<DeckListResponse> GetAllDataAsync();

    UnaryResult<DeckResponse> RemoveAccessoryAsync(RoleType roleType, int deckId, AccessoryCategory accessoryCategory, int position);

    UnaryResult<DeckResponse> RemoveAccessoryAllAsync(RoleType roleType, int deckId);

    UnaryResult<DeckResponse[]> RemoveAccessoryByAllDeckAsync(long userAccessoryId);

    UnaryResult<DeckResponse> RemoveCharacterAsync(RoleType roleType, int deckId, int position);

    UnaryResult<DeckResponse> SetAccessoryAsync(
        RoleType roleType,
        int deckId,
        AccessoryCategory accessoryCategory,
        int position,
        long newUserAccessoryId);

    UnaryResult<DeckResponse> ShiftAccessoryAsync(
        RoleType roleType,
        int deckId,
        AccessoryCategory accessoryCategory1,
        int position1,
        AccessoryCategory accessoryCategory2,
        int position2);

    UnaryResult<DeckAccessorySlotUnlockResultResponse> UnlockAccessorySlotAsync(AccessoryCategory accessoryCategory, int position);

    UnaryResult<Unit> CheckDeckAchieveStatusMissionAsync();
}
