namespace Solvane.Quorin.Features.Spectacle;

/// <summary>A short way from one rectangle to another.</summary>
public sealed class ZoomAnimator(Rect start, Rect end)
{
    private const float Duration = 0.2f;

    /// <summary>A rectangle for each frame; the last is the end itself.</summary>
    /// <param name="forward">Slows down towards the end, or else speeds up.</param>
    public IObservable<Rect> AnimateAsync(bool forward) => Observable.Defer(() =>
    {
        var begun = Time.RealtimeSinceStartup;
        return Observable.EveryUpdate()
            .Select(_ => (float)(Time.RealtimeSinceStartup - begun) / Duration * MathF.PI / 2)
            .TakeWhile(static angle => angle < MathF.PI / 2)
            .Select(angle => Between(forward ? MathF.Sin(angle) : 1 - MathF.Cos(angle)))
            .Concat(Observable.Return(end));
    });

    private Rect Between(float share) => new(
        float.Lerp(start.X, end.X, share), float.Lerp(start.Y, end.Y, share), float.Lerp(start.Width, end.Width, share), float.Lerp(start.Height, end.Height, share));
}
