using System.Reactive;
using System.Reflection;
using Grpc.Core;
using Solvane.Rpc;

namespace Solvane.Server.Rpc;

/// <summary>The server's method for a remote call.</summary>
internal sealed class Answer(Type type, MethodInfo method, RemoteMethod call)
{
    private readonly Type[] extras = [.. method.GetParameters().Skip(call.Arguments.Count).Select(parameter => parameter.ParameterType)];

    public Type Type { get; } = type;

    public RemoteMethod Call => call;

    public bool IsAnonymous { get; } = type.IsDefined(typeof(AnonymousAttribute)) || method.IsDefined(typeof(AnonymousAttribute));

    public static bool Fits(MethodInfo method, RemoteMethod call)
    {
        var parameters = method.GetParameters().Select(parameter => parameter.ParameterType).ToArray();
        return method.Name == call.Declaration.Name
            && parameters.Take(call.Arguments.Count).SequenceEqual(call.Arguments)
            && parameters.Skip(call.Arguments.Count).All(type => type == typeof(ServerCallContext) || type == typeof(CancellationToken))
            && ReturnsFor(call).Contains(method.ReturnType);
    }

    /// <summary>Calls the method; what it throws comes out as it is.</summary>
    public object? Invoke(object target, object?[] arguments, ServerCallContext context)
    {
        var own = extras.Select(type => type == typeof(CancellationToken) ? context.CancellationToken : (object)context);
        return method.Invoke(target, BindingFlags.DoNotWrapExceptions, binder: null, [.. arguments, .. own], culture: null);
    }

    private static Type[] ReturnsFor(RemoteMethod call)
    {
        if (call.IsStream)
        {
            return [typeof(IAsyncEnumerable<>).MakeGenericType(call.Reply)];
        }

        Type[] returns = [call.Reply, typeof(Task<>).MakeGenericType(call.Reply)];
        return call.Reply == typeof(Unit) ? [.. returns, typeof(void), typeof(Task)] : returns;
    }
}
