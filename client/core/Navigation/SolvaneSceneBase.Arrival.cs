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

    private bool IsShown => Visit.Equals(shown);

    private (object? Args, uint Uid) Visit => (RawArg, ApplicationContext.Current.Uid);

    public sealed override IObservable<Unit> PrepareAsync() => ComeAsync(Arrival.Anew);

    public sealed override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) =>
        ComeAsync(!isFilled || !IsShown ? Arrival.Anew
            : stayVisible ? Arrival.Staying
            : options.HasFlag(NavigationOptions.NavigateBack) ? Arrival.Back
            : Arrival.Anew);

    /// <summary>Asks the server and loads pictures, before every showing. The first time the scene isn't built yet.</summary>
    /// <returns>Ends without a value if the scene can't be shown. Whoever refused it has said why.</returns>
    protected virtual IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.ReturnUnit();

    /// <summary>Puts what the arguments and the answers say on the screen, right after <see cref="ArriveAsync"/>.</summary>
    protected virtual void Fill(Arrival arrival)
    {
    }

    private IObservable<Unit> ComeAsync(Arrival arrival)
    {
        var visit = Visit;
        return ArriveAsync(arrival).Do(
            _ =>
            {
                shown = visit;
                if (isFilled)
                {
                    ScrollBackFor(arrival);
                    FillFor(arrival);
                }
            },
            () => RawArg = shown is { } last ? last.Args : RawArg);
    }

    /// <summary>Lists begin where a newcomer finds them.</summary>
    private void ScrollBackFor(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Array.ForEach(GetComponentsInChildren<ScrollViewer>(true), static list => list.ResetScrollPosition(forceUpdate: true));
        }
    }

    private void FillFor(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            visitDisposables?.Clear();
        }

        Fill(arrival);
    }

    private void FillFirst()
    {
        isFilled = true;
        FillFor(Arrival.Anew);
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
