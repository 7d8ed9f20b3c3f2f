/*
 * Passes each training battle query to the hall together with the session's player, so the answers
 * depend on who asks; a single group may be null.
 */
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Responses.TrainingBattle;

namespace Solvane.Server;

internal sealed class TrainingLists(Session session, TrainingHall hall) : IAnswers<ITrainingBattle>
{
    public TrainingBattleGroupResponse[] GetTrainingBattleGroupListAsync() => hall.GroupsFor(session.Player);

    public TrainingBattleGroupResponse? GetTrainingBattleGroupAsync(int trainingBattleGroupId) => hall.FindGroup(session.Player, trainingBattleGroupId);
}
