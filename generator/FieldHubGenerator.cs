/*
 * Runs in the compiler and collects the StreamingResult methods of the FieldHub contracts that
 * partial classes name in IAnswers. StreamsOf turns them into plain tuples, which the output step
 * groups twice: by contract for the classes of keys, and by hub for the listening methods. Those
 * methods use the written keys and a Connection that the hub class must have.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Solvane.Rpc;

/// <summary>Writes a key for each stream of the battles' hubs, and lets the partial classes that answer a hub listen to those that they have no method for.</summary>
[Generator]
public sealed class FieldHubGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Only strings and a bool leave this step, no symbols, so unchanged streams compare equal
        // between runs. Collect is needed because hubs may share a contract, whose keys go into
        // one file.
        var streams = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => node is ClassDeclarationSyntax { BaseList.Types: var parts } hub
                && hub.Modifiers.Any(SyntaxKind.PartialKeyword)
                && parts.Any(static part => part.Type is GenericNameSyntax { Identifier.Text: "IAnswers" }),
            static (node, cancellation) => StreamsOf(node.SemanticModel.GetDeclaredSymbol((ClassDeclarationSyntax)node.Node, cancellation)!).ToArray())
            .SelectMany(static (streams, _) => streams)
            .Collect();

        context.RegisterSourceOutput(streams, static (output, streams) =>
        {
            foreach (var part in streams.GroupBy(static stream => stream.Keys))
            {
                var keys = part.Select(static stream => $"    public static readonly BattleStream<{stream.Message}> {stream.Name} = new(nameof({stream.Name}));\n");
                // Distinct drops the fields that repeat when several hubs answer the same
                // contract, as a class can't declare a field twice.
                output.AddSource($"{part.Key}.cs", Write($"internal static class {part.Key}", keys.Distinct()));
            }

            foreach (var hub in streams.Where(static stream => stream.IsOnlyHeard).GroupBy(static stream => stream.Hub))
            {
                output.AddSource($"{hub.Key}.cs", Write($"internal partial class {hub.Key}", hub.Select(static stream =>
                    $"    public IAsyncEnumerable<{stream.Message}> {stream.Name}(CancellationToken end) => Connection.Listen({stream.Keys}.{stream.Name}, end);\n")));
            }
        });
    }

    private static IEnumerable<(string Hub, string Keys, string Name, string Message, bool IsOnlyHeard)> StreamsOf(INamedTypeSymbol hub) =>
        from contract in hub.Interfaces.Where(static part => part.Name == "IAnswers").Select(static part => part.TypeArguments[0])
        where contract.Name.EndsWith("FieldHub")
        from part in contract.AllInterfaces.Prepend((INamedTypeSymbol)contract)
        from stream in part.GetMembers().OfType<IMethodSymbol>()
        where stream.ReturnType.Name == "StreamingResult"
        let keys = part.Name.Substring(1, part.Name.Length - "IHub".Length) + "Streams"
        select (hub.Name, keys, stream.Name, ((INamedTypeSymbol)stream.ReturnType).TypeArguments[0].ToDisplayString(Formats.Type), !IsAnswered(stream, hub));

    /// <summary>
    /// Compares names alone, up through the base classes, so a member with the stream's name counts
    /// whatever its parameters are.
    /// </summary>
    private static bool IsAnswered(IMethodSymbol stream, INamedTypeSymbol? hub) => hub is not null && (!hub.GetMembers(stream.Name).IsEmpty || IsAnswered(stream, hub.BaseType));

    /// <summary>
    /// The namespace is fixed, so a hub class has to be in it for its partial halves to join.
    /// </summary>
    private static string Write(string type, IEnumerable<string> members) => $$"""
        #nullable enable
        namespace Solvane.Server.Battles;

        {{type}}
        {
        {{string.Join("\n", members)}}}

        """;
}
