namespace Talmet.Quorin.Scene;

/// <summary>Navigations that unload the scene they leave, or lead past others.</summary>
public static class NavigationServiceExtensions
{
    extension(INavigationService service)
    {
        /// <summary>The way back leads past the last places as long as they are such, but never past the first of all.</summary>
        public void Forget(Predicate<SceneArgsBase> isSuch)
        {
            while (service.SceneStack.Count > 1 && isSuch(service.SceneStack.Peek().Args))
            {
                service.SceneStack.Pop().ResultSubject?.OnCompleted();
            }
        }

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
