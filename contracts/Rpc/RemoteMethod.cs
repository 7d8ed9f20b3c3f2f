using System.Reflection;
using Grpc.Core;

namespace Solvane.Rpc;

/// <summary>One call of a remote interface.</summary>
public sealed class RemoteMethod
{
    private readonly Lazy<ArgumentReader> reader;

    internal RemoteMethod(MethodInfo declaration, Method<byte[], byte[]> descriptor)
    {
        Declaration = declaration;
        Descriptor = descriptor;
        Arguments = [.. declaration.GetParameters().Select(parameter => parameter.ParameterType)];
        reader = new(() => new ArgumentReader(Arguments));
        Reply = declaration.ReturnType.GetGenericArguments()[0];
    }

    public MethodInfo Declaration { get; }

    /// <summary>Its path and kind on the wire.</summary>
    public Method<byte[], byte[]> Descriptor { get; }

    public IReadOnlyList<Type> Arguments { get; }

    /// <summary>The type of the reply, or of each record that a stream pushes.</summary>
    public Type Reply { get; }

    public bool IsStream => Descriptor.Type == MethodType.ServerStreaming;

    /// <summary>Takes the arguments out of the body that a client sent.</summary>
    public object?[] ReadArguments(ReadOnlyMemory<byte> body) => reader.Value.Read(body);

    /// <summary>The interface's and the method's name.</summary>
    public override string ToString() => $"{Descriptor.ServiceName}.{Declaration.Name}";
}
