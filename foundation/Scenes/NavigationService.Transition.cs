namespace Talmet.Quorin.Scene;

public partial class NavigationService
{
    /// <summary>Before any scene is loaded.</summary>
    protected virtual IObservable<Unit> OnBeforeNavigate(StackableSceneState state, NavigationOptions options) => Observable.ReturnUnit();

    /// <summary>When all is over.</summary>
    protected virtual IObservable<Unit> OnAfterNavigate(StackableSceneState state, NavigationOptions options) => Observable.ReturnUnit();

    /// <summary>The scenes don't come after all: something has failed, or another navigation has led away from where this one started.</summary>
    protected virtual void OnComeToNothing()
    {
    }

    /// <summary>When the scenes to show are prepared and before any leaves.</summary>
    protected virtual IObservable<Unit> OnBeforeTransition(
        TalmetSceneBase[] afterScenes, TalmetSceneBase[] addScenes, TalmetSceneBase[] removeScenes, NavigationOptions options) => Observable.ReturnUnit();

    protected virtual IObservable<Unit> OnBeforeOperateStack(
        TalmetSceneBase[] afterScenes, TalmetSceneBase[] addScenes, TalmetSceneBase[] removeScenes, NavigationOptions options) => Observable.ReturnUnit();

    protected virtual IObservable<Unit> OnAfterOperateStack(
        TalmetSceneBase[] afterScenes, TalmetSceneBase[] addScenes, TalmetSceneBase[] removeScenes, NavigationOptions options) => Observable.ReturnUnit();

    /// <summary>When all scenes have entered.</summary>
    protected virtual IObservable<Unit> OnAfterTransition(
        TalmetSceneBase[] afterScenes, TalmetSceneBase[] addScenes, TalmetSceneBase[] removeScenes, NavigationOptions options) => Observable.ReturnUnit();

    /// <summary>The part of a navigation in which loaded scenes take the place of others, or come on top.</summary>
    private sealed class Transition
    {
        private readonly NavigationService service;
        private readonly Move move;
        private readonly NavigationOptions options;
        private readonly TalmetSceneBase[] loaded;
        private readonly TalmetSceneBase[] after;
        private readonly TalmetSceneBase[] added;
        private readonly TalmetSceneBase[] removed;

        /// <summary>The scenes that come, and those that stay but shall show something else.</summary>
        private readonly TalmetSceneBase[] arriving;

        /// <summary>The scenes that are there from the beginning. What another navigation takes away meanwhile comes anew.</summary>
        private TalmetSceneBase[] before;

        public Transition(NavigationService service, Move move, TalmetSceneBase[] loaded)
        {
            (this.service, this.move, this.loaded, options) = (service, move, loaded, move.Options);
            before = [.. service.CurrentScenes.Select(static entry => entry.Scene).Where(static scene => scene.IsAlive)];
            added = [.. loaded.Except(before)];
            after = IsOnTop ? [.. before, .. added] : loaded;
            removed = [.. before.Except(after)];
            arriving = Array.FindAll(loaded, scene => !before.Contains(scene) || !scene.IsComplete);
        }

        private bool IsOnTop => options.HasFlag(NavigationOptions.KeepCurrent);

        /// <summary>A scene may wait for a server that is gone until the game has started anew, and all scenes of before with it.</summary>
        private bool IsInVain => move.IsOvertaken || Array.Exists(added, static scene => !scene.IsAlive);

        /// <summary>Without those that another navigation has meanwhile taken away.</summary>
        private IEnumerable<TalmetSceneBase> Shown => after.Where(IsPresent);

        public IObservable<Unit> Run() =>
            Observable.WhenThereIsTime()
                .SelectMany(_ => Observable.WhenAll([.. arriving.Select(PrepareAsync), TellOfClosedPopup()]))
                .Where(_ => !IsInVain)
                .Do(Withdraw)
                .SelectMany(_ => service.OnBeforeTransition(after, added, removed, options))
                .Do(_ => move.Leaving.UnionWith(removed.Select(static scene => scene.SceneName)))
                .SelectMany(_ => Observable.WhenAll(removed.Select(LeaveAsync)))
                .Where(_ => !IsInVain)
                .Do(_ => HideRest())
                .SelectMany(_ => service.OnBeforeOperateStack(after, added, removed, options))
                .Do(_ => before = Array.FindAll(before, IsPresent))
                .Do(_ => move.Operate(loaded))
                .SelectMany(_ => service.OnAfterOperateStack(after, added, removed, options))
                .Do(_ => Array.ForEach([.. Shown], static scene => scene.Show()))
                .SelectMany(_ => Observable.WhenAll(Shown.Select(EnterAsync)))
                .SelectMany(_ => service.OnAfterTransition(after, added, removed, options))
                .Do(_ => Observable.EveryEndOfFrame().Take(1).Subscribe(_ => Array.ForEach([.. Shown.Intersect(arriving)], scene => scene.OnReady(options))))
                .Catch((Exception error) => IsInVain && error is not SceneUnavailableException ? Observable.Empty<Unit>() : Observable.Throw<Unit>(error));

        private bool IsPresent(TalmetSceneBase scene) => service.CurrentScenes.Exists(entry => entry.Scene == scene);

        /// <summary>Nobody waits for a scene that another navigation has taken away: its animations stand still.</summary>
        private IObservable<Unit> LeaveAsync(TalmetSceneBase scene) => scene.Leave(options)
            .TakeUntil(Observable.EveryEndOfFrame().Where(_ => !IsPresent(scene)));

        private IObservable<Unit> EnterAsync(TalmetSceneBase scene) =>
            !before.Contains(scene) ? scene.Enter(options) : IsOnTop || move.ClosesPopup ? Observable.ReturnUnit() : scene.OnStay(options);

        /// <summary>Gives the scene if it can't be shown, because its preparation ended without a value. One that was complete before can.</summary>
        private IObservable<TalmetSceneBase?> PrepareAsync(TalmetSceneBase scene)
        {
            var wasComplete = scene.IsComplete && options.IsReturn;
            return scene.OnBeforeShow(options).Select(static _ => default(TalmetSceneBase)).DefaultIfEmpty(wasComplete ? null : scene);
        }

        /// <summary>The scene that a popup gives free hears of it, unless it is filled anew anyway.</summary>
        private IObservable<TalmetSceneBase?> TellOfClosedPopup()
        {
            var below = service.Scenes.GetValueOrDefault(move.Next.Args.SceneName);
            var hears = move.ClosesPopup && below is not null && !arriving.Contains(below);
            return (hears ? below!.OnPopupClosedAsync() : Observable.ReturnUnit()).Select(static _ => default(TalmetSceneBase)).DefaultIfEmpty();
        }

        /// <summary>Leaves everything as it was if a scene can't be shown. The next visit loads it anew.</summary>
        private void Withdraw(TalmetSceneBase?[] unprepared)
        {
            string[] names = [.. unprepared.OfType<TalmetSceneBase>().Select(static scene => scene.SceneName)];
            if (names.Length > 0)
            {
                service.underWay.Remove(move);
                service.UnloadAsync(names).Subscribe();
                throw new SceneUnavailableException(names[0]);
            }
        }

        private void HideRest()
        {
            foreach (var entry in service.CurrentScenes.Where(entry => !IsOnTop && !after.Contains(entry.Scene)).ToArray())
            {
                if (!before.Contains(entry.Scene))
                {
                    // It came meanwhile and has not left yet.
                    entry.Leave(options | NavigationOptions.LeaveImmediate).Subscribe();
                }

                entry.Dispose();
            }
        }
    }
}
