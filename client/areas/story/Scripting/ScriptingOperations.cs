/*
 * Registers the general operations under the names that scripts use. Most are plain delegates
 * whose arguments the registry pops and checks, and a few work on the frame's stack themselves.
 * Operations that take time only leave an observable on the stack; it is Await that makes the
 * interpreter wait for it.
 */
using System.Collections;

namespace Solvane.Quorin.Features.Scripting;

/// <summary>The part of the script language that knows no story: values, variables, arithmetic and waiting.</summary>
public static class ScriptingOperations
{
    private const int MostJoined = 6;

    public static void Register(OperationRegistry registry)
    {
        RegisterCore(registry);
        RegisterFlow(registry);
        RegisterBuiltin(registry);
    }

    public static void RegisterCore(OperationRegistry registry)
    {
        // The first cell names the type for the second: "System.Double" and "2.5" push the number
        // 2.5.
        registry.Register("ConstValue", static (InterpreterContext _, Type type, string? value) => OperationValueTypeConverter.Convert(value, type));
        // The registry has already popped the name, so this pop gets the value that lay beneath
        // it. Locals go with the frame of their run, while globals stay on the context.
        registry.Register("StoreLocal", static void (InterpreterContext context, string varName) => context.Frame.LocalVars[varName] = context.Frame.Stack.Pop());
        registry.Register("LoadLocal", static (InterpreterContext context, string varName) => context.Frame.LocalVars[varName]);
        registry.Register("StoreGlobal", static void (InterpreterContext context, string varName) => context.GlobalVars[varName] = context.Frame.Stack.Pop());
        registry.Register("LoadGlobal", static (InterpreterContext context, string varName) => context.GlobalVars[varName]);
        // Counts from 0.
        registry.Register("LoadArg", static (InterpreterContext context, int argPos) => context.Frame.Arguments[argPos]);
        // From the stack the operands must already be doubles, as the registry rejects an int.
        // Cells written in the row are converted to double beforehand.
        registry.Register("Add", static (InterpreterContext _, double arg1, double arg2) => arg1 + arg2);
        registry.Register("Sub", static (InterpreterContext _, double arg1, double arg2) => arg1 - arg2);
        registry.Register("Div", static (InterpreterContext _, double arg1, double arg2) => arg1 / arg2);
        registry.Register("Mul", static (InterpreterContext _, double arg1, double arg2) => arg1 * arg2);
        // Registered with a body that reads the stack itself, because popping an argument up front
        // would fail when the stack is empty. The declared IEnumerator is what the interpreter
        // looks for when it decides to yield.
        registry.Register("Await", [new("observable", typeof(IObservable<Unit>))], typeof(IEnumerator), static (context, _) => Await(context));
    }

    /// <summary>A run ends only after its last instruction.</summary>
    public static void RegisterFlow(OperationRegistry registry) => registry.Register("Return", static (InterpreterContext _) => { });

    public static void RegisterBuiltin(OperationRegistry registry)
    {
        registry.Register("LogOperation", static (InterpreterContext _, object? arg1) => Log.Info($"{arg1}"));
        // The argument is in milliseconds: 1500 becomes 1.5 seconds.
        registry.Register("WaitOperation", static (InterpreterContext _, int arg1) => Observable.Timer(arg1 / 1000.0).ToUnit());
        // Operations are found by name and argument count, so each count needs an entry of its
        // own; a seventh observable finds none.
        foreach (var count in Enumerable.Range(1, MostJoined))
        {
            registry.Register(
                "WhenAll",
                [.. Enumerable.Range(1, count).Select(static place => new ScriptingOperationArgument($"arg{place}", typeof(IObservable<Unit>)))],
                typeof(IObservable<Unit>),
                (context, _) => Observable.WhenAll([.. context.Frame.PopMany(count).Cast<IObservable<Unit>>()]));
        }
    }

    /// <summary>After an operation without a result there is nothing to wait for.</summary>
    private static StreamWait<Unit>? Await(InterpreterContext context)
    {
        // This is still the result of the instruction before Await, since the interpreter stores a
        // new one only after the call returns.
        var last = context.Frame.LastOperationResult;
        if (context.Frame.Stack.Count == 0 || last.IsVoid)
        {
            return null;
        }

        // The value is tested as well as the declared type, so an operation declared to return
        // object may also hand over an observable.
        return last.ReturnType == typeof(IObservable<Unit>) || last.Value is IObservable<Unit>
            ? ((IObservable<Unit>)context.Frame.Stack.Pop()!).ToWait()
            : throw new ScriptingRuntimeException($"待機できないオブジェクトを待機しようとしました。値: {last.Value}", context);
    }
}
