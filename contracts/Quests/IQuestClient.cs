/*
 * Sends each IQuest call to the server as a gRPC unary call. The public methods share one path:
 * arguments become a body through Pack, or EmptyBody stands in when there are none, and Call sends
 * that body with a static method descriptor and yields the reply as its type argument. The
 * descriptors are typed as raw bytes, so the compiler can't check that a body or reply type fits
 * the remote method. Adding a call takes three matching pieces: the interface method, a descriptor
 * and a forwarding method.
 */
using System.Reactive;
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Enums;
using Solvane.Share.HubResponses.Lobby;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Quest;

namespace Solvane.Service.Api;

/// <summary>
/// The constructor just forwards its arguments to the base class: the invoker carries the calls,
/// and the resolver supplies the MessagePack formatters. The class adds no instance state of its
/// own.
/// </summary>
public class IQuestClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<IQuest>(callInvoker, resolver), IQuest
{
    /// <summary>
    /// Descriptors are built once, when the type is initialised, and shared by all instances. The
    /// string is the remote name, which is the C# method's name without its Async suffix:
    /// GetUserQuestStatusesAsync is reached as GetUserQuestStatuses. Renaming the C# method doesn't
    /// change the string, and changing the string alone breaks the match with the server.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetUserQuestStatusesMethod = UnaryMethod("GetUserQuestStatuses");
    public static readonly Method<byte[], byte[]> GetUserQuestTicketsMethod = UnaryMethod("GetUserQuestTickets");
    public static readonly Method<byte[], byte[]> GetUserQuestAreaTreasureAllMethod = UnaryMethod("GetUserQuestAreaTreasureAll");
    public static readonly Method<byte[], byte[]> GetUserQuestAreaTreasureMethod = UnaryMethod("GetUserQuestAreaTreasure");
    public static readonly Method<byte[], byte[]> OpenQuestAreaTreasureMethod = UnaryMethod("OpenQuestAreaTreasure");
    public static readonly Method<byte[], byte[]> GetAllUnseenUnlockedEffectsAndMarkAsSeenMethod = UnaryMethod("GetAllUnseenUnlockedEffectsAndMarkAsSeen");
    public static readonly Method<byte[], byte[]> CheckApForLobbyMethod = UnaryMethod("CheckApForLobby");
    /// <summary>
    /// The 2 belongs to the remote name and must stay, although no variant without it is declared
    /// here.
    /// </summary>
    public static readonly Method<byte[], byte[]> CheckApAndRegisterQuestBattleExecutingForLobby2Method = UnaryMethod("CheckApAndRegisterQuestBattleExecutingForLobby2");
    public static readonly Method<byte[], byte[]> CheckApAndRegisterQuestBattleExecutingMethod = UnaryMethod("CheckApAndRegisterQuestBattleExecuting");
    public static readonly Method<byte[], byte[]> HealApByJewelMethod = UnaryMethod("HealApByJewel");
    public static readonly Method<byte[], byte[]> HealApByItemMethod = UnaryMethod("HealApByItem");
    public static readonly Method<byte[], byte[]> MarkAsSeenAreaMapUnlockMethod = UnaryMethod("MarkAsSeenAreaMapUnlock");
    public static readonly Method<byte[], byte[]> GetAutoMatchingMethod = UnaryMethod("GetAutoMatching");
    public static readonly Method<byte[], byte[]> GetRecommendedMatchingMethod = UnaryMethod("GetRecommendedMatching");
    public static readonly Method<byte[], byte[]> GetFriendMatchingMethod = UnaryMethod("GetFriendMatching");
    public static readonly Method<byte[], byte[]> GetEventQuestsMethod = UnaryMethod("GetEventQuests");
    public static readonly Method<byte[], byte[]> GetEventQuestUnlockStatusesMethod = UnaryMethod("GetEventQuestUnlockStatuses");
    public static readonly Method<byte[], byte[]> GetEventCalendarMethod = UnaryMethod("GetEventCalendar");
    public static readonly Method<byte[], byte[]> ReserveEventCalendarMethod = UnaryMethod("ReserveEventCalendar");
    public static readonly Method<byte[], byte[]> CancelEventCalendarMethod = UnaryMethod("CancelEventCalendar");
    /// <summary>
    /// The one exception to the naming rule: the string keeps Async, in step with AsyncInPath on
    /// the interface method. Shortening it to look like its neighbours would address a different
    /// remote name.
    /// </summary>
    public static readonly Method<byte[], byte[]> SetDailyEventQuestByTypeAsyncMethod = UnaryMethod("SetDailyEventQuestByTypeAsync");
    public static readonly Method<byte[], byte[]> GetQuestCpuPlayersMethod = UnaryMethod("GetQuestCpuPlayers");
    public static readonly Method<byte[], byte[]> MarkStoryOrMovieAsReadAndUnlockNextsMethod = UnaryMethod("MarkStoryOrMovieAsReadAndUnlockNexts");
    public static readonly Method<byte[], byte[]> MarkScenarioAsReadAndUnlockNextsMethod = UnaryMethod("MarkScenarioAsReadAndUnlockNexts");
    public static readonly Method<byte[], byte[]> MarkMainQuestTriggerArticleReadMethod = UnaryMethod("MarkMainQuestTriggerArticleRead");
    public static readonly Method<byte[], byte[]> UpdateUserLobbyInvitationTextMethod = UnaryMethod("UpdateUserLobbyInvitationText");
    public static readonly Method<byte[], byte[]> GetUserMainQuestTriggerArticleAllMethod = UnaryMethod("GetUserMainQuestTriggerArticleAll");
    public static readonly Method<byte[], byte[]> GetMainQuestAreaMapRareMonstersMethod = UnaryMethod("GetMainQuestAreaMapRareMonsters");
    public static readonly Method<byte[], byte[]> GetCurrentRareMonsterIconMethod = UnaryMethod("GetCurrentRareMonsterIcon");
    public static readonly Method<byte[], byte[]> GetCountOfFriendPlayingBattleMethod = UnaryMethod("GetCountOfFriendPlayingBattle");

    /// <summary>
    /// With no arguments there is nothing to pack, so the shared EmptyBody is sent. The other
    /// parameterless calls do the same.
    /// </summary>
    public UnaryResult<UserQuestStatusResponse[]> GetUserQuestStatusesAsync() =>
        Call<UserQuestStatusResponse[]>(GetUserQuestStatusesMethod, EmptyBody);

    public UnaryResult<UserQuestTicketResponse[]> GetUserQuestTicketsAsync() =>
        Call<UserQuestTicketResponse[]>(GetUserQuestTicketsMethod, EmptyBody);

    public UnaryResult<UserMainQuestAreaMapTreasureResponse[]> GetUserQuestAreaTreasureAllAsync() =>
        Call<UserMainQuestAreaMapTreasureResponse[]>(GetUserQuestAreaTreasureAllMethod, EmptyBody);

    /// <summary>
    /// Pack receives the values by position, without names. Swapping worldId and areaId would still
    /// compile, since both are int, but would ask about the wrong area.
    /// </summary>
    public UnaryResult<UserMainQuestAreaMapTreasureResponse[]> GetUserQuestAreaTreasureAsync(int worldId, int areaId, QuestDifficulty difficulty) =>
        Call<UserMainQuestAreaMapTreasureResponse[]>(GetUserQuestAreaTreasureMethod, Pack(worldId, areaId, difficulty));

    /// <summary>
    /// symbolNo comes third, before difficulty, so this body isn't the previous one with a value
    /// added at the end. World 1, area 2, symbol 5 is packed as 1, 2, 5, then the difficulty.
    /// </summary>
    public UnaryResult<OpenAreaTreasureResponse> OpenQuestAreaTreasureAsync(int worldId, int areaId, int symbolNo, QuestDifficulty difficulty) =>
        Call<OpenAreaTreasureResponse>(OpenQuestAreaTreasureMethod, Pack(worldId, areaId, symbolNo, difficulty));

    /// <summary>
    /// The body has the same three values as GetUserQuestAreaTreasureAsync, but this call changes
    /// server state by marking the effects as seen, so repeating it after a failure isn't the same
    /// as repeating a plain query.
    /// </summary>
    public UnaryResult<MainQuestAreaMapUnseenEffectResponse> GetAllUnseenUnlockedEffectsAndMarkAsSeenAsync(
        int worldId,
        int areaId,
        QuestDifficulty difficulty) =>
        Call<MainQuestAreaMapUnseenEffectResponse>(GetAllUnseenUnlockedEffectsAndMarkAsSeenMethod, Pack(worldId, areaId, difficulty));

    /// <summary>
    /// Both nullable values are passed to Pack even when null, which keeps withGuest in seventh
    /// place. Leaving out a null would shift the values after it.
    /// </summary>
    public UnaryResult<QuestApStatusResponse> CheckApForLobbyAsync(
        uint hostUid,
        int questId,
        QuestDifficulty difficulty,
        QuestStartType startType,
        int? apBoostEffectValue,
        int? boostItemId,
        bool withGuest) =>
        Call<QuestApStatusResponse>(CheckApForLobbyMethod, Pack(hostUid, questId, difficulty, startType, apBoostEffectValue, boostItemId, withGuest));

    /// <summary>
    /// A single argument still goes through Pack rather than being serialized on its own, and the
    /// reply is an array of statuses.
    /// </summary>
    public UnaryResult<QuestApStatusResponse[]> CheckApAndRegisterQuestBattleExecutingForLobby2Async(bool isTicketFree) =>
        Call<QuestApStatusResponse[]>(CheckApAndRegisterQuestBattleExecutingForLobby2Method, Pack(isTicketFree));

    /// <summary>
    /// Packs six values in the same order as CheckApForLobbyAsync, without withGuest. The two
    /// bodies differ in length, so their descriptors can't be exchanged.
    /// </summary>
    public UnaryResult<QuestApStatusResponse> CheckApAndRegisterQuestBattleExecutingAsync(
        uint hostUid,
        int questId,
        QuestDifficulty difficulty,
        QuestStartType startType,
        int? apBoostEffectValue,
        int? boostItemId) =>
        Call<QuestApStatusResponse>(CheckApAndRegisterQuestBattleExecutingMethod, Pack(hostUid, questId, difficulty, startType, apBoostEffectValue, boostItemId));

    public UnaryResult<QuestApHealResultResponse> HealApByJewelAsync() =>
        Call<QuestApHealResultResponse>(HealApByJewelMethod, EmptyBody);

    /// <summary>
    /// itemId and num are both int, so the compiler won't notice if they are swapped; the item id
    /// goes first.
    /// </summary>
    public UnaryResult<QuestApHealResultResponse> HealApByItemAsync(int itemId, int num) =>
        Call<QuestApHealResultResponse>(HealApByItemMethod, Pack(itemId, num));

    /// <summary>
    /// Unit is the reply type for calls with no data to return: awaiting the result tells the
    /// caller that the call completed, and nothing more.
    /// </summary>
    public UnaryResult<Unit> MarkAsSeenAreaMapUnlockAsync(int worldId, int areaId, QuestDifficulty difficulty) =>
        Call<Unit>(MarkAsSeenAreaMapUnlockMethod, Pack(worldId, areaId, difficulty));

    /// <summary>
    /// The role leads here and in the other two matching calls, whereas GetQuestCpuPlayersAsync
    /// packs it last.
    /// </summary>
    public UnaryResult<LobbyRoomResponse[]> GetAutoMatchingAsync(RoleType roleType, int questId, QuestDifficulty difficulty) =>
        Call<LobbyRoomResponse[]>(GetAutoMatchingMethod, Pack(roleType, questId, difficulty));

    public UnaryResult<LobbyRoomResponse[]> GetRecommendedMatchingAsync(RoleType roleType) =>
        Call<LobbyRoomResponse[]>(GetRecommendedMatchingMethod, Pack(roleType));

    public UnaryResult<LobbyRoomResponse[]> GetFriendMatchingAsync(RoleType roleType, string password) =>
        Call<LobbyRoomResponse[]>(GetFriendMatchingMethod, Pack(roleType, password));

    public UnaryResult<EventQuestGroupMasterResponse[]> GetEventQuestsAsync() =>
        Call<EventQuestGroupMasterResponse[]>(GetEventQuestsMethod, EmptyBody);

    public UnaryResult<EventQuestUnlockStatusResponse[]> GetEventQuestUnlockStatusesAsync(int questId, QuestDifficulty difficulty) =>
        Call<EventQuestUnlockStatusResponse[]>(GetEventQuestUnlockStatusesMethod, Pack(questId, difficulty));

    public UnaryResult<EventCalendarResponse[]> GetEventCalendarAsync() =>
        Call<EventCalendarResponse[]>(GetEventCalendarMethod, EmptyBody);

    /// <summary>
    /// The start date is packed as given, with no conversion here, so the caller should pass the
    /// From value of the calendar entry unchanged. CancelEventCalendarAsync builds an identical
    /// body, and only the descriptor tells the two apart.
    /// </summary>
    public UnaryResult<EventQuestReservationResultCode> ReserveEventCalendarAsync(int eventId, DateTime fromDate) =>
        Call<EventQuestReservationResultCode>(ReserveEventCalendarMethod, Pack(eventId, fromDate));

    public UnaryResult<EventQuestReservationResultCode> CancelEventCalendarAsync(int eventId, DateTime fromDate) =>
        Call<EventQuestReservationResultCode>(CancelEventCalendarMethod, Pack(eventId, fromDate));

    /// <summary>
    /// The event type comes before the group id, and the descriptor is the one whose remote name
    /// ends in Async.
    /// </summary>
    public UnaryResult<Unit> SetDailyEventQuestByTypeAsync(EventQuestType type, int questGroupId) =>
        Call<Unit>(SetDailyEventQuestByTypeAsyncMethod, Pack(type, questGroupId));

    public UnaryResult<BattleQuestPositionsResponse> GetQuestCpuPlayersAsync(int questId, QuestDifficulty difficulty, RoleType currentRole) =>
        Call<BattleQuestPositionsResponse>(GetQuestCpuPlayersMethod, Pack(questId, difficulty, currentRole));

    /// <summary>
    /// Shares its reply type with MarkScenarioAsReadAndUnlockNextsAsync, which packs fromLobby as a
    /// second value. The reply reports the outcome of the unlocking, so it shouldn't be dropped
    /// like a Unit.
    /// </summary>
    public UnaryResult<StoryOrMovieQuestResultResponse> MarkStoryOrMovieAsReadAndUnlockNextsAsync(int questId) =>
        Call<StoryOrMovieQuestResultResponse>(MarkStoryOrMovieAsReadAndUnlockNextsMethod, Pack(questId));

    public UnaryResult<StoryOrMovieQuestResultResponse> MarkScenarioAsReadAndUnlockNextsAsync(int questId, bool fromLobby) =>
        Call<StoryOrMovieQuestResultResponse>(MarkScenarioAsReadAndUnlockNextsMethod, Pack(questId, fromLobby));

    public UnaryResult<Unit> MarkMainQuestTriggerArticleReadAsync(int triggerId) =>
        Call<Unit>(MarkMainQuestTriggerArticleReadMethod, Pack(triggerId));

    /// <summary>
    /// textNo is packed ahead of the text. Neither its range nor the text's length is checked here,
    /// so a rejection can come only from the server.
    /// </summary>
    public UnaryResult<Unit> UpdateUserLobbyInvitationTextAsync(int textNo, string text) =>
        Call<Unit>(UpdateUserLobbyInvitationTextMethod, Pack(textNo, text));

    public UnaryResult<UserMainQuestTriggerArticleResponse[]> GetUserMainQuestTriggerArticleAllAsync() =>
        Call<UserMainQuestTriggerArticleResponse[]>(GetUserMainQuestTriggerArticleAllMethod, EmptyBody);

    public UnaryResult<MainQuestAreaMapRareMonsterResponse[]> GetMainQuestAreaMapRareMonstersAsync() =>
        Call<MainQuestAreaMapRareMonsterResponse[]>(GetMainQuestAreaMapRareMonstersMethod, EmptyBody);

    public UnaryResult<QuorinAssetSourceResponse[]> GetCurrentRareMonsterIconAsync() =>
        Call<QuorinAssetSourceResponse[]>(GetCurrentRareMonsterIconMethod, EmptyBody);

    /// <summary>
    /// The reply is a bare int, read directly through Call without a response class around it.
    /// </summary>
    public UnaryResult<int> GetCountOfFriendPlayingBattleAsync() =>
        Call<int>(GetCountOfFriendPlayingBattleMethod, EmptyBody);
}
