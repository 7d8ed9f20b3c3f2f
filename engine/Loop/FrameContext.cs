namespace Engine;

/// <summary>Brings code that awaits a task within a frame back to the main thread, on a later step.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    public static readonly FrameContext Instance = new();

    public override void Post(SendOrPostCallback callback, object? state) => MainThread.Post(() => callback(state));

    public override void Send(SendOrPostCallback callback, object? state)
    {
        if (MainThread.IsCurrent)
        {
            callback(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        MainThread.Post(() =>
        {
            try
            {
                callback(state);
            }
            finally
            {
                done.Set();
            }
        });
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;
}
