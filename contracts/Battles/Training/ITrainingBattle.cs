using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.ServiceDefinitions.Api;

public interface ITrainingBattle : IRemoteService<ITrainingBattle>
{
    UnaryResult<TrainingBattleGroupResponse[]> GetTrainingBattleGroupListAsync();

    UnaryResult<TrainingBattleGroupResponse> GetTrainingBattleGroupAsync(int trainingBattleGroupId);
}
