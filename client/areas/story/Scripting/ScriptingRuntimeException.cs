/*
 * Adds the inner error's text and the script's call frames to the message, read from the context
 * at the moment of creation.
 */
namespace Solvane.Quorin.Features.Scripting;

/// <summary>A script has failed; the message tells where.</summary>
public sealed class ScriptingRuntimeException(string message, Exception? innerError, InterpreterContext context)
    : Exception($"{message}{(innerError is null ? "" : $"\n{innerError.Message}")}\n\nStackFrame:\n{context.Frame.ToDisplayString()}", innerError)
{
    public ScriptingRuntimeException(string message, InterpreterContext context)
        : this(message, null, context)
    {
    }

    /// <summary>
    /// Keeps the frame of the failure, even if the context pops it later.
    /// </summary>
    public InterpreterStackFrame StackFrame { get; } = context.Frame;
}
