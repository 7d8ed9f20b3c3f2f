using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Areas.TrainingBattle.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Training;

namespace Assets.Scripts.Areas.Battle.Scripts.Training;

/// <summary>The way into a training battle.</summary>
public sealed class TrainingBattleStarter
{
    private const double ConnectSeconds = 30;

    private static readonly Logger logger = new(nameof(TrainingBattleStarter));

    /// <summary>Gives true when the player stands in the battle's scene, and false when there is no such battle now. The player has been told why.</summary>
    public IObservable<bool> StartBattle(int trainingBattleId) => Observable
        .Defer(() =>
        {
            logger.Log("Begin Start TrainingBattle");
            BattleField.Clear();
            var isAnswered = false;
            return JoinAsync(trainingBattleId).Do(_ => isAnswered = true).Ensure(() =>
            {
                // Whoever is led away before the answer comes leaves no battle behind.
                if (!isAnswered)
                {
                    BattleField.Clear();
                }
            });
        })
        .SelectMany(Enter)
        .Do(
            static isStarted => logger.Log($"End Start TrainingBattle With Result:{isStarted}"),
            static error =>
            {
                BattleField.Clear();
                logger.Error($"TrainingBattleStartError:{error}");
            })
        .WithHubClosed();

    /// <summary>Has the server create the battle, and explains a refusal.</summary>
    public IObservable<TrainingBattleFieldCreateResponse> JoinAsync(int trainingBattleId) => LoadingDisplay.GetDefault(immediately: false)
        .During(() => CreateServiceInvoker().SelectMany(invoker => TrainingBattleField.Create(invoker).ServiceInvoker.TrainingBattleField.CreateBattleFieldAsync(new()
        {
            Uid = ApplicationContext.Current.Uid,
            TrainingBattleId = trainingBattleId,
        })))
        .Timeout(ConnectSeconds)
        .Catch(static (TimeoutException _) => Observable.Return(new TrainingBattleFieldCreateResponse
        {
            ErrorMessage = new() { Title = Term.Battle.FailToConnectPopupTitle.GetTerm(), Message = Term.Battle.FailToConnectPopupBody.GetTerm() },
        }))
        .SelectMany(reply => reply.IsSuccess
            ? Observable.Return(reply)
            : ShowErrorMessage(reply.ErrorMessage).SelectMany(_ => reply.ErrorMessage.RequireReturnToTitle ? NavigateToTitle() : Observable.ReturnUnit()).Select(_ => reply));

    private static IObservable<bool> Enter(TrainingBattleFieldCreateResponse created)
    {
        if (!created.IsSuccess)
        {
            BattleField.Clear();
            return Observable.Return(false);
        }

        var field = TrainingBattleField.Current!;
        field.CreateResult = created;
        return NavigationService.Current.NavigateAsync(new TrainingBattleSceneArgs(field, null), SceneStackOperation.Clear)
            .Select(static _ => true)
            .DefaultIfEmpty(false)
            .Do(static isThere =>
            {
                if (!isThere)
                {
                    BattleField.Clear();
                }
            });
    }

    private static IObservable<TrainingBattleServiceInvoker> CreateServiceInvoker() =>
        BattleEngineChannel.GetBattleEngineEndpointAsyncCore().Select(static endPoint => new TrainingBattleServiceInvoker(new BattleEngineChannel(endPoint)));

    private static IObservable<Unit> ShowErrorMessage(ErrorMessageHubResponse errorMessage)
    {
        BattleField.Clear();
        return NavigationService.Current.ShowMessagePopUpAsync(errorMessage.Title, errorMessage.Message).ToUnit();
    }

    private static IObservable<Unit> NavigateToTitle() => NavigationService.Current.NavigateAsync(new InitialSceneArgs(), SceneStackOperation.Clear);
}
