using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum;

/// <summary>The way from a join to a colosseum battle's scene, in place of all others.</summary>
internal static class ColosseumBattleEntrance
{
    private const double ConnectSeconds = 30;

    public static IObservable<T> InTime<T>(IObservable<T> call) => call.Timeout(ConnectSeconds);

    /// <summary>Gives true when the battle's scene is coming. After anything else no field is left running.</summary>
    /// <param name="join">Opens a field, and gives the way to its scene if the server has let the player in.</param>
    public static IObservable<bool> StartAsync(Func<IObservable<SolvaneSceneArgsBase?>> join) => Observable
        .Defer(() =>
        {
            BattleField.Clear();
            return join();
        })
        .SelectMany(static scene => scene is null
            ? Observable.Return(false).Do(static _ => BattleField.Clear())
            : scene.LoadingDisplay!.Show()
                .Do(_ => NavigationService.Current.ForceNavigateWithUnloadSelfAsync(new EmptySceneArgs { ActualSceneArgs = scene, UnloadAllScene = true }).Subscribe())
                .Select(static _ => true))
        .Do(static _ => { }, static _ => BattleField.Clear());

    /// <summary>Gives the battle up, and tells why there is none.</summary>
    public static IObservable<Unit> ShowErrorMessage(ErrorMessageHubResponse errorMessage)
    {
        BattleField.Clear();
        return NavigationService.Current.ShowMessagePopUpAsync(errorMessage.Title, errorMessage.Message)
            .SelectMany(_ => errorMessage.RequireReturnToTitle
                ? NavigationService.Current.ForceNavigateAsync(new Areas.Title.Scenes.TitleWithMenuSceneArgs())
                : Observable.ReturnUnit());
    }
}
