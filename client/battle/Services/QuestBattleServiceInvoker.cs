/*
 * Gathers the services a quest battle talks to behind one interface, and implements them over a
 * channel. The implementation builds each of its own services on the base's Client at first use,
 * so they follow the same connection.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.ServiceDefinitions.Hubs.Battle.Quest;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

/// <summary>All that a quest battle asks of its server, which for the tutorial is none.</summary>
public interface IQuestBattleServiceInvoker : IDisposable
{
    IQuestBattleFieldService QuestBattleField { get; }

    IEnemyBattleFieldService EnemyBattleField { get; }

    IBattleFieldService BattleField { get; }

    IPlayerOperationService PlayerOperation { get; }

    IContinueService Continue { get; }

    IWaitingForStartService WaitingForStart { get; }

    ISuspendTimerService SuspendTimer { get; }

    IReadOnlyReactiveProperty<bool> IsConnected { get; }

    /// <summary>
    /// Nullable here, so code that works through the interface must allow for an implementation
    /// without a channel.
    /// </summary>
    BattleEngineChannel? Channel { get; }
}

public sealed class QuestBattleServiceInvoker(BattleEngineChannel channel) : BattleServiceInvoker<IQuestBattleFieldHub>(channel), IQuestBattleServiceInvoker
{
    /// <summary>
    /// Only this service also takes the channel, from which ModeServiceInvokerBase reads
    /// IsConnected.
    /// </summary>
    public IQuestBattleFieldService QuestBattleField => field ??= new QuestBattleFieldServiceInvoker(Client, Channel);

    public IEnemyBattleFieldService EnemyBattleField => field ??= new EnemyBattleFieldServiceInvoker(Client);

    public IContinueService Continue => field ??= new ContinueServiceInvoker(Client);

    public IWaitingForStartService WaitingForStart => field ??= new WaitingForStartServiceInvoker(Client);

    public ISuspendTimerService SuspendTimer => field ??= new SuspendTimerServiceInvoker(Client);
}
