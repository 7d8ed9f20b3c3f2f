namespace Solvane.Quorin.Features.Scripting;

/// <summary>The call of an operation with the values that its row gives.</summary>
public record ScriptingInstruction(string Name, IReadOnlyList<object?> Arguments);

/// <summary>The call of an operation with values that earlier instructions have left on the stack.</summary>
public sealed record ScriptingInstructionIndirect : ScriptingInstruction
{
    public ScriptingInstructionIndirect(string name, int count)
        : base(name, new object?[count])
    {
    }
}
