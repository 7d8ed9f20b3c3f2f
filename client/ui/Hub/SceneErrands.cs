using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Camp.Scenes;

public static class SceneErrands
{
    /// <summary>Does what a screen does by itself once it has come to rest. The screen and the hub's bars take no taps meanwhile.</summary>
    /// <returns>Ends the wait. What has begun goes on, since it may lead past other screens.</returns>
    public static IDisposable WhenFree(this SolvaneSceneBase scene, IReactiveProperty<bool> canUserInput, Func<IObservable<Unit>> errand) => Observable
        .EveryUpdate()
        .Where(_ => canUserInput.Value && NavigationService.Current.CurrentScene.Value == scene)
        .Take(1)
        .Subscribe(_ => Observable.ReturnUnit().SubscribeWithCondition(canUserInput, _ => Observable.Defer(errand).WithHubClosed()).AddTo(scene));

    /// <summary>Does something as soon as the screen is free after each midnight that comes while the player is there.</summary>
    public static IDisposable WhenDayBegins(this SolvaneSceneBase scene, IReactiveProperty<bool> canUserInput, Func<IObservable<Unit>> errand) => Observable
        .Interval(1)
        .StartWith(0)
        .Select(static _ => UserLogin.Today)
        .DistinctUntilChanged()
        .Skip(1)
        .Where(_ => scene.IsActive)
        .Subscribe(_ => scene.WhenFree(canUserInput, errand).AddTo(scene));
}
