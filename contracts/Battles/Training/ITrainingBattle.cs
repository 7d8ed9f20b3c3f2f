/*
 * Declares the remote calls that list the training battle groups or fetch one by id, with the
 * player's progress.
 */
using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.ServiceDefinitions.Api;

public interface ITrainingBattle : IRemoteService<ITrainingBattle>
{
    [OnlyAsks]
    UnaryResult<TrainingBattleGroupResponse[]> GetTrainingBattleGroupListAsync();

    [OnlyAsks]
    UnaryResult<TrainingBattleGroupResponse> GetTrainingBattleGroupAsync(int trainingBattleGroupId);
}
