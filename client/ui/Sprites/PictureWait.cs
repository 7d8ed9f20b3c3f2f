namespace Solvane.Quorin.Features.Render;

/// <summary>For screens that shall not be seen before their pictures.</summary>
public static class PictureWait
{
    /// <summary>Nobody waits longer for a picture.</summary>
    private const double PatientSeconds = 0.5;

    public static IObservable<Unit> UntilAsync(Func<bool> areReady) => Observable.Defer(() => Surface.Current is null || areReady()
        ? Observable.ReturnUnit()
        : Observable.EveryUpdate().Where(_ => areReady()).ToUnit().Merge(Observable.Timer(PatientSeconds, ignoreTimeScale: true).ToUnit()).Take(1));
}
