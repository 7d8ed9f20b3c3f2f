using Talmet.Quorin.Triggers;

namespace Talmet.Quorin.Scene;

/// <remarks>
/// The life of a scene: loaded, prepared before it is first shown and adapted before each later time, shown, entered,
/// ready; left, hidden; at last unloaded. Each step may take its time: the navigation waits for the end of its stream.
/// <c>stayVisible</c> says that the scene is shown both before and after the step.
/// </remarks>
public abstract partial class TalmetSceneBase
{
    [Trigger]
    public const string SceneEnter = nameof(SceneEnter);

    [Trigger]
    public const string SceneBackEnter = nameof(SceneBackEnter);

    [Trigger]
    public const string SceneKeepEnter = nameof(SceneKeepEnter);

    [Trigger]
    public const string SceneLeave = nameof(SceneLeave);

    [Trigger]
    public const string SceneBackLeave = nameof(SceneBackLeave);

    [Trigger]
    public const string SceneKeepLeave = nameof(SceneKeepLeave);

    /// <summary>Once, after the scene was loaded.</summary>
    public virtual IObservable<Unit> OnCompletedLoadLevel() => Observable.ReturnUnit();

    /// <summary>The scene is loaded ahead of time.</summary>
    public virtual IObservable<Unit> OnPreloadScene() => Observable.ReturnUnit();

    /// <summary>The scene is about to be unloaded.</summary>
    public virtual IObservable<Unit> OnUnloadScene() => Observable.ReturnUnit();

    public virtual IObservable<Unit> OnBeforeShow(bool stayVisible, NavigationOptions options)
    {
        if (isPrepared)
        {
            return AdaptAsync(stayVisible, options);
        }

        isPrepared = true;
        return PrepareAsync();
    }

    /// <summary>Once, before the scene is first shown.</summary>
    public virtual IObservable<Unit> PrepareAsync() => Observable.ReturnUnit();

    /// <summary>Each later time before the scene is shown.</summary>
    public virtual IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) =>
        stayVisible ? Observable.ReturnUnit() : AdaptAsync(options.HasFlag(NavigationOptions.NavigateBack));

    /// <summary>As the other form, when the scene was hidden before.</summary>
    public virtual IObservable<Unit> AdaptAsync(bool isNavigateBack) => Observable.ReturnUnit();

    public virtual void Show() => IsActive = true;

    public virtual void Hide() => IsActive = false;

    /// <summary>Plays the animations of the entry beside <see cref="OnEnter"/>.</summary>
    public virtual IObservable<Unit> Enter(bool stayVisible, NavigationOptions options) => Observable.WhenAll(
        options.HasFlag(NavigationOptions.EnterImmediate)
            ? Observable.ReturnUnit()
            : TriggerBroker.Publish(Choose(stayVisible, options, SceneKeepEnter, SceneBackEnter, SceneEnter)),
        OnEnter(stayVisible, options));

    public virtual IObservable<Unit> OnEnter(bool stayVisible, NavigationOptions options) => Observable.ReturnUnit();

    /// <summary>At the end of the frame in which the navigation has shown the scene.</summary>
    public virtual void OnReady(bool stayVisible, NavigationOptions options)
    {
    }

    /// <summary>Plays the animations of the exit beside <see cref="OnLeave"/>.</summary>
    public virtual IObservable<Unit> Leave(bool stayVisible, NavigationOptions options) => Observable.WhenAll(
        options.HasFlag(NavigationOptions.LeaveImmediate)
            ? Observable.ReturnUnit()
            : TriggerBroker.Publish(Choose(stayVisible, options, SceneKeepLeave, SceneBackLeave, SceneLeave)),
        OnLeave(stayVisible, options));

    public virtual IObservable<Unit> OnLeave(bool stayVisible, NavigationOptions options) => Observable.ReturnUnit();

    private static string Choose(bool stayVisible, NavigationOptions options, string keep, string back, string forward) =>
        stayVisible ? keep : options.HasFlag(NavigationOptions.NavigateBack) ? back : forward;
}
