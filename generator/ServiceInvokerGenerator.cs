/*
 * Runs in the compiler and completes partial invoker classes: an interface call without an
 * implementation is forwarded to the hub method with the same stem. Write takes the hub from the
 * first type argument of the base class and finds the pairs through StemOf.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Solvane.Rpc;

/// <summary>Fills the partial classes that answer a battle's calls through its hub with the calls whose names the hub shares.</summary>
[Generator]
public sealed class ServiceInvokerGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // A base class must come first in a C# base list, so only the first entry is looked at.
        var invokers = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => node is ClassDeclarationSyntax { BaseList.Types: var parts } invoker
                && parts[0].Type is GenericNameSyntax { Identifier.Text: "ServiceInvokerBase" or "ModeServiceInvokerBase" }
                && invoker.Modifiers.Any(SyntaxKind.PartialKeyword),
            static (node, cancellation) => Write(node.SemanticModel.GetDeclaredSymbol((ClassDeclarationSyntax)node.Node, cancellation)!));

        context.RegisterSourceOutput(invokers, static (output, invoker) => output.AddSource($"{invoker.Name}.cs", invoker.Source));
    }

    private static (string Name, string Source) Write(INamedTypeSymbol invoker)
    {
        var hub = invoker.BaseType!.TypeArguments[0];
        // The hub's own calls are added after the inherited ones, so Take(1) below prefers an
        // inherited call when stems are equal.
        var hubCalls = hub.AllInterfaces.Add((INamedTypeSymbol)hub).SelectMany(static part => part.GetMembers().OfType<IMethodSymbol>()).ToLookup(static call => StemOf(call));
        // Calls written by hand are kept. One without a partner on the hub is left out, and the
        // compiler then reports it as not implemented. The hub's return type, not the call's,
        // decides how it is invoked.
        var calls = from call in invoker.AllInterfaces.SelectMany(static part => part.GetMembers().OfType<IMethodSymbol>())
                    where invoker.FindImplementationForInterfaceMember(call) is null
                    from hubCall in hubCalls[StemOf(call)].Take(1)
                    let invoke = hubCall.ReturnType.Name == "StreamingResult" ? "InvokeServerStreaming" : "InvokeUnary"
                    select $"    public {call.ToDisplayString(Formats.Call)} =>\n"
                        + $"        {invoke}(hub => hub.{hubCall.Name}({string.Join(", ", call.Parameters.Select(static parameter => parameter.Name))}));\n";
        return (invoker.Name, $$"""
            #nullable enable
            namespace {{invoker.ContainingNamespace.ToDisplayString()}};

            public partial class {{invoker.Name}}
            {
            {{string.Join("\n", calls)}}}

            """);
    }

    /// <summary>
    /// JoinAsync and JoinAsObservable both become Join.
    /// </summary>
    private static string StemOf(IMethodSymbol call) => call.Name.Replace("AsObservable", "").Replace("Async", "");
}
