using System.Reactive;
using Solvane.Share.HubRequests.Battle.Ragnarok;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;
using Solvane.Share.HubResponses.Battle.Ragnarok;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Ragnarok;

public interface IRagnarokBattleFieldHub : IRemoteService<IRagnarokBattleFieldHub>, IBattleFieldHub, IPlayerOperationHub, IEnemyBattleFieldHub
{
    UnaryResult<PlayerResponse> RequestPlayerResponseAsync(int targetId);

    /// <summary>Joins the raid battle field with the given id.</summary>
    UnaryResult<RagnarokBattleJoinResultResponse> JoinAsync(string battleFieldId, RagnarokBattleJoinRequest joinRequest);

    /// <summary>Another player has joined the field.</summary>
    StreamingResult<PlayerResponse> OnOthersJoin();

    /// <summary>The status of the field at the time of joining.</summary>
    [OnlyAsks]
    UnaryResult<RagnarokBattleOnJoinStatusResponse> GetOnJoinStatusAsync();

    /// <summary>The resurrection reservation status of the members.</summary>
    UnaryResult<ResurrectReserveStatusResponse[]> ReloadResurrectReserveStatusAsync();

    /// <summary>Orders the resurrection of the member with the given id.</summary>
    UnaryResult<Unit> ResurrectionCommandAsync(int id);

    /// <summary>The player leaves the raid battle of their own accord.</summary>
    UnaryResult<Unit> AwayRagnarokBattleAsync();

    UnaryResult<Unit> SyncAsync(RagnarokBattleSyncRequest request);

    /// <summary>Reports that the player has used the shout.</summary>
    UnaryResult<Unit> UseShoutAsync();

    /// <summary>Each change of the field's state.</summary>
    StreamingResult<RagnarokBattleFieldState> OnFieldStateChanged();

    /// <summary>One battle frame processed by the server.</summary>
    StreamingResult<RagnarokBattleFrameResponse> OnBattleFrameProcessed();

    /// <summary>The resurrection reservation status of one member has changed.</summary>
    StreamingResult<ResurrectReserveStatusResponse> OnResurrectionReserved();

    /// <summary>Climax heals, one entry per member, in the guild battle's record type.</summary>
    StreamingResult<GuildBattleClimaxResponse[]> OnClimaxHeal();

    StreamingResult<RagnarokBattleSyncRequest> OnWaitingForClientSync();

    /// <summary>Entries of the raid battle feed, in the guild battle's record type.</summary>
    StreamingResult<GuildBattleFeedResponse> OnRagnarokBattleFeed();

    /// <summary>The field moves on to the next wave of enemies.</summary>
    StreamingResult<RagnarokBattleWaveResponse> OnWaveChanged();

    /// <summary>Frames of a debug battle field.</summary>
    StreamingResult<RagnarokBattleFrameResponse> OnDebugBattleFrameProcessed();
}
