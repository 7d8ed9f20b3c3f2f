namespace Solvane.Quorin.Features.Render;

/// <summary>For what shall not be seen before its pictures.</summary>
public static class PictureWait
{
    /// <summary>Nobody waits longer for the pictures of a screen.</summary>
    private const double PatientSeconds = 0.5;

    /// <param name="longest">After so many seconds it is shown as it is.</param>
    public static IObservable<Unit> UntilAsync(Func<bool> areReady, double longest = PatientSeconds) => Observable.Defer(() => areReady()
        ? Observable.ReturnUnit()
        : Observable.EveryUpdate().Where(_ => areReady()).ToUnit().Merge(Observable.Timer(longest, ignoreTimeScale: true).ToUnit()).Take(1));
}
