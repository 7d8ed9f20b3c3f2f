using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>The way into a battle of any mode: joins it on its server, then leads to its scene in place of all others.</summary>
public static class BattleEntrance
{
    public static readonly TimeSpan ConnectTimeout = TimeSpan.FromSeconds(30);

    private static INavigationService Navigation => NavigationService.Current;

    /// <summary>Gives true when the battle's scene is coming. After anything else no field is left running.</summary>
    /// <param name="join">Opens a field, and gives the way to its scene if the server has let the player in.</param>
    /// <param name="enter">Takes that way, which may unload the screen that asked.</param>
    public static IObservable<bool> StartAsync(Func<IObservable<SolvaneSceneArgsBase?>> join, Func<SolvaneSceneArgsBase, IObservable<bool>> enter) => Observable
        .Defer(() =>
        {
            BattleField.Clear();
            return join().EnsureIfEmpty(BattleField.Clear);
        })
        .SelectMany(scene => scene is null ? Observable.Return(false) : enter(scene))
        .Do(
            static isComing =>
            {
                if (!isComing)
                {
                    BattleField.Clear();
                }
            },
            static _ => BattleField.Clear())
        .WithHubClosed();

    /// <summary>Enters a scene whose way unloads all others first, and that nobody can be led away from.</summary>
    public static IObservable<bool> EnterAloneAsync(SolvaneSceneArgsBase scene) => scene.LoadingDisplay!.Show()
        .SelectMany(_ => Navigation.ForceNavigateWithUnloadSelfAsync(new EmptySceneArgs { ActualSceneArgs = scene, UnloadAllScene = true }))
        .Select(static _ => true);

    public static IObservable<bool> EnterAsync(SolvaneSceneArgsBase scene) =>
        Navigation.NavigateAsync(scene, SceneStackOperation.Clear).Select(static _ => true).DefaultIfEmpty(false);

    /// <summary>Waits for an answer of the battle's server, but not for ever. The player sees that the game is busy.</summary>
    public static IObservable<T> InTime<T>(IObservable<T> call) => LoadingDisplay.GetDefault(immediately: false).During(() => call).Timeout(ConnectTimeout.TotalSeconds);

    /// <summary>Gives the battle up and tells why, by default in the server's words.</summary>
    /// <param name="display">Is hidden before.</param>
    public static IObservable<Unit> RefusedAsync(ErrorMessageHubResponse message, LoadingDisplay? display = null, Func<IObservable<Unit>>? show = null)
    {
        // A connection that is lost while they read would lead them out of a battle that they aren't in.
        BattleField.Clear();
        return (display?.Hide() ?? Observable.ReturnUnit())
            .SelectMany(_ => show?.Invoke() ?? Navigation.OverlapMessagePopUpAsync(message.Title, message.Message, feedbackType: null, ignoreIfRepeatedly: false).ToUnit())
            .SelectMany(_ => message.RequireReturnToTitle ? Navigation.NavigateAsync(new InitialSceneArgs(), SceneStackOperation.Clear) : Observable.ReturnUnit());
    }
}
