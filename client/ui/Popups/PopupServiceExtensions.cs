namespace Solvane.Quorin.Core.Scene;

/// <summary>Opens popups and waits for their answers. They open whether or not the result is observed.</summary>
public static class PopupServiceExtensions
{
    extension(INavigationService navigationService)
    {
        /// <summary>Opens a popup over the present scene. It has to answer with the awaited type.</summary>
        public IObservable<T> PopupAsync<T>(PopupSceneArgsBase popupScene) =>
            navigationService.NavigateWithWaitResultAsync<T>(popupScene, true);

        /// <summary>Opens a popup over the present scene and waits until it has closed, whatever it answers.</summary>
        public IObservable<Unit> ShowPopupAsync(SceneArgsBase popupScene) =>
            navigationService.NavigateWithWaitResultAsync<object?>(popupScene, true).ToUnit();

        /// <summary>Opens a popup that can be cancelled.</summary>
        public IObservable<SolvanePopupResult<TReturn>> PopupExAsync<TReturn>(PopupSceneArgsBase<TReturn> popupScene, bool keepCurrentScene = true) =>
            navigationService.NavigateWithWaitResultAsync<SolvanePopupResult<TReturn>>(popupScene, keepCurrentScene);

        /// <summary>Opens a full screen that answers like a popup. Popups that are open come back with its answer.</summary>
        public IObservable<T> NavigateAsPopupAsync<T>(SceneArgsBase scene) =>
            WithoutPopups(() => navigationService.NavigateWithWaitResultAsync<T>(scene, false));

        /// <inheritdoc cref="NavigateAsPopupAsync{T}"/>
        public IObservable<SolvanePopupResult<TReturn>> NavigateAsPopupExAsync<TReturn>(
            PopupSceneArgsBase<TReturn> popupScene, bool keepCurrentScene = false) =>
            WithoutPopups(() => navigationService.NavigateWithWaitResultAsync<SolvanePopupResult<TReturn>>(popupScene, keepCurrentScene));
    }

    private static IObservable<T> WithoutPopups<T>(Func<IObservable<T>> navigate)
    {
        var suspension = ((PopupService)PopupService.Current).Suspend();
        var answer = navigate();
        answer.Subscribe(static _ => { }, _ => BringBack(suspension), () => BringBack(suspension));
        return answer;
    }

    /// <summary>If the player has left for good instead, nobody closes the popups any more, and their shade would stay.</summary>
    private static void BringBack(IDisposable suspension)
    {
        suspension.Dispose();
        if (NavigationService.Current.CurrentScene.Value is not IPopup)
        {
            PopupService.Current.Clear();
        }
    }
}
