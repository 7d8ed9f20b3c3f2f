/*
 * Declares the quest calls that a client can make on the remote service: player progress and
 * tickets, area-map treasures, stamina checks and refills, lobby matching, the event calendar and
 * read marks. IQuestClient implements them by packing the arguments in their declared order and
 * sending them under a name taken from the method. Parameter order and types are therefore part of
 * the wire contract, and a change here must be made in the client and on the server together.
 */
using System.Reactive;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Quest;

namespace Solvane.Service.Api;

public interface IQuest : IRemoteService<IQuest>
{
    [OnlyAsks]
    UnaryResult<UserQuestStatusResponse[]> GetUserQuestStatusesAsync();

    [OnlyAsks]
    UnaryResult<UserQuestTicketResponse[]> GetUserQuestTicketsAsync();

    [OnlyAsks]
    UnaryResult<UserMainQuestAreaMapTreasureResponse[]> GetUserQuestAreaTreasureAllAsync();

    [OnlyAsks]
    UnaryResult<UserMainQuestAreaMapTreasureResponse[]> GetUserQuestAreaTreasureAsync(int worldId, int areaId, QuestDifficulty difficulty);

    UnaryResult<OpenAreaTreasureResponse> OpenQuestAreaTreasureAsync(int worldId, int areaId, int symbolNo, QuestDifficulty difficulty);

    /// <summary>
    /// Unlike the other Get calls this one lacks OnlyAsks, because it also marks what it returns as
    /// seen. Don't use it as a repeatable query.
    /// </summary>
    UnaryResult<MainQuestAreaMapUnseenEffectResponse> GetAllUnseenUnlockedEffectsAndMarkAsSeenAsync(
        int worldId,
        int areaId,
        QuestDifficulty difficulty);

    /// <summary>
    /// Checks without registering a battle, hence OnlyAsks.
    /// CheckApAndRegisterQuestBattleExecutingAsync takes the same first six parameters but not
    /// withGuest.
    /// </summary>
    [OnlyAsks]
    UnaryResult<QuestApStatusResponse> CheckApForLobbyAsync(
        uint hostUid,
        int questId,
        QuestDifficulty difficulty,
        QuestStartType startType,
        int? apBoostEffectValue,
        int? boostItemId,
        bool withGuest);

    /// <summary>
    /// Takes neither host nor quest, so the server must find them by itself, and it answers with an
    /// array where the other two checks give a single status.
    /// </summary>
    UnaryResult<QuestApStatusResponse[]> CheckApAndRegisterQuestBattleExecutingForLobby2Async(bool isTicketFree);

    UnaryResult<QuestApStatusResponse> CheckApAndRegisterQuestBattleExecutingAsync(
        uint hostUid,
        int questId,
        QuestDifficulty difficulty,
        QuestStartType startType,
        int? apBoostEffectValue,
        int? boostItemId);

    UnaryResult<QuestApHealResultResponse> HealApByJewelAsync();

    UnaryResult<QuestApHealResultResponse> HealApByItemAsync(int itemId, int num);

    UnaryResult<Unit> MarkAsSeenAreaMapUnlockAsync(int worldId, int areaId, QuestDifficulty difficulty);

    [OnlyAsks]
    UnaryResult<LobbyRoomResponse[]> GetAutoMatchingAsync(RoleType roleType, int questId, QuestDifficulty difficulty);

    [OnlyAsks]
    UnaryResult<LobbyRoomResponse[]> GetRecommendedMatchingAsync(RoleType roleType);

    [OnlyAsks]
    UnaryResult<LobbyRoomResponse[]> GetFriendMatchingAsync(RoleType roleType, string password);

    [OnlyAsks]
    UnaryResult<EventQuestGroupMasterResponse[]> GetEventQuestsAsync();

    [OnlyAsks]
    UnaryResult<EventQuestUnlockStatusResponse[]> GetEventQuestUnlockStatusesAsync(int questId, QuestDifficulty difficulty);

    [OnlyAsks]
    UnaryResult<EventCalendarResponse[]> GetEventCalendarAsync();

    /// <summary>
    /// The event id goes with a start date, matching EventId and From of EventCalendarResponse;
    /// cancelling takes the same pair.
    /// </summary>
    UnaryResult<EventQuestReservationResultCode> ReserveEventCalendarAsync(int eventId, DateTime fromDate);

    UnaryResult<EventQuestReservationResultCode> CancelEventCalendarAsync(int eventId, DateTime fromDate);

    /// <summary>
    /// AsyncInPath goes with a remote name that keeps the Async suffix, as the client's descriptor
    /// for this call spells it.
    /// </summary>
    [AsyncInPath]
    UnaryResult<Unit> SetDailyEventQuestByTypeAsync(EventQuestType type, int questGroupId);

    [OnlyAsks]
    UnaryResult<BattleQuestPositionsResponse> GetQuestCpuPlayersAsync(int questId, QuestDifficulty difficulty, RoleType currentRole);

    UnaryResult<StoryOrMovieQuestResultResponse> MarkStoryOrMovieAsReadAndUnlockNextsAsync(int questId);

    UnaryResult<StoryOrMovieQuestResultResponse> MarkScenarioAsReadAndUnlockNextsAsync(int questId, bool fromLobby);

    UnaryResult<Unit> MarkMainQuestTriggerArticleReadAsync(int triggerId);

    UnaryResult<Unit> UpdateUserLobbyInvitationTextAsync(int textNo, string text);

    [OnlyAsks]
    UnaryResult<UserMainQuestTriggerArticleResponse[]> GetUserMainQuestTriggerArticleAllAsync();

    [OnlyAsks]
    UnaryResult<MainQuestAreaMapRareMonsterResponse[]> GetMainQuestAreaMapRareMonstersAsync();

    [OnlyAsks]
    UnaryResult<QuorinAssetSourceResponse[]> GetCurrentRareMonsterIconAsync();

    [OnlyAsks]
    UnaryResult<int> GetCountOfFriendPlayingBattleAsync();
}
