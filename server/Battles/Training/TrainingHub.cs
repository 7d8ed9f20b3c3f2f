using Solvane.ServiceDefinitions.Hubs.Battle.Training;
using Solvane.Share.HubRequests.Battle.Training;
using Solvane.Share.HubResponses.Battle.Training;

namespace Solvane.Server.Battles;

internal sealed partial class TrainingHub(Session session, BattleConnections connections, TrainingBattles battles, Calendar calendar)
    : FieldHub<TrainingField>(session, connections), IAnswers<ITrainingBattleFieldHub>
{
    /// <summary>The battle belongs to the caller, whatever the request says.</summary>
    public TrainingBattleFieldCreateResponse CreateBattleFieldAsync(TrainingBattleCreateRequest request)
    {
        if (battles.Open(Player, request.TrainingBattleId) is not { } field)
        {
            return new() { ErrorMessage = new() { Title = "無法開始訓練", Message = "找不到這場訓練戰鬥。" } };
        }

        field.Connect(field.Seat, Connection);
        return new() { IsSuccess = true, BattleFieldId = field.Id, JoinResponse = field.Snapshot(calendar.Now) };
    }

    public void SyncAsync(TrainingBattleSyncRequest request) => Command((field, seat) => field.Answer(seat, (int)request.SyncType, request.SyncId));

    public void RetireAsync() => Command(static (field, _) => field.Retire());

    public void TrainingBattleStartAsync() => Command(static (field, _) => field.Start());
}
