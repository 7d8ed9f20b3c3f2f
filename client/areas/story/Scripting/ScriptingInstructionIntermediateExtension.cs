/*
 * Turns parsed rows into instructions by looking each operation up in the registry, which also
 * supplies the argument types for conversion. Rows with a count in their name become indirect
 * instructions, and the others carry converted values. Unknown names and bad cells therefore fail
 * before the script runs.
 */
using System.Globalization;

namespace Solvane.Quorin.Features.Scripting;

/// <summary>Links the rows of a script to the operations that they name.</summary>
public static class ScriptingInstructionIntermediateExtension
{
    /// <summary>One faulty row fails them all.</summary>
    public static ScriptingInstruction[] ToScriptingInstructions(this IEnumerable<ScriptingInstructionIntermediate> intermediates, OperationRegistry registry) =>
        [.. intermediates.Select(row => row.ToScriptingInstruction(registry))];

    public static ScriptingInstruction ToScriptingInstruction(this ScriptingInstructionIntermediate row, OperationRegistry registry)
    {
        // "Add.2" splits into a name and a count, and its two values will come from the stack;
        // cells in such a row are ignored. "Add" with the cells 1 and 2 is looked up by its two
        // cells instead.
        if (row.Name.Split('.', 2) is not [var name, var count])
        {
            return new(row.Name, row.ToCallArguments(registry.Lookup(row.Name, row.Arguments.Count)));
        }

        var entry = registry.Lookup(name, int.Parse(count, CultureInfo.InvariantCulture));
        return new ScriptingInstructionIndirect(entry.Name, entry.Arguments.Count);
    }

    /// <summary>
    /// The entry must have been looked up with the row's own cell count, since Zip silently drops
    /// what has no partner.
    /// </summary>
    public static object?[] ToCallArguments(this ScriptingInstructionIntermediate intermediate, OperationRegistryEntry entry) =>
    [
        .. entry.Arguments.Zip(intermediate.Arguments, (argument, text) =>
        {
            try
            {
                return OperationValueTypeConverter.Convert(text, argument.Type);
            }
            catch (Exception error) when (error is FormatException or ArgumentException or NotSupportedException)
            {
                throw new NotSupportedException(
                    $"オペレーション '{entry.Name}' の引数 '{argument.Name}' として指定された値 '{text}' を型 '{argument.Type.FullName}' に変換することはできませんでした。", error);
            }
        }),
    ];
}
