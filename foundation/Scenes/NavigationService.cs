using Talmet.Quorin.Diagnostics;
using Talmet.Quorin.Reactive;

namespace Talmet.Quorin.Scene;

/// <summary>
/// Takes the player from scene to scene. Scenes stay loaded when they are left, so that a return is quick.
/// Subclasses add what their game does around a navigation.
/// </summary>
/// <remarks>
/// Navigations may overlap, since a scene on its way in can ask the player something. But the present place is left only
/// once at a time, and whoever comes too late changes nothing.
/// </remarks>
public partial class NavigationService : INavigationService
{
    private static readonly Logger Logger = new(nameof(NavigationService));

    private readonly ReactiveStack<StackableSceneState> sceneStack = new();
    private readonly ReactiveProperty<StackableSceneState?> currentState = new();

    /// <summary>The navigations whose scenes haven't taken their places yet.</summary>
    private readonly List<Move> underWay = [];

    public NavigationService() =>
        CurrentScene = currentState.Select(state => state is null ? null : Scenes.GetValueOrDefault(state.Args.SceneName)).ToReadOnlyReactiveProperty();

    /// <summary>Set by the first scene.</summary>
    public static INavigationService Current { get; internal set; } = null!;

    public IReadOnlyReactiveProperty<TalmetSceneBase?> CurrentScene { get; }

    public IReactiveStack<StackableSceneState> SceneStack => sceneStack;

    /// <summary>All loaded scenes that this service knows, by name.</summary>
    protected Dictionary<string, TalmetSceneBase> Scenes { get; } = [];

    /// <summary>The scenes that are shown, in the order in which they came.</summary>
    protected List<SceneWrapper> CurrentScenes { get; } = [];

    /// <summary>Whether any scene is still on its way in. One that will never come doesn't count, though it may wait for ever.</summary>
    protected bool IsAnyUnderWay => underWay.Exists(static move => !move.IsOvertaken);

    private bool IsLeaving => underWay.Exists(static move => move.LeavesPresentPlace);

    public virtual IObservable<Unit> NavigateAsync(
        SceneArgsBase scene, SceneStackOperation stackOperation = SceneStackOperation.Push, bool keepCurrentScene = false, bool behaveAsBack = false)
    {
        if (currentState.Value?.ResultSubject is not null)
        {
            throw new InvalidOperationException("Cannot navigate to modeless scene from modal scene.");
        }

        return LeadAwayAsync(scene, stackOperation, keepCurrentScene, behaveAsBack);
    }

    public virtual IObservable<Unit> ForceNavigateAsync(SceneArgsBase scene)
    {
        var state = CreateState(scene, NavigationOptions.Force, keepCurrentScene: false);
        return Start(nameof(ForceNavigateAsync), state, Navigate(new(this, SceneStackOperation.Clear, state, state.Options), scene));
    }

    public virtual IObservable<TResult> NavigateWithWaitResultAsync<TResult>(SceneArgsBase scene, bool keepCurrentScene)
    {
        if (!keepCurrentScene && underWay.Exists(static move => move.LeavesForAnswer))
        {
            Logger.Log($"'{scene.SceneName}' is not asked, because another screen is on its way.");
            return Observable.Empty<TResult>();
        }

        var state = CreateState(scene, NavigationOptions.WaitResult, keepCurrentScene);
        var arrival = new AsyncSubject<Unit>();
        Navigate(new(this, SceneStackOperation.Push, state, state.Options), scene).Subscribe(arrival);
        var answer = arrival.SelectMany(_ => state.ResultSubject!.Take(1))
            .Select(static result => (TResult)result!)
            .TakeUntil(state.ResultSubject!.IgnoreElements().Materialize());
        return Start($"{nameof(NavigateWithWaitResultAsync)}<{typeof(TResult).Name}>", state, answer);
    }

    public virtual IObservable<bool> NavigateBackAsync(object? result = null) => NavigateBackAsync(result, NavigateBackOptions.None);

    public virtual IObservable<bool> NavigateBackAsync(object? result, NavigateBackOptions options)
    {
        if (sceneStack.Count == 0 || IsLeaving)
        {
            return Observable.Return(false);
        }

        var (current, previous) = (currentState.Value, sceneStack.Peek());
        var move = new Move(this, SceneStackOperation.Pop, previous, NavigationOptions.NavigateBack | (NavigationOptions)options)
        {
            WhenArrived = () => current?.ResultSubject?.OnNext(result),
        };
        return Start(nameof(NavigateBackAsync), previous, Navigate(move, ScenesToReturnTo()).Select(static _ => true));
    }

    public IObservable<Unit> RegisterLoadedSceneAsync(SceneArgsBase sceneArgs)
    {
        if (Scenes.ContainsKey(sceneArgs.SceneName))
        {
            return Observable.ReturnUnit();
        }

        // A message may have come already, whose scene is none of ours.
        var loaded = SceneManager.FindAll<TalmetSceneBase>().FindAll(scene => !scene.NavigationManaged && scene.SceneObject.Scene?.Name == sceneArgs.SceneName);
        if (loaded.Count != 1)
        {
            throw new InvalidOperationException(loaded.Count == 0 ? "There is no loaded scene." : "There is multiple loaded scene.");
        }

        ManageScene(loaded[0], sceneArgs);
        var state = new StackableSceneState(sceneArgs, NavigationOptions.EnterImmediate | NavigationOptions.LeaveImmediate);
        return ShowScenes(new(this, SceneStackOperation.None, state, state.Options), [sceneArgs]);
    }

    /// <summary>Whether the player is at a place now.</summary>
    protected bool IsAt(StackableSceneState? place) => place == currentState.Value;

    /// <summary>Goes to a scene, also from one that someone waits for. If that place is forgotten, they hear that no answer comes.</summary>
    protected IObservable<Unit> LeadAwayAsync(SceneArgsBase scene, SceneStackOperation stackOperation, bool keepCurrentScene, bool behaveAsBack)
    {
        if (IsLeaving)
        {
            Logger.Log($"'{scene.SceneName}' is not navigated to, because another navigation is under way.");
            return Observable.Empty<Unit>();
        }

        var state = CreateState(scene, behaveAsBack ? NavigationOptions.NavigateBack : NavigationOptions.None, keepCurrentScene);
        return Start(nameof(NavigateAsync), state, Navigate(new(this, stackOperation, state, state.Options), scene));
    }

    /// <summary>Gives its value at once, or at the end of the first frame in which the condition holds.</summary>
    protected static IObservable<Unit> When(Func<bool> condition) =>
        condition() ? Observable.ReturnUnit() : Observable.EveryEndOfFrame().Where(_ => condition()).Take(1).ToUnit();

    /// <summary>Runs a navigation at once; whoever subscribes to the result later still hears how it went.</summary>
    private static AsyncSubject<T> Start<T>(string request, StackableSceneState target, IObservable<T> navigation)
    {
        var outcome = new AsyncSubject<T>();
        navigation.Do(_ => Logger.Verbose($"Completed '{request}' sequence: {target.Args.SceneName}")).Subscribe(outcome);
        return outcome;
    }

    private static StackableSceneState CreateState(SceneArgsBase scene, NavigationOptions options, bool keepCurrentScene)
    {
        scene.LeaveImmediate |= keepCurrentScene;
        return new(scene, options
            | (keepCurrentScene ? NavigationOptions.KeepCurrent : 0)
            | (scene.EnterImmediate ? NavigationOptions.EnterImmediate : 0)
            | (scene.LeaveImmediate ? NavigationOptions.LeaveImmediate : 0));
    }

    /// <summary>The last place with everything that lay below it, the lowest first: popups stack in the order in which they enter.</summary>
    private SceneArgsBase[] ScenesToReturnTo()
    {
        var covered = sceneStack.TakeWhile(static state => state.IsAdditiveScene).Count();
        return [.. sceneStack.Take(covered + 1).Reverse().Select(static state => state.Args)];
    }

    private IObservable<Unit> Navigate(Move move, params SceneArgsBase[] scenes)
    {
        underWay.Add(move);
        var hasArrived = false;
        return Observable.Defer(() => OnBeforeNavigate(move.Next, move.Options)).MonitorExcessRunningTime(nameof(OnBeforeNavigate))
            .SelectMany(_ => ShowScenes(move, scenes).Catch((Exception error) => IgnoreIfOvertaken(move, error)))
            .Do(_ => move.WhenArrived?.Invoke())
            .SelectMany(_ => OnAfterNavigate(move.Next, move.Options).MonitorExcessRunningTime(nameof(OnAfterNavigate)))
            .Do(_ => hasArrived = true, _ => GiveUp(), () =>
            {
                if (!hasArrived)
                {
                    GiveUp();
                }
            });

        void GiveUp()
        {
            underWay.Remove(move);
            OnComeToNothing();
        }
    }

    /// <summary>Scenes that nobody will see any more may be unloaded before they are ready.</summary>
    private IObservable<Unit> IgnoreIfOvertaken(Move move, Exception error)
    {
        if (!move.IsOvertaken || !underWay.Contains(move))
        {
            return Observable.Throw<Unit>(error);
        }

        Logger.Log($"'{move.Next.Args.SceneName}' is no longer on its way in: {error.Message}");
        return Observable.Empty<Unit>();
    }

    /// <summary>A popup that is just closing can't open again before it has gone.</summary>
    private IObservable<Unit> ShowScenes(Move move, SceneArgsBase[] scenes) =>
        When(() => !underWay.Exists(move.IsWaitingFor))
            .SelectMany(_ => Suspended(LoadScenes(scenes, 0, move.SceneNames)))
            .Where(_ => !move.IsOvertaken)
            .SelectMany(loaded => new Transition(this, move, loaded).Run());
}
