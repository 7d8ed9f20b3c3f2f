using Talmet.Quorin.Reactive;

namespace Talmet.Quorin.Scene;

/// <summary>Takes the player from scene to scene. Navigations start with the call, whether or not the result is observed.</summary>
public interface INavigationService
{
    IReadOnlyReactiveProperty<TalmetSceneBase?> CurrentScene { get; }

    /// <summary>The places that the player can return to, the latest first.</summary>
    IReactiveStack<StackableSceneState> SceneStack { get; }

    /// <summary>
    /// Goes to a scene. From a scene that someone waits for this fails: it has to answer first.
    /// </summary>
    /// <param name="keepCurrentScene">The scenes shown so far stay below the new one.</param>
    /// <param name="behaveAsBack">The scenes play the animations of a return.</param>
    IObservable<Unit> NavigateAsync(
        SceneArgsBase scene, SceneStackOperation stackOperation = SceneStackOperation.Push, bool keepCurrentScene = false, bool behaveAsBack = false);

    /// <summary>Goes to a scene from anywhere and forgets the way back.</summary>
    IObservable<Unit> ForceNavigateAsync(SceneArgsBase scene);

    /// <summary>
    /// Goes to a scene and gives its answer when it has closed. The stream ends without a value if the scene is forgotten unanswered.
    /// </summary>
    IObservable<TResult> NavigateWithWaitResultAsync<TResult>(SceneArgsBase scene, bool keepCurrentScene);

    /// <summary>Returns to the last place. Gives false if there is none.</summary>
    /// <param name="result">The answer of the present scene, if someone waits for it.</param>
    IObservable<bool> NavigateBackAsync(object? result = null);

    /// <inheritdoc cref="NavigateBackAsync(object?)"/>
    IObservable<bool> NavigateBackAsync(object? result, NavigateBackOptions options);

    /// <summary>Shows the one scene that was loaded without this service.</summary>
    IObservable<Unit> RegisterLoadedSceneAsync(SceneArgsBase sceneArgs);

    /// <summary>Loads scenes ahead of time, when subscribed.</summary>
    IObservable<Unit> PreloadAsync(SceneArgsBase[] scenes);

    /// <summary>Unloads scenes that aren't shown, one a frame, when subscribed.</summary>
    IObservable<Unit> UnloadAsync(string[] sceneNames);

    /// <summary>Unloads all scenes that aren't shown.</summary>
    IObservable<Unit> UnloadAllAsync();
}
