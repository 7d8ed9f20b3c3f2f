using System.Reactive;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.ServiceDefinitions.Hubs.Battle;

public interface IBattleFieldHub
{
    UnaryResult<BattleClientPreparedResponse> PreparedForGameStartAsync();

    /// <summary>The member skill ids that the server holds in the player's reserve queue.</summary>
    [OnlyAsks]
    UnaryResult<int[]> GetReserveMemberSkillIdsAsync();

    UnaryResult<Unit> LogAsync(ClientLogRequest request);

    /// <summary>Command skills of the player that have become ready to execute.</summary>
    StreamingResult<ExecutableSkillStatusResponse> OnCommandSkillPrepared();

    /// <summary>Updates of the local player's own parameters.</summary>
    StreamingResult<BattleSelfParameterResponse> OnSelfParameterUpdated();

    /// <summary>The server has disconnected the player from the field.</summary>
    StreamingResult<string> OnDisconnected();

    /// <summary>Error messages of the battle server for this player.</summary>
    StreamingResult<string> OnError();

    /// <summary>Changes of the chosen targets.</summary>
    StreamingResult<TargetChangedResponse> OnTargetChanged();

    /// <summary>Entries of the battle feed.</summary>
    StreamingResult<IBattleFeedResponse> OnBattleFeed2();
}
