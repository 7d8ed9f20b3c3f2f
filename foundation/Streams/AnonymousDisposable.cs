namespace Talmet.Core;

/// <summary>Runs an action once, when it is disposed.</summary>
public sealed class AnonymousDisposable(Action dispose) : IDisposable
{
    public static readonly AnonymousDisposable Empty = new(static () => { });

    private bool isDisposed;

    public void Dispose()
    {
        if (!isDisposed)
        {
            isDisposed = true;
            dispose();
        }
    }
}
