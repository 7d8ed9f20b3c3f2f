/*
 * Runs in the compiler and writes a gRPC client class for each interface that names IRemoteService
 * in its base list. WriteClient gathers the calls, WriteCall writes a method descriptor and a
 * sending method for each, and PathOf names the descriptor. The contracts' names are then
 * collected into one RegisterAll, which pairs each interface with its client.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Solvane.Rpc;

/// <summary>Writes the client of every remote interface, and the list that makes them known.</summary>
[Generator]
public sealed class RemoteClientGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var clients = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => node is InterfaceDeclarationSyntax { BaseList.Types: var parts } && parts.Any(static part => part.Type is GenericNameSyntax { Identifier.Text: "IRemoteService" }),
            static (node, cancellation) => WriteClient(node.SemanticModel.GetDeclaredSymbol((InterfaceDeclarationSyntax)node.Node, cancellation)!));

        context.RegisterSourceOutput(clients, static (output, client) => output.AddSource($"{client.Contract.Replace("global::", "")}Client.cs", client.Source));
        context.RegisterSourceOutput(clients.Select(static (client, _) => client.Contract).Collect(), static (output, contracts) =>
        {
            // Without contracts no RegisterAll is written, so a project that has none needn't
            // declare that partial method.
            if (!contracts.IsEmpty)
            {
                output.AddSource("RegisterAll.cs", WriteList(contracts));
            }
        });
    }

    private static (string Contract, string Source) WriteClient(INamedTypeSymbol contract)
    {
        var name = contract.ToDisplayString(Formats.Type);
        // The client must implement inherited calls as well. Generic interfaces are left out,
        // among them IRemoteService itself.
        var calls = contract.AllInterfaces.Where(static part => !part.IsGenericType).Prepend(contract).SelectMany(static part => part.GetMembers().OfType<IMethodSymbol>());
        return (name, $$"""
            #nullable enable
            namespace {{contract.ContainingNamespace.ToDisplayString()}};

            public class {{contract.Name}}Client(global::Grpc.Core.CallInvoker callInvoker, global::MessagePack.IFormatterResolver resolver)
                : global::Solvane.Rpc.ServiceClient<{{name}}>(callInvoker, resolver), {{name}}
            {
            {{string.Concat(calls.Select(WriteCall))}}}

            """);
    }

    private static string WriteCall(IMethodSymbol call)
    {
        var path = PathOf(call);
        var reply = (INamedTypeSymbol)call.ReturnType;
        // A stream is recognised first, so OnlyAsksAttribute has no effect on one.
        var (kind, send) = reply.Name == "StreamingResult" ? ("Streaming", "Stream")
            : call.GetAttributes().Any(static mark => mark.AttributeClass!.Name == "OnlyAsksAttribute") ? ("Asking", "Call")
            : ("Unary", "Call");
        // One argument is packed bare, several as an array with their count: (a, b) gives
        // PackArray(2).Add(a).Add(b).ToBody(). A second parameter thus changes the form of the
        // message.
        var body = call.Parameters.Length switch
        {
            0 => "EmptyBody",
            1 => $"Pack({call.Parameters[0].Name})",
            var count => $"PackArray({count}){string.Concat(call.Parameters.Select(static parameter => $".Add({parameter.Name})"))}.ToBody()",
        };
        // The path names the field too, so the calls of a contract need different paths: overloads
        // would declare the same field twice.
        return $"""
                public static readonly global::Grpc.Core.Method<byte[], byte[]> {path}Method = {kind}Method("{path}");

                public {call.ToDisplayString(Formats.Call)} =>
                    {send}<{reply.TypeArguments[0].ToDisplayString(Formats.Type)}>({path}Method, {body});


            """;
    }

    /// <summary>A call's name on the wire.</summary>
    private static string PathOf(IMethodSymbol call)
    {
        // The call's own mark comes first and so overrides that of the interface which declares
        // it.
        var mark = call.GetAttributes().Concat(call.ContainingType.GetAttributes()).FirstOrDefault(static mark => mark.AttributeClass!.Name == "AsyncInPathAttribute");
        var keepsEnding = mark is not null && (bool)mark.ConstructorArguments[0].Value!;
        // JoinAsync goes out as Join, unless the mark holds true.
        return !keepsEnding && call.Name.EndsWith("Async") ? call.Name.Substring(0, call.Name.Length - 5) : call.Name;
    }

    /// <summary>
    /// Appending Client to the full name works because each client is written into the namespace of
    /// its contract.
    /// </summary>
    private static string WriteList(ImmutableArray<string> contracts) => $$"""
        namespace Solvane.Rpc;

        public static partial class RpcLayerInitializer
        {
            private static partial void RegisterAll()
            {
        {{string.Concat(contracts.Select(static contract => $"        Register<{contract}, {contract}Client>(static (invoker, resolver) => new(invoker, resolver));\n"))}}    }
        }

        """;
}
