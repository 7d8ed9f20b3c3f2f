using Talmet.Quorin.Triggers;

namespace Talmet.Quorin.Scene;

/// <remarks>
/// The life of a scene: loaded, prepared before it is first shown and adapted before each later time, shown, entered,
/// ready; left, hidden; at last unloaded. Each step may take its time: the navigation waits for the end of its stream.
/// A scene that is shown before and after a navigation has neither left nor entered. It is adapted only if it shall show
/// something else.
/// </remarks>
public abstract partial class TalmetSceneBase
{
    [Trigger]
    public const string SceneEnter = nameof(SceneEnter);

    [Trigger]
    public const string SceneBackEnter = nameof(SceneBackEnter);

    [Trigger]
    public const string SceneLeave = nameof(SceneLeave);

    [Trigger]
    public const string SceneBackLeave = nameof(SceneBackLeave);

    /// <summary>Once, after the scene was loaded.</summary>
    public virtual IObservable<Unit> OnCompletedLoadLevel() => Observable.ReturnUnit();

    /// <summary>The scene is loaded ahead of time.</summary>
    public virtual IObservable<Unit> OnPreloadScene() => Observable.ReturnUnit();

    /// <summary>The scene is about to be unloaded.</summary>
    public virtual IObservable<Unit> OnUnloadScene() => Observable.ReturnUnit();

    public virtual IObservable<Unit> OnBeforeShow(NavigationOptions options)
    {
        if (isPrepared)
        {
            return AdaptAsync(options);
        }

        isPrepared = true;
        return PrepareAsync();
    }

    /// <summary>Once, before the scene is first shown.</summary>
    public virtual IObservable<Unit> PrepareAsync() => Observable.ReturnUnit();

    /// <summary>Each later time before the scene is shown.</summary>
    public virtual IObservable<Unit> AdaptAsync(NavigationOptions options) => Observable.ReturnUnit();

    public virtual void Show() => IsActive = true;

    public virtual void Hide() => IsActive = false;

    /// <summary>Plays the animations of the entry beside <see cref="OnEnter"/>.</summary>
    public virtual IObservable<Unit> Enter(NavigationOptions options) => Observable.WhenAll(
        options.HasFlag(NavigationOptions.EnterImmediate)
            ? Observable.ReturnUnit()
            : TriggerBroker.Publish(options.IsReturn ? SceneBackEnter : SceneEnter),
        OnEnter(options));

    public virtual IObservable<Unit> OnEnter(NavigationOptions options) => Observable.ReturnUnit();

    /// <summary>At the end of the frame in which the navigation has shown the scene, or something else on it.</summary>
    public virtual void OnReady(NavigationOptions options)
    {
    }

    /// <summary>The screen changes, and the scene belongs to both the former and the new one.</summary>
    public virtual IObservable<Unit> OnStay(NavigationOptions options) => Observable.ReturnUnit();

    /// <summary>A popup above the scene closes, and may have changed what it shows. The popup waits for the end of the stream.</summary>
    public virtual IObservable<Unit> OnPopupClosedAsync() => Observable.ReturnUnit();

    /// <summary>Plays the animations of the exit beside <see cref="OnLeave"/>.</summary>
    public virtual IObservable<Unit> Leave(NavigationOptions options) => Observable.WhenAll(
        options.HasFlag(NavigationOptions.LeaveImmediate)
            ? Observable.ReturnUnit()
            : TriggerBroker.Publish(options.IsReturn ? SceneBackLeave : SceneLeave),
        OnLeave(options));

    public virtual IObservable<Unit> OnLeave(NavigationOptions options) => Observable.ReturnUnit();
}
