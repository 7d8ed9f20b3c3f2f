using Solvane.Rpc;
using Solvane.Share.HubResponses.Colosseum;
using Solvane.Share.Responses.Colosseum;
using Solvane.Shared.Enums;

namespace Solvane.ServiceDefinitions.Hubs.Lobby.Colosseum;

public interface IColosseumRankingBattleLobby : IRemoteService<IColosseumRankingBattleLobby>, IColosseumLobby
{
    UnaryResult<ColosseumMatchingNotification> CreateBattleAsync(ColosseumPlayerBattleFieldType battleFieldType);

    StreamingResult<ColosseumMatchingNotification> MatchingNotificationAsObservable();

    UnaryResult<ColosseumMatchingNotification> CancelAsync();

    UnaryResult<ColosseumMatchingNotification> MatchingAsync();

    UnaryResult<ColosseumLobbyJoinResponse> JoinRoomAsync(string roomId, ColosseumPlayerBattleFieldType battleFieldType, bool isShadowPlayer);
}
