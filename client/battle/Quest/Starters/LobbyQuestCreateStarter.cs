/*
 * Turns a lobby room's response into one create request for its members and CPU players. JoinAsync
 * first asks for a battle server, and only then builds the request and hands it to CreateAsync.
 * Without a server, the player gets an error that requires a return to the title.
 */
using Solvane.Quorin.Areas.Lobby.Scripts.Room;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubRequests.Battle.Quest;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Lobby;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>The host of a lobby room starts its battle, for all who are in it.</summary>
public sealed class LobbyQuestCreateStarter(LobbyRoomResponse response, LobbyRoomInfo roomInfo) : DialogQuestBattleStarterBase
{
    /// <summary>
    /// The endpoint becomes a deferred inner stream that Concat runs last. DefaultIfEmpty therefore
    /// tests whether an endpoint came, not whether the creation gave a result: a creation that ends
    /// empty doesn't bring up the missing server's message.
    /// </summary>
    protected override IObservable<QuestBattleJoinResult> JoinAsync(LoadingDisplay? display) => BattleEngineChannel.GetBattleEngineEndpointAsyncCore()
        .Select(endPoint => Observable.Defer(() => CreateAsync(endPoint, Request(), display, roomInfo)))
        .OrNothing()
        .DefaultIfEmpty(Observable.Defer(() => RefusedAsync(NoServer(), display)))
        .Concat();

    private static ErrorMessageHubResponse NoServer() =>
        new() { Title = Term.Shared.Error.GetTerm(), Message = Term.Shared.UnkownErrorMessage.GetTerm(), RequireReturnToTitle = true };

    /// <summary>
    /// Only the member whose uid is the host's starts as New, the others as FromLobby.
    /// </summary>
    private QuestBattleCreateRequest Request() => new()
    {
        QuestId = response.QuestId,
        Difficulty = response.Difficulty,
        JoinRequests = Array.ConvertAll(response.Members.Players, member => RequestFor(
            member.Uid, member.RoleType, member.DeckId, member.Uid == response.HostUid ? QuestStartType.New : QuestStartType.FromLobby, member.Position, member.BoostItemId)),
        CpuPlayers = Array.ConvertAll(response.Members.CpuPlayers, static cpu => new QuestBattleCpuPlayerRequest
        {
            CpuPlayerId = cpu.CpuPlayerId,
            Level = cpu.Level,
            RequestPosition = cpu.Position,
            IsFixed = cpu.IsFixed,
            AppearanceDetailId = cpu.AppearanceDetailId,
        }),
        AllowBreakIn = true,
        LobbyRoomId = response.RoomId,
        LobbyName = response.RoomName,
        Password = response.RoomPassword,
        KickedUser = response.KickedUsers,
    };
}
