using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Core;

/// <summary>Tells the player that the server is late while the screen waits for it. One sign serves all calls.</summary>
internal static class LateAnswerSign
{
    private const double Patience = 1;
    private const double ShortestStay = 1;

    private static int waiting;
    private static bool isShown;

    /// <summary>Whether the player can do nothing, and nothing else says so.</summary>
    private static bool IsScreenDead => !SceneChangeLoadingDisplay.IsVisible
        && SolvaneNavigationService.Current is { Messages.IsEmpty: true, CurrentScene.Value: SolvaneSceneBase { TakesInput: false } };

    /// <summary>A call that begins while the player is free isn't what they wait for.</summary>
    public static IObservable<T> Watch<T>(IObservable<T> call) => !IsScreenDead ? call : Observable.Using(
        static () =>
        {
            Interlocked.Increment(ref waiting);
            return new CompositeDisposable(
                Observable.Timer(Patience, ignoreTimeScale: true).Subscribe(static _ => Show()),
                Disposable.Create(static () => Interlocked.Decrement(ref waiting)));
        },
        _ => call);

    private static void Show()
    {
        if (isShown || !IsScreenDead || SimplifiedLoadingDisplay.IsVisible)
        {
            return;
        }

        isShown = true;
        var sign = LoadingDisplay.GetDefault(immediately: true);
        sign.Show()
            .Delay(ShortestStay, ignoreTimeScale: true)
            .SelectMany(static _ => Observable.EveryUpdate())
            .Where(static _ => !IsScreenDead || (Volatile.Read(ref waiting) == 0 && !SolvaneSceneBase.IsHeldByNavigation))
            .Take(1)
            .SelectMany(_ => sign.Hide())
            .Subscribe(static _ => isShown = false);
    }
}
