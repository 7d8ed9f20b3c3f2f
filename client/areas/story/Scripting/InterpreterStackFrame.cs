namespace Solvane.Quorin.Features.Scripting;

/// <summary>What an operation has left.</summary>
public readonly record struct ScriptingOperationExecutionResult(Type ReturnType, object? Value)
{
    public static readonly ScriptingOperationExecutionResult Void = new(typeof(void), null);

    public bool IsVoid => ReturnType == typeof(void);

    public static ScriptingOperationExecutionResult Create(Type returnType, object? value) => returnType == typeof(void) ? Void : new(returnType, value);
}

/// <summary>The state of one run.</summary>
public sealed class InterpreterStackFrame(InterpreterStackFrame? parent)
{
    public Stack<object?> Stack { get; } = new();

    public InterpreterStackFrame? Parent => parent;

    public Dictionary<string, object?> LocalVars { get; } = [];

    public string? OperationName { get; set; }

    /// <summary>The place of the present instruction, from 0.</summary>
    public int OperationCounter { get; set; }

    public IReadOnlyList<ScriptingInstruction> Instructions { get; set; } = [];

    public IReadOnlyList<object?> Arguments { get; set; } = [];

    public Type? ReturnType { get; set; }

    public ScriptingOperationExecutionResult LastOperationResult { get; set; } = ScriptingOperationExecutionResult.Void;

    public CancellationToken CancellationToken { get; set; }

    /// <summary>The top values, in the order in which they were pushed.</summary>
    public object?[] PopMany(int count) => [.. Enumerable.Range(0, count).Select(_ => Stack.Pop()).Reverse()];

    /// <summary>A line for each run, the outermost first.</summary>
    public string ToDisplayString() => parent is null
        ? ""
        : $"{parent.ToDisplayString()}\n{OperationName}.{Arguments.Count}: {Instructions.ElementAtOrDefault(OperationCounter)?.Name} (+{OperationCounter})".TrimStart('\n');
}
