namespace Solvane.Quorin.Core.Scene;

/// <remarks>
/// A scene is built once and filled each time the player comes to it. It may stay loaded while they are elsewhere, and come back with
/// other arguments, so nothing of the last visit may be left on it.
/// </remarks>
public abstract partial class SolvaneSceneBase
{
    private CompositeDisposable? visitDisposables;
    private (object? Args, uint Uid)? shown;
    private bool isBuilding;
    private bool isFilled;
    private int knownDeeds;

    /// <summary>What the last navigation to the scene brought along. It says what to fill the scene with, not how to build it.</summary>
    /// <exception cref="InvalidOperationException">The scene is being built.</exception>
    public override object? RawArg
    {
        get => !isBuilding ? base.RawArg : throw new InvalidOperationException($"'{SceneName}' reads its arguments while it is built. They may be others next time: read them in {nameof(Fill)}.");
        set => base.RawArg = value;
    }

    protected override bool IsComplete => isFilled && (shown is null || IsShown);

    /// <summary>Emptied before the scene is filled for other arguments.</summary>
    protected CompositeDisposable VisitDisposables => visitDisposables ??= new CompositeDisposable().AddTo(LifetimeDisposables);

    /// <summary>Whether lists stay where the player has scrolled to, though something else is shown.</summary>
    protected virtual bool KeepsPlace => false;

    /// <summary>Whether something may have changed since the scene was filled.</summary>
    protected virtual bool IsOutdated => knownDeeds != HandleErrorInvoker.Deeds;

    private bool IsShown => Visit.Equals(shown);

    private (object? Args, uint Uid) Visit => (RawArg, ApplicationContext.Current.Uid);

    public sealed override IObservable<Unit> PrepareAsync() => ComeAsync(Arrival.Anew);

    public sealed override IObservable<Unit> AdaptAsync(NavigationOptions options) =>
        ComeAsync(options.IsReturn && isFilled && IsShown ? Arrival.Back : Arrival.Anew);

    /// <summary>Only what was done since the scene was filled can have changed what it shows. If the server refuses to say so, the game goes on without.</summary>
    public sealed override IObservable<Unit> OnPopupClosedAsync() => Observable.Defer(() =>
    {
        if (!IsOutdated)
        {
            return Observable.ReturnUnit();
        }

        return RenewAsync().TakeUntilDestroyed(this).DefaultIfEmpty().Do(_ => KnowDeeds());
    });

    /// <summary>Asks the server and loads pictures, before every showing. The first time the scene isn't built yet.</summary>
    /// <returns>Ends without a value if the scene can't be shown. Whoever refused it has said why.</returns>
    protected virtual IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.ReturnUnit();

    /// <summary>Puts what the arguments and the answers say on the screen, right after <see cref="ArriveAsync"/>.</summary>
    protected virtual void Fill(Arrival arrival)
    {
    }

    /// <summary>
    /// Brings up to date what a popup above the scene may have changed, or what the player has done on the scene itself and then read of.
    /// Scenes that show such things do what they do on a way back.
    /// </summary>
    protected virtual IObservable<Unit> RenewAsync() => Observable.ReturnUnit();

    /// <summary>Does what the scene does when the player returns to it.</summary>
    protected IObservable<Unit> ComeBackAsync() => ComeAsync(Arrival.Back);

    private void KnowDeeds() => knownDeeds = HandleErrorInvoker.Deeds;

    /// <summary>What an unloaded scene still waits for moves nothing any more: the game may have started anew meanwhile.</summary>
    private IObservable<Unit> ComeAsync(Arrival arrival)
    {
        var visit = Visit;
        return ArriveAsync(arrival).Do(
            _ =>
            {
                shown = visit;
                KnowDeeds();
                if (isFilled)
                {
                    FillFor(arrival);
                }
            },
            () => RawArg = shown is { } last ? last.Args : RawArg).TakeUntilDestroyed(this);
    }

    private void FillFor(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            visitDisposables?.Clear();
            EventSystem.Current?.LetGo(SceneObject);
        }

        if (arrival == Arrival.Anew && isFilled && !KeepsPlace)
        {
            // Lists begin where a newcomer finds them.
            Array.ForEach(GetComponentsInChildren<ScrollViewer>(true), static list => list.ResetScrollPosition(forceUpdate: true));
        }

        isFilled = true;
        Fill(arrival);
    }

    private Action Building(Action step) => () =>
    {
        isBuilding = true;
        try
        {
            step();
        }
        finally
        {
            isBuilding = false;
        }
    };
}
