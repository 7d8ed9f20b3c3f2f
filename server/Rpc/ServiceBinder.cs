using System.Reflection;
using Grpc.Core;
using Microsoft.Extensions.Logging;
using Solvane.Rpc;

namespace Solvane.Server.Rpc;

/// <summary>Matches every remote call with the server's method that answers it.</summary>
public sealed class ServiceBinder
{
    internal static readonly EventId Unanswered = new(1, nameof(Unanswered));

    private readonly Dictionary<RemoteMethod, Answer> answers = [];
    private readonly Func<Type, ServerCallContext, object> resolve;
    private readonly ILogger logger;

    /// <summary>Fails when a class has a public method that no call fits.</summary>
    /// <param name="types">Classes that implement <see cref="IAnswers{TService}"/>.</param>
    /// <param name="resolve">Gives the object of a class that answers a call.</param>
    public ServiceBinder(IEnumerable<Type> types, Func<Type, ServerCallContext, object> resolve, ILogger<ServiceBinder> logger)
    {
        this.resolve = resolve;
        this.logger = logger;
        foreach (var type in types)
        {
            Match(type);
        }

        Missing = [.. RpcLayerInitializer.Services.SelectMany(service => service.Methods).Where(call => !answers.ContainsKey(call))];
    }

    /// <summary>Calls that nothing answers.</summary>
    public IReadOnlyList<RemoteMethod> Missing { get; }

    public static IEnumerable<Type> AnswersIn(Assembly assembly) =>
        assembly.GetTypes().Where(type => type is { IsClass: true, IsAbstract: false } && ContractsOf(type).Any());

    public IEnumerable<ServerServiceDefinition> Bind() => RpcLayerInitializer.Services.Select(Bind).Append(Connection());

    /// <summary>Lets clients notice when the server goes.</summary>
    private static ServerServiceDefinition Connection() => ServerServiceDefinition.CreateBuilder()
        .AddMethod(ChannelContext.ConnectMethod, (byte[] _, IServerStreamWriter<byte[]> _, ServerCallContext context) => StayOpen(context))
        .Build();

    private static IEnumerable<Type> ContractsOf(Type type) => type.GetInterfaces()
        .Where(part => part.IsGenericType && part.GetGenericTypeDefinition() == typeof(IAnswers<>))
        .Select(part => part.GetGenericArguments()[0]);

    private void Match(Type type)
    {
        var contracts = ContractsOf(type).ToHashSet();
        var calls = RpcLayerInitializer.Services.Where(service => contracts.Contains(service.Contract)).SelectMany(service => service.Methods).ToArray();
        foreach (var method in type.GetMethods(BindingFlags.Public | BindingFlags.Instance).Where(static method => method.DeclaringType != typeof(object) && !method.IsSpecialName))
        {
            var matching = calls.Where(call => Answer.Fits(method, call)).ToArray();

            // A base class may answer more than one of its heirs' contracts has.
            if (matching.Length == 0 && method.DeclaringType == type)
            {
                throw new MissingMethodException($"{type.Name}.{method.Name} fits no call of {string.Join(", ", contracts.Select(contract => contract.Name))}.");
            }

            foreach (var call in matching)
            {
                var answer = new Answer(type, method, call);
                if (!answers.TryAdd(call, answer))
                {
                    throw new InvalidOperationException($"Both {answers[call].Type.Name} and {type.Name} answer {call}.");
                }
            }
        }
    }

    private ServerServiceDefinition Bind(RemoteService service)
    {
        var definition = ServerServiceDefinition.CreateBuilder();
        foreach (var call in service.Methods)
        {
            if (answers.TryGetValue(call, out var answer))
            {
                // Hundreds of calls have handlers of their own classes, and few are made in an evening.
                var handler = new Lazy<CallHandler>(() => CallHandler.Create(call, answer, resolve));
                Add(definition, call, (body, context) => handler.Value.ReplyAsync(body, context), (body, stream, context) => handler.Value.PushAsync(body, stream, context));
            }
            else
            {
                Add(definition, call, (_, _) => throw NotAnswered(call), (_, _, context) => StaySilent(call, context));
            }
        }

        return definition.Build();
    }

    private static void Add(
        ServerServiceDefinition.Builder definition,
        RemoteMethod call,
        UnaryServerMethod<byte[], byte[]> reply,
        ServerStreamingServerMethod<byte[], byte[]> push)
    {
        if (call.IsStream)
        {
            definition.AddMethod(call.Descriptor, push);
        }
        else
        {
            definition.AddMethod(call.Descriptor, reply);
        }
    }

    private RpcException NotAnswered(RemoteMethod call)
    {
        logger.LogWarning(Unanswered, "{Call} is not answered.", call);
        return new(new Status(StatusCode.Unimplemented, $"{call} is not answered."));
    }

    private Task StaySilent(RemoteMethod call, ServerCallContext context)
    {
        logger.LogWarning(Unanswered, "{Call} stays silent: nothing answers it.", call);
        return StayOpen(context);
    }

    private static async Task StayOpen(ServerCallContext context)
    {
        await context.WriteResponseHeadersAsync([]);
        await Task.Delay(Timeout.InfiniteTimeSpan, TimeProvider.System, context.CancellationToken).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
    }
}
