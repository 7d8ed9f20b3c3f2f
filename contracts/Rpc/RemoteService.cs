using System.Reflection;
using Grpc.Core;

namespace Solvane.Rpc;

/// <summary>A remote interface and its calls, as the table of its client gives them.</summary>
public sealed class RemoteService
{
    private readonly Lazy<IReadOnlyList<RemoteMethod>> methods;

    internal RemoteService(Type contract, Type client)
    {
        Contract = contract;
        methods = new(() => [.. CallsOf(contract).Select(call => new RemoteMethod(call, DescriptorOf(call, client)))]);
    }

    public Type Contract { get; }

    public IReadOnlyList<RemoteMethod> Methods => methods.Value;

    private static IEnumerable<MethodInfo> CallsOf(Type contract) => contract.GetInterfaces()
        .Where(part => !part.IsGenericType)
        .Prepend(contract)
        .SelectMany(part => part.GetMethods());

    /// <summary>A call travels under its own name, with or without the ending "Async".</summary>
    private static Method<byte[], byte[]> DescriptorOf(MethodInfo call, Type client)
    {
        var shortName = call.Name.EndsWith("Async", StringComparison.Ordinal) ? call.Name[..^5] : call.Name;
        var field = client.GetField($"{call.Name}Method") ?? client.GetField($"{shortName}Method");
        return (Method<byte[], byte[]>?)field?.GetValue(null) ?? throw new MissingFieldException(client.Name, $"{call.Name}Method");
    }
}
