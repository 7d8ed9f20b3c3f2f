namespace Solvane.Quorin.Features.Scripting;

/// <summary>What scripts run in: their operations, their shared variables and a frame for each run.</summary>
public class InterpreterContext(OperationRegistry registry, InterpreterStackFrame? parentFrame = null) : IDisposable
{
    private bool isDisposed;

    /// <summary>That of the innermost run.</summary>
    public InterpreterStackFrame Frame { get; private set; } = new(parentFrame);

    public OperationRegistry OperationRegistry => registry;

    public Dictionary<string, object?> GlobalVars { get; } = [];

    public void PushFrame() => Frame = new(Frame);

    public void PopFrame() => Frame = Frame.Parent ?? throw new InvalidProgramException();

    public void Dispose()
    {
        if (!Interlocked.Exchange(ref isDisposed, true))
        {
            DisposeCore(disposing: true);
        }
    }

    protected virtual void DisposeCore(bool disposing)
    {
    }
}
