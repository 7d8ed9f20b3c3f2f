/*
 * Steps through a list of instructions, each of which takes its arguments from the current frame's
 * stack and leaves its result there. InterpretAsync wraps the routine InterpretAsyncCore, which
 * pushes a frame, calls Invoke for each instruction and yields whenever one gives it something to
 * wait for. At the end the frame is popped and a return value moves to the caller's stack. Runs
 * share the context, so pushes and pops of frames must stay balanced.
 */
using System.Collections;

namespace Solvane.Quorin.Features.Scripting;

/// <summary>Runs instructions as a stack machine. All up to the next wait run in one frame.</summary>
public static class ScriptingInterpreter
{
    private static readonly Logger Logger = new(nameof(ScriptingInterpreter));

    public static IObservable<Unit> InterpretAsync(
        InterpreterContext context, string name, IReadOnlyList<ScriptingInstruction> instructions, IReadOnlyList<object?> arguments, Type returnType)
    {
        Logger.Verbose($"InterpretAsync: opName={name}; instructions.Length={instructions.Count}; args.Length={arguments.Count}; returnType={returnType}");
        // The core is an iterator: nothing in it happens, not even the push of its frame, before
        // the routine is stepped.
        return Observable.FromRoutine(cancellation => InterpretAsyncCore(context, name, instructions, arguments, returnType, cancellation));
    }

    /// <summary>A run that fails leaves its frame on the context.</summary>
    public static IEnumerator InterpretAsyncCore(
        InterpreterContext context, string name, IReadOnlyList<ScriptingInstruction> instructions, IReadOnlyList<object?> arguments, Type returnType,
        CancellationToken cancellationToken)
    {
        context.PushFrame();
        var frame = context.Frame;
        (frame.OperationName, frame.OperationCounter, frame.Instructions) = (name, -1, instructions);
        (frame.Arguments, frame.ReturnType, frame.CancellationToken) = (arguments, returnType, cancellationToken);
        // Cancelling pops the frame from here, so the loop below leaves without popping it again.
        using var onCancel = cancellationToken.Register(context.PopFrame);
        do
        {
            // The counter starts at -1 and is raised before use, so it points at the present
            // instruction while that runs and in error messages. The list must hold at least one
            // instruction, because the end is tested only afterwards.
            frame.LastOperationResult = Invoke(context, instructions[++frame.OperationCounter]);
            // The value is popped even when it is null, so that an Await with nothing to wait for
            // leaves no trace and the loop goes on at once.
            if (frame.LastOperationResult.ReturnType == typeof(IEnumerator) && frame.Stack.Pop() is IEnumerator wait)
            {
                yield return wait;
            }

            if (cancellationToken.IsCancellationRequested)
            {
                yield break;
            }
        }
        while (frame.OperationCounter < instructions.Count - 1);

        // Checked before the frame is popped, so that the error still shows this run.
        if (returnType != typeof(void) && frame.Stack.Count == 0)
        {
            throw new ScriptingRuntimeException("戻り値がスタックにありません", context);
        }

        context.PopFrame();
        if (returnType != typeof(void))
        {
            // The local still holds the finished frame, while context.Frame is now the caller's.
            context.Frame.Stack.Push(frame.Stack.Pop());
        }
    }

    /// <summary>Calls an operation whose arguments lie on the stack, where it leaves its result too.</summary>
    public static ScriptingOperationExecutionResult InvokeOperation(InterpreterContext context, string name, int count)
    {
        Logger.Verbose($"InvokeOperation: {name}.{count}");
        var entry = context.OperationRegistry.Lookup(name, count);
        // The body pops its arguments before the result is pushed: 2.0 and 3.0 under "Add" leave
        // just 5.0. A null result is pushed too; only void leaves nothing.
        var result = ScriptingOperationExecutionResult.Create(entry.ReturnType, entry.Body(context, entry.Operation));
        if (!result.IsVoid)
        {
            context.Frame.Stack.Push(result.Value);
        }

        return result;
    }

    public static ScriptingOperationExecutionResult InvokeOperationWithArguments(InterpreterContext context, string name, IReadOnlyList<object?> arguments)
    {
        foreach (var argument in arguments)
        {
            context.Frame.Stack.Push(argument);
        }

        return InvokeOperation(context, name, arguments.Count);
    }

    /// <summary>
    /// Wraps a failing call together with the frames of that moment. Errors that arise later,
    /// inside a yielded wait, don't pass through here.
    /// </summary>
    private static ScriptingOperationExecutionResult Invoke(InterpreterContext context, ScriptingInstruction instruction)
    {
        try
        {
            return instruction is ScriptingInstructionIndirect
                ? InvokeOperation(context, instruction.Name, instruction.Arguments.Count)
                : InvokeOperationWithArguments(context, instruction.Name, instruction.Arguments);
        }
        catch (Exception error)
        {
            throw new ScriptingRuntimeException("エラーが発生しました。", error, context);
        }
    }
}
