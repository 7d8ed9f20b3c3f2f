using System.Reactive;
using Solvane.Share.HubRequests.Battle.Guild;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Guild;

namespace Solvane.ServiceDefinitions.Hubs.Battle.Guild;

public interface IGuildBattleFieldHub : IRemoteService<IGuildBattleFieldHub>, IBattleFieldHub, IPlayerOperationHub
{
    UnaryResult<PlayerResponse> RequestPlayerResponseAsync(int targetId);

    /// <summary>Joins the guild battle field with the given id.</summary>
    UnaryResult<GuildBattleJoinResultResponse> JoinAsync(string battleFieldId, GuildBattleJoinRequest joinRequest);

    /// <summary>Another player has joined the field.</summary>
    StreamingResult<PlayerResponse> OnOthersJoin();

    /// <summary>The status of the field at the time of joining.</summary>
    [OnlyAsks]
    UnaryResult<GuildBattleOnJoinStatusResponse> GetOnJoinStatusAsync();

    /// <summary>The resurrection reservation status of the members.</summary>
    UnaryResult<ResurrectReserveStatusResponse[]> ReloadResurrectReserveStatusAsync();

    /// <summary>Orders the resurrection of the member with the given id.</summary>
    UnaryResult<Unit> ResurrectionCommandAsync(int id);

    /// <summary>The player leaves the guild battle of their own accord.</summary>
    UnaryResult<Unit> AwayGuildBattleAsync();

    UnaryResult<Unit> SyncAsync(GuildBattleSyncRequest request);

    /// <summary>Reports that the player has used the shout.</summary>
    UnaryResult<Unit> UseShoutAsync();

    /// <summary>Each change of the field's state.</summary>
    StreamingResult<GuildBattleFieldState> OnFieldStateChanged();

    /// <summary>One battle frame processed by the server.</summary>
    StreamingResult<GuildBattleFrameResponse> OnBattleFrameProcessed();

    /// <summary>The resurrection reservation status of one member has changed.</summary>
    StreamingResult<ResurrectReserveStatusResponse> OnResurrectionReserved();

    /// <summary>Climax heals, one entry per member.</summary>
    StreamingResult<GuildBattleClimaxResponse[]> OnClimaxHeal();

    StreamingResult<GuildBattleSyncRequest> OnWaitingForClientSync();

    /// <summary>Entries of the guild battle feed.</summary>
    StreamingResult<GuildBattleFeedResponse> OnGuildBattleFeed();

    /// <summary>A boost of the special-skill rate.</summary>
    StreamingResult<GuildBattleSpSkillRateBoostResponse> OnSpSkillRateBoost();

    /// <summary>Frames of a debug battle field.</summary>
    StreamingResult<GuildBattleFrameResponse> OnDebugBattleFrameProcessed();
}
