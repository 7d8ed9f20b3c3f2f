/*
 * Replaces NavigationService.Current, so that tests can see where the game would go without
 * loading a scene. Plain navigation is noted and completes at once, while navigation with a result
 * is noted and then waits for Answer. A test calls Install before the game navigates, and
 * afterwards reads Visited or Names. Going back, registering and preloading throw
 * NotSupportedException.
 */
using Talmet.Quorin.Reactive;
using Talmet.Quorin.Scene;

namespace Client.Tests.Server;

/// <summary>Writes down where the game wants to go, and answers its popups.</summary>
internal sealed class RecordedNavigation : INavigationService
{
    /// <summary>The scenes asked for, in order.</summary>
    public List<SceneArgsBase> Visited { get; } = [];

    /// <summary>The answer of every popup. None comes until it is given.</summary>
    public ReplaySubject<object> Answer { get; } = new();

    /// <summary>
    /// Stays null, because navigating here only adds to Visited.
    /// </summary>
    public IReadOnlyReactiveProperty<TalmetSceneBase?> CurrentScene { get; } = new ReactiveProperty<TalmetSceneBase?>();

    public IReactiveStack<StackableSceneState> SceneStack { get; } = new ReactiveStack<StackableSceneState>();

    /// <summary>
    /// Gives for example "TitleWithMenu OkCancelPopUp", and an empty string when nothing was asked
    /// for.
    /// </summary>
    public string Names => string.Join(' ', Visited.Select(scene => scene.SceneName));

    /// <summary>Takes the place of the game's navigation.</summary>
    public static RecordedNavigation Install()
    {
        var navigation = new RecordedNavigation();
        // The service is static and isn't put back, so this instance stays until the next Install.
        NavigationService.Current = navigation;
        return navigation;
    }

    public IObservable<Unit> NavigateAsync(SceneArgsBase scene, SceneStackOperation stackOperation, bool keepCurrentScene, bool behaveAsBack) => Visit(scene);

    public IObservable<Unit> ForceNavigateAsync(SceneArgsBase scene) => Visit(scene);

    public IObservable<TResult> NavigateWithWaitResultAsync<TResult>(SceneArgsBase scene, bool keepCurrentScene)
    {
        Visited.Add(scene);
        // Take(1) ends each popup after one answer, while the subject stays open for others. As
        // the subject replays, a popup opened after an answer gets the first one given, at once.
        // An answer that isn't a TResult arrives as an error.
        return Answer.Take(1).Cast<TResult>();
    }

    public IObservable<bool> NavigateBackAsync(object? result) => NavigateBackAsync(result, NavigateBackOptions.None);

    public IObservable<bool> NavigateBackAsync(object? result, NavigateBackOptions options) => throw new NotSupportedException();

    public IObservable<Unit> RegisterLoadedSceneAsync(SceneArgsBase sceneArgs) => throw new NotSupportedException();

    public IObservable<Unit> PreloadAsync(SceneArgsBase[] scenes) => throw new NotSupportedException();

    public IObservable<Unit> UnloadAsync(string[] sceneNames) => Observable.ReturnUnit();

    public IObservable<Unit> UnloadAllAsync() => Observable.ReturnUnit();

    private IObservable<Unit> Visit(SceneArgsBase scene)
    {
        Visited.Add(scene);
        return Observable.ReturnUnit();
    }
}
