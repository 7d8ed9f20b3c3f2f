/*
 * Starts a chosen quest for one player, in another's running battle or in a new one. When breaking
 * in is allowed, JoinAsync asks for matching rooms and tries one of them. An empty list or a
 * refused join leads to JoinCreateQuest, which gets a battle server and hands its request to
 * CreateAsync.
 */
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>Starts the quest that the player has chosen: in somebody's running battle if they allow it and there is one, else in their own.</summary>
public sealed class QuestCreateOrAutoBreakInStarter(
    int questId,
    QuestDifficulty difficulty,
    RoleType roleType,
    int deckId,
    bool allowBreakIn,
    PlayerPosition requestPosition,
    QuestBattleCpuPlayerRequest[] cpuPlayers,
    int? boostItemId) : DialogQuestBattleStarterBase
{
    public int QuestId => questId;

    public QuestDifficulty Difficulty => difficulty;

    /// <summary>
    /// Matters only for a new battle, where CreateAsync then calls CreateDebugFieldAsync.
    /// </summary>
    public BattleFieldDebugOptions? DebugOptions { get; init; }

    /// <summary>
    /// The flag works both ways: it lets the player look for others' battles, and opens their own
    /// battle to others.
    /// </summary>
    protected override IObservable<QuestBattleJoinResult> JoinAsync(LoadingDisplay? display) => allowBreakIn
        ? new SolvaneClient().Quest.GetAutoMatchingAsync(roleType, questId, difficulty)
            .SelectMany(rooms => rooms is { Length: > 0 } ? JoinBreakIn(rooms.SampleOne()!, display) : JoinCreateQuest(display))
        : JoinCreateQuest(display);

    private QuestBattleJoinRequest Request(QuestStartType startType, PlayerPosition position) =>
        RequestFor(ApplicationContext.Current.Uid, roleType, deckId, startType, position, boostItemId);

    /// <summary>
    /// Asks for any position; requestPosition counts only in a new battle. A refusal opens a second
    /// field in place of this one, while an exception isn't caught here and ends in StartQuest's
    /// dialog.
    /// </summary>
    private IObservable<QuestBattleJoinResult> JoinBreakIn(LobbyRoomResponse room, LoadingDisplay? display) =>
        BattleEntrance.InTime(Open(ChannelTo(room.HostingEndPoint)).JoinAsync(room.RoomId, Request(QuestStartType.FromAutoJoining, PlayerPosition.Any)))
            .SelectMany(reply => reply.IsJoinSuccess ? JoinedAsync(reply, requireJoinSync: true) : JoinCreateQuest(display));

    private IObservable<QuestBattleJoinResult> JoinCreateQuest(LoadingDisplay? display)
    {
        var quest = QuestMasterCache.IBattleQuestMasterByQuestIdAndDifficulty[(questId, difficulty)];
        // Waiting needs both conditions: a quest without CanDelayedJoin can be open to others and
        // still not ask for the wait.
        var request = new QuestBattleCreateRequest
        {
            QuestId = questId,
            Difficulty = difficulty,
            JoinRequests = [Request(QuestStartType.New, requestPosition)],
            CpuPlayers = cpuPlayers,
            AllowBreakIn = allowBreakIn,
            RequireWaitingForStart = allowBreakIn && quest.BattleQuestFlags.HasFlag(BattleQuestFlags.CanDelayedJoin),
        };
        return BattleEngineChannel.GetBattleEngineEndpointAsyncCore().SelectMany(endPoint => CreateAsync(endPoint, request, display, debugOptions: DebugOptions));
    }
}
