using Solvane.Share.HubResponses.Colosseum;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

[AsyncInPath]
public interface IColosseumRankingBattleLobby : IRemoteService<IColosseumRankingBattleLobby>, IColosseumLobby
{
    UnaryResult<ColosseumMatchingNotification> CreateBattleAsync(ColosseumPlayerBattleFieldType battleFieldType);

    StreamingResult<ColosseumMatchingNotification> MatchingNotificationAsObservable();

    UnaryResult<ColosseumMatchingNotification> CancelAsync();

    [AsyncInPath(false)]
    UnaryResult<ColosseumMatchingNotification> MatchingAsync();

    UnaryResult<ColosseumLobbyJoinResponse> JoinRoomAsync(string roomId, ColosseumPlayerBattleFieldType battleFieldType, bool isShadowPlayer);
}
