namespace Talmet.Quorin.Scene;

/// <summary>Navigations that unload the scene they leave.</summary>
public static class NavigationServiceExtensions
{
    extension(INavigationService service)
    {
        public IObservable<Unit> NavigateBackWithUnloadSelfAsync(object? result) =>
            service.UnloadSelfAfter(() => service.NavigateBackAsync(result).ToUnit());

        public IObservable<Unit> NavigateWithUnloadSelfAsync(SceneArgsBase args) =>
            service.UnloadSelfAfter(() => service.NavigateAsync(args, SceneStackOperation.Clear));

        public IObservable<Unit> ForceNavigateWithUnloadSelfAsync(SceneArgsBase args) =>
            service.UnloadSelfAfter(() => service.ForceNavigateAsync(args));

        private IObservable<Unit> UnloadSelfAfter(Func<IObservable<Unit>> navigate)
        {
            var left = service.CurrentScene.Value?.SceneName;
            return navigate().SelectMany(_ => NavigationService.Current.UnloadAsync(left is null ? [] : [left]));
        }
    }
}
