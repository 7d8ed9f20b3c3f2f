/*
 * Offers the hub calls that all battle modes share as observables, so that callers need not know
 * the mode's own hub. BattleServiceInvoker passes in the client property, which holds a new hub
 * for each connection and null in between.
 */
using Solvane.ServiceDefinitions.Hubs.Battle;
using Solvane.Share.HubRequests.Battle;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Service;

/// <summary>What the hubs of all modes have.</summary>
public interface IBattleFieldService
{
    IObservable<BattleClientPreparedResponse> PreparedForGameStartAsync();

    IObservable<int[]> GetReserveSkillAsync();

    IObservable<Unit> LogAsync(ClientLogRequest request);

    IObservable<ExecutableSkillStatusResponse> OnCommandSkillPrepared();

    IObservable<BattleSelfParameterResponse> OnSelfParameterUpdated();

    IObservable<string> OnDisconnected();

    IObservable<string> OnError();

    IObservable<TargetChangedResponse> OnTargetChanged();

    IObservable<IBattleFeedResponse> OnBattleFeed();
}

public sealed partial class BattleFieldServiceInvoker(IReadOnlyReactiveProperty<IBattleFieldHub?> client)
    : ServiceInvokerBase<IBattleFieldHub>(client), IBattleFieldService
{
    /// <summary>
    /// A single request with one answer. The hub has a longer name for it.
    /// </summary>
    public IObservable<int[]> GetReserveSkillAsync() => InvokeUnary(static hub => hub.GetReserveMemberSkillIdsAsync());

    /// <summary>
    /// A stream from the server. It listens to the hub's OnBattleFeed2, although the interface
    /// drops the number.
    /// </summary>
    public IObservable<IBattleFeedResponse> OnBattleFeed() => InvokeServerStreaming(static hub => hub.OnBattleFeed2());
}
