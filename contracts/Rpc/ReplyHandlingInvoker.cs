using Grpc.Core;
using Grpc.Core.Interceptors;

namespace Solvane.Rpc;

/// <summary>A call invoker that sees the reply of every unary call before the caller does, and may put another in its place.</summary>
public abstract class ReplyHandlingInvoker(ChannelBase channel) : CallInvoker
{
    private readonly CallInvoker invoker = Witness is { } witness ? channel.Intercept(witness) : channel.CreateCallInvoker();

    /// <summary>Sees all calls and streams of the invokers that are made from now on.</summary>
    public static Interceptor? Witness { get; set; }

    /// <summary>Runs once for each call, when it starts.</summary>
    /// <param name="source">One reply or the call's failure.</param>
    /// <param name="details">The call's path.</param>
    /// <param name="getTrailers">Gives the trailers once the reply is there.</param>
    /// <returns>What the caller gets.</returns>
    protected internal abstract IObservable<TResponse> HandleUnaryCall<TResponse>(IObservable<TResponse> source, IMethod details, Func<Metadata> getTrailers);

    public override AsyncUnaryCall<TResponse> AsyncUnaryCall<TRequest, TResponse>(
        Method<TRequest, TResponse> method, string? host, CallOptions options, TRequest request) =>
        invoker.AsyncUnaryCall(method, host, options, request);

    public override TResponse BlockingUnaryCall<TRequest, TResponse>(
        Method<TRequest, TResponse> method, string? host, CallOptions options, TRequest request) =>
        invoker.BlockingUnaryCall(method, host, options, request);

    public override AsyncServerStreamingCall<TResponse> AsyncServerStreamingCall<TRequest, TResponse>(
        Method<TRequest, TResponse> method, string? host, CallOptions options, TRequest request) =>
        invoker.AsyncServerStreamingCall(method, host, options, request);

    public override AsyncClientStreamingCall<TRequest, TResponse> AsyncClientStreamingCall<TRequest, TResponse>(
        Method<TRequest, TResponse> method, string? host, CallOptions options) =>
        invoker.AsyncClientStreamingCall(method, host, options);

    public override AsyncDuplexStreamingCall<TRequest, TResponse> AsyncDuplexStreamingCall<TRequest, TResponse>(
        Method<TRequest, TResponse> method, string? host, CallOptions options) =>
        invoker.AsyncDuplexStreamingCall(method, host, options);
}
