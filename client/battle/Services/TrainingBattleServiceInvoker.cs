/*
 * Hands out the services of a training battle, each built on the shared Client at its first use
 * and kept.
 */
using Assets.Scripts.Areas.Battle.Scripts.Service;
using Solvane.Quorin.Areas.Battle.Scripts.Service;
using Solvane.ServiceDefinitions.Hubs.Battle.Training;

namespace Assets.Scripts.Areas.Battle.Scripts.Training;

public sealed class TrainingBattleServiceInvoker(BattleEngineChannel channel) : BattleServiceInvoker<ITrainingBattleFieldHub>(channel)
{
    public ITrainingBattleFieldService TrainingBattleField => field ??= new TrainingBattleFieldServiceInvoker(Client, Channel);

    public IEnemyBattleFieldService EnemyBattleField => field ??= new EnemyBattleFieldServiceInvoker(Client);

    /// <summary>
    /// The same object as TrainingBattleField; TrainingBattleField.InitializeCore passes it to
    /// UseSpecialSkillSync.
    /// </summary>
    public ISpecialSkillSyncService SpecialSkillSync => TrainingBattleField;
}
