/*
 * Takes the player from a battle id to the scene of a training battle. StartBattle hands
 * BattleEntrance two steps: one that joins and builds the scene's arguments, and one that enters.
 * JoinAsync opens a channel to the battle engine's endpoint, creates the field on it and asks the
 * server for the battle. Refusals and timeouts come back as replies, not as errors, and
 * StartBattle turns a failed reply into null arguments.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.TrainingBattle.Scenes;
using Solvane.Share.HubResponses.Battle.Training;

namespace Assets.Scripts.Areas.Battle.Scripts.Training;

/// <summary>The way into a training battle.</summary>
public sealed class TrainingBattleStarter
{
    private static readonly Logger logger = new(nameof(TrainingBattleStarter));

    /// <summary>Gives true when the player stands in the battle's scene, and false when there is no such battle now. The player has been told why.</summary>
    public IObservable<bool> StartBattle(int trainingBattleId) => BattleEntrance
        .StartAsync(
            () => JoinAsync(trainingBattleId).Select(SolvaneSceneArgsBase? (created) =>
            {
                if (!created.IsSuccess)
                {
                    // No arguments means no scene. JoinAsync has already waited for the refusal's
                    // message, so nothing more is shown here.
                    return null;
                }

                // Read only after a success, because it relies on the field that JoinAsync created
                // on the way; the reply is kept on it for the scene.
                var field = TrainingBattleField.Current!;
                field.CreateResult = created;
                return new TrainingBattleSceneArgs(field, null);
            }),
            BattleEntrance.EnterAsync)
        .Do(
            static isStarted => logger.Log($"End Start TrainingBattle With Result:{isStarted}"),
            static error => logger.Error($"TrainingBattleStartError:{error}"));

    /// <summary>Has the server create the battle, and explains a refusal.</summary>
    public IObservable<TrainingBattleFieldCreateResponse> JoinAsync(int trainingBattleId) => BattleEntrance
        .InTime(CreateServiceInvoker().SelectMany(invoker => TrainingBattleField.Create(invoker).ServiceInvoker.TrainingBattleField.CreateBattleFieldAsync(new()
        {
            Uid = ApplicationContext.Current.Uid,
            TrainingBattleId = trainingBattleId,
        })))
        .Catch(static (TimeoutException _) => Observable.Return(new TrainingBattleFieldCreateResponse
        {
            ErrorMessage = new() { Title = Term.Battle.FailToConnectPopupTitle.GetTerm(), Message = Term.Battle.FailToConnectPopupBody.GetTerm() },
        }))
        .SelectMany(static reply => reply.IsSuccess ? Observable.Return(reply) : BattleEntrance.RefusedAsync(reply.ErrorMessage).Select(_ => reply));

    private static IObservable<TrainingBattleServiceInvoker> CreateServiceInvoker() =>
        BattleEngineChannel.GetBattleEngineEndpointAsyncCore().Select(static endPoint => new TrainingBattleServiceInvoker(new BattleEngineChannel(endPoint)));
}
