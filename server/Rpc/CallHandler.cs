/*
 * Turns the bytes of a request into arguments, has the matching server method invoked, and turns
 * its result into bytes. ReplyAsync serves calls with one reply and PushAsync serves streams. Both
 * read the arguments first, then pass through the gate, if one is registered, to Ask, which
 * resolves the target and invokes it. Errors with a game status become refusals that the client
 * can read.
 */
using Grpc.Core;
using MessagePack;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.DependencyInjection;
using Solvane.Rpc;
using Solvane.Share.Exceptions;

namespace Solvane.Server.Rpc;

/// <summary>Carries a call from its body to the answer and back.</summary>
internal abstract class CallHandler
{
    /// <summary>
    /// The reply type is known only at run time, so the generic class is closed by reflection. The
    /// arguments must match its primary constructor in number, order and type, which the compiler
    /// can't check here.
    /// </summary>
    public static CallHandler Create(RemoteMethod call, Answer answer, Func<Type, ServerCallContext, object> resolve) =>
        (CallHandler)Activator.CreateInstance(typeof(CallHandler<>).MakeGenericType(call.Reply), call, answer, resolve)!;

    public abstract Task<byte[]> ReplyAsync(byte[] body, ServerCallContext context);

    public abstract Task PushAsync(byte[] body, IServerStreamWriter<byte[]> stream, ServerCallContext context);
}

internal sealed class CallHandler<TReply>(RemoteMethod call, Answer answer, Func<Type, ServerCallContext, object> resolve) : CallHandler
{
    /// <summary>The reply of a constant answer, once it has been given.</summary>
    private byte[]? constant;

    public override async Task<byte[]> ReplyAsync(byte[] body, ServerCallContext context)
    {
        try
        {
            var arguments = Read(body);
            // The first await is for the gate and yields the reply's task; the second is for that
            // task, and so a slow reply is awaited after the gate has let go.
            return await await PassAsync(context, () => Reply(arguments, context));
        }
        catch (SolvaneStatusException error)
        {
            throw Refused(error);
        }
    }

    public override async Task PushAsync(byte[] body, IServerStreamWriter<byte[]> stream, ServerCallContext context)
    {
        try
        {
            var arguments = Read(body);
            // Only getting the sequence happens inside the gate. Its records are fetched below,
            // outside of it, for as long as the stream lasts.
            var pushes = await PassAsync(context, () => (IAsyncEnumerable<TReply>)Ask(arguments, context)!);
            await using var records = pushes.GetAsyncEnumerator(context.CancellationToken);

            // The answer has begun to listen before the client learns that the stream is open.
            var next = records.MoveNextAsync();
            // Sent without waiting for the first record, which may be long in coming.
            await context.WriteResponseHeadersAsync([]);
            while (await next)
            {
                try
                {
                    await stream.WriteAsync(Payload.Serialize(records.Current));
                }
                catch (InvalidOperationException) when (context.CancellationToken.IsCancellationRequested)
                {
                    // The listener went away just as there was something to say.
                    return;
                }

                // Asked for only after the write has finished, so records go out one at a time and
                // in order.
                next = records.MoveNextAsync();
            }
        }
        catch (SolvaneStatusException error)
        {
            throw Refused(error);
        }
        catch (RpcException error) when (error.StatusCode == StatusCode.Unavailable)
        {
            // Clients open a stream again only when their connection was lost.
            context.GetHttpContext().Features.GetRequiredFeature<IConnectionLifetimeFeature>().Abort();
            // Passes the error on after the connection has been aborted.
            throw;
        }
    }

    private static async Task<byte[]> SerializeAsync(object? result)
    {
        // Task<TReply> is itself a Task, so its case must come first or its value would be lost. A
        // plain task and a void method, whose result is null, both send the default of TReply.
        switch (result)
        {
            case Task<TReply> reply:
                return Payload.Serialize(await reply);
            case Task done:
                await done;
                return Payload.Serialize(default(TReply));
            default:
                return Payload.Serialize((TReply)(result ?? default(TReply))!);
        }
    }

    private static RpcException Refused(SolvaneStatusException error) =>
        ErrorTrailer.Refuse(error.StatusCode, error.ExceptionInfo, error.Message);

    /// <summary>
    /// Without a gate, ask runs at once on the caller's thread.
    /// </summary>
    private Task<T> PassAsync<T>(ServerCallContext context, Func<T> ask) =>
        context.GetHttpContext().RequestServices.GetService<ICallGate>()?.PassAsync(answer, context, ask) ?? Task.FromResult(ask());

    /// <summary>A reply that is there at once is written, or fails, while the gate still holds.</summary>
    private Task<byte[]> Reply(object?[] arguments, ServerCallContext context)
    {
        if (answer.IsConstant)
        {
            // Calls that arrive together wait here, so the answer is worked out once and then
            // shared as bytes. If it throws, constant stays null and the next call tries again.
            lock (answer)
            {
                return Task.FromResult(constant ??= SerializeAsync(Ask(arguments, context)).GetAwaiter().GetResult());
            }
        }

        var reply = SerializeAsync(Ask(arguments, context));
        // GetResult on a finished task throws its error right here, inside the gate's callback,
        // instead of handing out a failed task.
        return reply.IsCompleted ? Task.FromResult(reply.GetAwaiter().GetResult()) : reply;
    }

    private object? Ask(object?[] arguments, ServerCallContext context) => answer.Invoke(resolve(answer.Type, context), arguments, context);

    /// <summary>Done before the gate, so that a large body keeps nobody else waiting.</summary>
    private object?[] Read(byte[] body)
    {
        try
        {
            var arguments = call.ReadArguments(body);
            // Thrown to be caught just below, so that refused values and unreadable bytes both
            // reach the client as InvalidArgument.
            return answer.Takes(arguments) ? arguments : throw new MessagePackSerializationException("A value is missing, or a list too long.");
        }
        catch (MessagePackSerializationException error)
        {
            throw new RpcException(new Status(StatusCode.InvalidArgument, $"{call} can't read its arguments: {error.Message}"));
        }
    }
}
