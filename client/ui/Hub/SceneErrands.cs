using Solvane.Quorin.Areas.Accessory.Scripts;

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
}
