using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Solvane.Quorin.Features.Scripting;

/// <summary>Something that a script can do. Its method <c>Execute</c> takes the context and then the arguments.</summary>
public interface IScriptingOperationMarker;

/// <summary>Stands for an operation without a class of its own.</summary>
public sealed record GenericOperation(string OperationName) : IScriptingOperationMarker;

public sealed record ScriptingOperationArgument(string Name, Type Type);

/// <param name="Body">Takes its arguments from the stack itself.</param>
public sealed record OperationRegistryEntry(
    IScriptingOperationMarker Operation,
    string Name,
    IReadOnlyList<ScriptingOperationArgument> Arguments,
    Type ReturnType,
    Func<InterpreterContext, IScriptingOperationMarker, object?> Body);

/// <summary>The words of the script language. A name may stand once for each number of arguments; the last registration counts.</summary>
public sealed class OperationRegistry
{
    private readonly Dictionary<(string Name, int Count), OperationRegistryEntry> entries = [];

    public void Register(
        string name, IReadOnlyList<ScriptingOperationArgument> arguments, Type returnType, Func<InterpreterContext, IScriptingOperationMarker, object?> body) =>
        Add(new(new GenericOperation(name), name, arguments, returnType, body));

    /// <param name="body">Its parameters after the context are the arguments.</param>
    public void Register(string name, Delegate body) => Register(new GenericOperation(name), name, body.Method, body.Target);

    /// <summary>Registers an operation under the name of its class. Rows may leave out the arguments that have a default.</summary>
    public void Register(IScriptingOperationMarker operation) => Register(operation, operation.GetType().Name, operation.GetType().GetMethod("Execute")!, operation);

    /// <summary>Makes instructions an operation, and gives what calls it.</summary>
    public Func<InterpreterContext, object?[], IObservable<object?>> RegisterFunction(
        string name, IReadOnlyList<ScriptingOperationArgument> arguments, Type returnType, IReadOnlyList<ScriptingInstruction> instructions)
    {
        Register(name, arguments, typeof(IObservable<Unit>), (context, _) =>
            ScriptingInterpreter.InterpretAsync(context, name, instructions, context.Frame.PopMany(arguments.Count), returnType));
        return (context, values) => ((IObservable<Unit>)ScriptingInterpreter.InvokeOperationWithArguments(context, name, values).Value!)
            .Select(done => returnType == typeof(void) ? done : context.Frame.Stack.Pop());
    }

    public OperationRegistryEntry Lookup(string name, int count) =>
        TryLookup(name, count, out var entry) ? entry : throw new MissingMethodException($"Operation '{name}.{count}' is not found.");

    public OperationRegistryEntry Lookup(ScriptingInstruction instruction) => Lookup(instruction.Name, instruction.Arguments.Count);

    public bool TryLookup(string name, int count, [MaybeNullWhen(false)] out OperationRegistryEntry entry) => entries.TryGetValue((name, count), out entry);

    /// <summary>Nothing is widened: a whole number doesn't pass for a fraction.</summary>
    private static object? Check(object? value, Type type) => (value is null ? !type.IsValueType || Nullable.GetUnderlyingType(type) is not null : type.IsInstanceOfType(value))
        ? value
        : throw new InvalidCastException($"'{value}' is no {type.Name}.");

    private void Register(IScriptingOperationMarker operation, string name, MethodInfo method, object? target)
    {
        var parameters = method.GetParameters()[1..];
        for (var count = parameters.Count(static parameter => !parameter.IsOptional); count <= parameters.Length; count++)
        {
            var arguments = Array.ConvertAll(parameters[..count], static parameter => new ScriptingOperationArgument(parameter.Name!, parameter.ParameterType));
            var defaults = Array.ConvertAll(parameters[count..], static parameter => parameter.DefaultValue);
            Add(new(operation, name, arguments, method.ReturnType, (context, _) =>
            {
                var values = context.Frame.PopMany(arguments.Length).Zip(arguments, static (value, argument) => Check(value, argument.Type));
                return method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, [context, .. values, .. defaults], null);
            }));
        }
    }

    private void Add(OperationRegistryEntry entry) => entries[(entry.Name, entry.Arguments.Count)] = entry.Name.Contains('.')
        ? throw new ArgumentException("オペレーション名にピリオドを含めることはできません。")
        : entry;
}
