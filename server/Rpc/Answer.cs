using System.Collections;
using System.Reactive;
using System.Reflection;
using Grpc.Core;
using Solvane.Rpc;

namespace Solvane.Server.Rpc;

/// <summary>The server's method for a remote call.</summary>
internal sealed class Answer(Type type, MethodInfo method, RemoteMethod call)
{
    /// <summary>The longest lists that honest clients send have some hundred entries.</summary>
    private const int LongestList = 1000;

    private readonly Type[] extras = [.. method.GetParameters().Skip(call.Arguments.Count).Select(parameter => parameter.ParameterType)];

    /// <summary>Slow to find out, and most calls are never made.</summary>
    private readonly Lazy<bool[]> needsValue = new(() => [.. method.GetParameters().Take(call.Arguments.Count).Select(static parameter =>
        !parameter.ParameterType.IsValueType && new NullabilityInfoContext().Create(parameter).WriteState == NullabilityState.NotNull)]);

    public Type Type { get; } = type;

    public RemoteMethod Call => call;

    public bool IsAnonymous { get; } = type.IsDefined(typeof(AnonymousAttribute)) || method.IsDefined(typeof(AnonymousAttribute));

    public bool IsByConnection { get; } = type.IsDefined(typeof(ByConnectionAttribute));

    public bool IsConstant { get; } = method.IsDefined(typeof(ConstantAttribute));

    public static bool Fits(MethodInfo method, RemoteMethod call)
    {
        var parameters = method.GetParameters().Select(parameter => parameter.ParameterType).ToArray();
        return method.Name == call.Declaration.Name
            && parameters.Take(call.Arguments.Count).SequenceEqual(call.Arguments)
            && parameters.Skip(call.Arguments.Count).All(type => type == typeof(ServerCallContext) || type == typeof(CancellationToken))
            && Returns(method.ReturnType, call);
    }

    /// <summary>Whether each argument has a value that the method wants to have one, and no list is endless.</summary>
    public bool Takes(object?[] arguments) => !needsValue.Value.Where((isNeeded, index) => isNeeded && arguments[index] is null).Any()
        && Array.TrueForAll(arguments, static argument => argument is not ICollection { Count: > LongestList });

    /// <summary>Calls the method; what it throws comes out as it is.</summary>
    public object? Invoke(object target, object?[] arguments, ServerCallContext context)
    {
        var own = extras.Select(type => type == typeof(CancellationToken) ? context.CancellationToken : (object)context);
        return method.Invoke(target, BindingFlags.DoNotWrapExceptions, binder: null, [.. arguments, .. own], culture: null);
    }

    private static bool Returns(Type type, RemoteMethod call)
    {
        if (type.IsGenericType && type.GenericTypeArguments is [var result] && result == call.Reply)
        {
            return type.GetGenericTypeDefinition() == (call.IsStream ? typeof(IAsyncEnumerable<>) : typeof(Task<>));
        }

        return !call.IsStream && (type == call.Reply || (call.Reply == typeof(Unit) && (type == typeof(void) || type == typeof(Task))));
    }
}
