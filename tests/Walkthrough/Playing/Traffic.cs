using System.Collections.Concurrent;
using Grpc.Core;
using Grpc.Core.Interceptors;
using Solvane.Rpc;

namespace Walkthrough;

/// <summary>Watches calls and streams from both ends, the game's and the server's, so that the game's time can wait for what is on its way.</summary>
internal sealed class Traffic : Interceptor
{
    private const string Label = "x-stream";

    private static readonly ConcurrentDictionary<string, Stream> streams = new();
    private static readonly ConcurrentDictionary<object, string> unanswered = new();
    private static int guests;

    /// <summary>The names of all calls that the game has made.</summary>
    public static ConcurrentQueue<string> Calls { get; } = [];

    /// <summary>The calls that wait for their answers, and those of them that have come to the server.</summary>
    public static IEnumerable<string> Unanswered => unanswered.Values;

    /// <summary>Whether a reader in this process is still to get something that the server has sent.</summary>
    public static bool IsUnderWay => streams.Values.Any(static stream => stream.Sent > stream.Received);

    /// <summary>Whether the server sends to another process, of whose readers nothing is known here.</summary>
    public static bool HasGuests => Volatile.Read(ref guests) > 0;

    public override AsyncUnaryCall<TResponse> AsyncUnaryCall<TRequest, TResponse>(
        TRequest request, ClientInterceptorContext<TRequest, TResponse> context, AsyncUnaryCallContinuation<TRequest, TResponse> continuation)
    {
        Calls.Enqueue(context.Method.Name);
        var call = continuation(request, context);
        unanswered[call] = context.Method.Name;
        return new(Track(call.ResponseAsync, () => unanswered.TryRemove(call, out _)), call.ResponseHeadersAsync, call.GetStatus, call.GetTrailers, call.Dispose);
    }

    public override async Task<TResponse> UnaryServerHandler<TRequest, TResponse>(TRequest request, ServerCallContext context, UnaryServerMethod<TRequest, TResponse> continuation)
    {
        unanswered[context] = $"{context.Method} on the server";
        try
        {
            return await continuation(request, context);
        }
        finally
        {
            unanswered.TryRemove(context, out _);
        }
    }

    /// <summary>The reader's end of a stream.</summary>
    public override AsyncServerStreamingCall<TResponse> AsyncServerStreamingCall<TRequest, TResponse>(
        TRequest request, ClientInterceptorContext<TRequest, TResponse> context, AsyncServerStreamingCallContinuation<TRequest, TResponse> continuation)
    {
        var (label, stream) = (Guid.NewGuid().ToString(), new Stream());
        streams[label] = stream;
        Metadata headers = [.. context.Options.Headers ?? [], new(Label, label)];
        var call = continuation(request, new(context.Method, context.Host, context.Options.WithHeaders(headers)));
        return new(new Reader<TResponse>(call.ResponseStream, stream, Forget), Track(call.ResponseHeadersAsync), call.GetStatus, call.GetTrailers, () =>
        {
            Forget();
            call.Dispose();
        });

        void Forget() => streams.TryRemove(label, out _);
    }

    /// <summary>The server's end of a stream.</summary>
    public override async Task ServerStreamingServerHandler<TRequest, TResponse>(
        TRequest request, IServerStreamWriter<TResponse> responseStream, ServerCallContext context, ServerStreamingServerMethod<TRequest, TResponse> continuation)
    {
        if (streams.TryGetValue(context.RequestHeaders.GetValue(Label) ?? "", out var stream))
        {
            await continuation(request, new Writer<TResponse>(responseStream, stream), context);
            return;
        }

        // Nothing is ever sent on the stream that stands for a connection.
        var guest = context.Method == ChannelContext.ConnectMethod.FullName ? 0 : 1;
        Interlocked.Add(ref guests, guest);
        try
        {
            await continuation(request, responseStream, context);
        }
        finally
        {
            Interlocked.Add(ref guests, -guest);
        }
    }

    /// <summary>A reply is on its way until the game has read it. On a busy machine its reader may have to wait for a processor.</summary>
    private static Task<T> Track<T>(Task<T> work, Action? tellEnd = null)
    {
        var (tracked, read) = (InFlight.Track(), new TaskCompletionSource<T>());
        work.ContinueWith(
            _ =>
            {
                read.SetFromTask(work);
                tracked.Dispose();
                tellEnd?.Invoke();
            },
            TaskContinuationOptions.ExecuteSynchronously);
        return read.Task;
    }

    /// <summary>Counts messages.</summary>
    private sealed class Stream
    {
        private int sent;
        private int received;

        public int Sent => Volatile.Read(ref sent);

        public int Received => Volatile.Read(ref received);

        public void Send() => Interlocked.Increment(ref sent);

        public void Receive() => Interlocked.Increment(ref received);
    }

    private sealed class Writer<T>(IServerStreamWriter<T> writer, Stream stream) : IServerStreamWriter<T>
    {
        public WriteOptions? WriteOptions
        {
            get => writer.WriteOptions;
            set => writer.WriteOptions = value;
        }

        public Task WriteAsync(T message)
        {
            stream.Send();
            return writer.WriteAsync(message);
        }
    }

    private sealed class Reader<T>(IAsyncStreamReader<T> reader, Stream stream, Action forget) : IAsyncStreamReader<T>
    {
        private bool hasMessage;

        public T Current => reader.Current;

        /// <summary>Whoever wants the next message has handed over the last.</summary>
        public async Task<bool> MoveNext(CancellationToken cancellationToken)
        {
            if (hasMessage)
            {
                stream.Receive();
                hasMessage = false;
            }

            try
            {
                return hasMessage = await reader.MoveNext(cancellationToken).ConfigureAwait(false);
            }
            finally
            {
                if (!hasMessage)
                {
                    forget();
                }
            }
        }
    }
}
